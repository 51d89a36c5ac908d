import type { SearchInsights } from '@/api/records/common';
import type { DiscoverQuery, SelectedFilters } from '@/api/records/discover';
import type { SourceFrame } from '@/api/records/posts';
import type { RouteName } from './names';

/** Where a screen was opened from, for analytics. */
type From = { context?: string; origin?: string };
type ProductPlace = { productId?: string; sizelessSku?: string; postId?: string; liveId?: string };
/** How the customer came to an item: an add to the cart tells the server. */
type Source = { source?: readonly SourceFrame[] | null };
type Searched = { trackClicks?: boolean; searchInsights?: SearchInsights };
type OrderParams = { orderId?: string };
type LiveParams = From & {
  liveId?: string;
  userId?: string;
  postId?: string;
  liveGroupId?: string;
  shopGroupKey?: string;
};
type SeeAllParams = From &
  Source & { label?: string; query?: DiscoverQuery; groupKey?: string; collectionId?: string };
type FilterParams = { collectionId?: string; sourceRouteName?: string };
type PostDeckParams = From &
  Source & { postId?: string; disableGestures?: boolean; rootScrollToTop?: () => void };
type UserPostsParams = PostDeckParams & {
  userId?: string;
  hash?: string;
  reviewId?: string;
  routeName?: string;
  /** The slice that holds the posts. */
  module?: object;
};
type CardParams = From & { onSuccess?: () => void };
type CosmeticsParams = { field: string; label?: string; goBackOnSave?: boolean };
type GoBackComment = { goBackCommentData?: { postId: string; commentId: string } | null };
type PayPress = () => void;

/**
 * What each route is opened with. A route that is not listed takes nothing. Screens set the
 * parameters of a link to null once they have acted on them.
 */
type ListedParams = {
  ActiveOrderProducts: OrderParams;
  AddAddress: From & {
    shippingAddressIndex?: number;
    skippingShippingList?: boolean;
    title?: string;
    showIconSection?: boolean;
  };
  AllItemsTags: { withCurrentItems?: boolean; keptForVideo?: boolean };
  Brand: From &
    FilterParams &
    GoBackComment & {
      brandId?: string;
      /** The product that led there. */
      productId?: string;
      brandname?: string | null;
      follow?: string | null;
      categoryName?: string | null;
      linkingProductId?: string | null;
      interaction?: string;
    };
  BrandCategoryFilters: FilterParams & { brandId?: string };
  BrandInfo: { brandId: string };
  BrandPostPreview: PostDeckParams & { brandId?: string; data?: readonly string[] };
  CardDetails: CardParams & { goBackOnSave?: boolean; setPaymentOnSave?: boolean };
  CartLimitInfo: { maxItems?: number; count?: number };
  Chat: From;
  CheckoutQuantitySelect: From & OrderParams & { closetId: string; listType?: string };
  ChooseItemToTalk: LiveParams & { disableOverlay?: boolean };
  ChooseItemsForStream: LiveParams & { editWithoutPublish?: boolean };
  Collection: From & Source & { collectionId?: string; label?: string; isCollection?: boolean };
  Comments: { postId: string; isFromNotification?: boolean; isFromGoBack?: boolean };
  ConfirmOrder: From & { customBoxId?: string; grandTotal?: number; onSuccess?: () => void };
  ConfirmOrderAmbassador: { onSubmit: (choice: { action: string }) => void };
  ConfirmOrderError: From & {
    customBoxId?: string;
    onApplePayPress?: PayPress;
    onKlarnaPress?: PayPress;
  };
  ConfirmOrderNames: {
    code: string;
    onCCPress?: PayPress;
    onKlarnaPress?: PayPress;
    onApplePayPress?: PayPress;
    onCCinstantPress?: PayPress;
  };
  ConfirmOrderSummary: From & { ambassadorAction?: string; disableGestures?: boolean };
  CustomBox: From & {
    boxId?: string | null;
    boxShareName?: string | null;
    category?: string;
    rootScrollToTop?: () => void;
  };
  DatePicker: {
    title?: string;
    mode: 'date' | 'time';
    value: Date;
    minDate?: Date;
    maxDate?: Date;
    /** Without a date when the picker was dismissed. */
    onChange: (event: { type: 'set' | 'dismissed' }, date?: Date) => void;
  };
  DayPicker: {
    currentDate?: string;
    maxDaysOffset: number;
    onDayPress: (day: { dateString: string }) => void;
  };
  Discover: From & { productId?: string };
  DiscoverMoreBrands: SeeAllParams;
  DiscoverMoreCollections: SeeAllParams;
  DiscoverMoreLiveGroup: SeeAllParams;
  DiscoverMoreLives: SeeAllParams;
  DiscoverMorePosts: SeeAllParams;
  DiscoverMoreProducts: SeeAllParams;
  DownloadVideo: { postId: string };
  DropOff: OrderParams;
  EditCardDetails: CardParams & { cardId: string };
  EditCosmeticsPreferenceSelect: CosmeticsParams;
  EditStreamItems: LiveParams & { disableWhenIsLast?: boolean };
  EnlargedImage: {
    source: { uri: string };
    imageRatio?: number | string;
    width?: number | null;
    height?: number | null;
  };
  Feed: From & { hash?: string | null; authHash?: string | null; gender?: string };
  FeedCosmeticsPreferencesSelect: CosmeticsParams;
  Feedback: OrderParams;
  FeedbackPostVotes: OrderParams & { postId?: string; postIds?: readonly string[] };
  Filters: FilterParams & { brandId?: string };
  FiltersBrands: FilterParams;
  FiltersCategories: FilterParams;
  FiltersColors: FilterParams;
  FiltersSizeChoose: FilterParams & { field: 'topSize' | 'bottomSize' | 'jeansSize' };
  FiltersSizes: FilterParams;
  FiltersSkinConcerns: FilterParams;
  FiltersSubCategories2: FilterParams;
  Follow: From & { userId?: string; brandId?: string; productId?: string };
  ForgotPassword: From & { token?: string | null };
  Friends: { type: 'followers' | 'following'; userId: string };
  GenderChangeModal: { gender: 'female' | 'male' };
  GenericSlideupModal: {
    type?: string;
    title?: string;
    subTitle?: string;
    image?: string;
    blurHash?: string;
    name?: string;
    description?: string;
    mainActionLabel?: string;
    mainActionLink?: string;
    secondaryActionLabel?: string;
  };
  GiftCard: From & { initialValue?: string };
  GuestQuantitySelect: From & { productId: string };
  HowItWorks: From & { boxId?: string; userId?: string };
  HowOthersWearIt: { productId?: string; postHash?: string | null };
  InfoText: { title?: string; text: string };
  InviteToStream: LiveParams & { isMy?: boolean; isVod?: boolean };
  ItemsInStream: LiveParams & Source;
  JeansSizeSelect: {
    value: readonly string[];
    selectedUnit?: 'us' | 'eu';
    label?: string;
    onChange: (value: readonly string[], unit: 'us' | 'eu' | undefined) => void;
  };
  KlarnaPayment: { clientSecret: string };
  LiveByGroupSearch: LiveParams;
  LiveGroupPreview: LiveParams;
  LiveSearchPreview: LiveParams;
  MyCredits: From;
  /** `postsList`: the order of the posts. */
  MyCreditsEarnings: { postsList?: string };
  NewDiscover: FilterParams & { type?: string | null; initialValue?: string };
  NewVerifyEmail: From;
  NotEnoughQuantity: { onConfirm?: () => void; onCancel?: () => void };
  NotificationCenter: { userId?: string; postId?: string; commentId?: string };
  Order: OrderParams;
  OrderSummary: OrderParams;
  OwnFeedback: OrderParams & { returned?: boolean };
  PaymentInformation: From;
  Payments: From & OrderParams & { selectMode?: boolean; showFailed?: boolean };
  PayoutTransfer: { isBankTransfer?: boolean };
  PickUp: OrderParams;
  PostStats: { postId: string };
  PostVotes: { postId: string };
  Product: From & ProductPlace & Source & Searched;
  ProductSizeSelect: From &
    ProductPlace &
    Source &
    Searched & {
      onSelect?: (productId: string) => void;
      onAddToCart?: () => void;
      onDismiss?: () => void;
    };
  Profile: From & {
    postId?: string | null;
    category?: string;
    rootScrollToTop?: () => void;
  };
  ProfilePostPreview: UserPostsParams;
  QuantityError: { limitError?: boolean; limitQuantity?: number; onDismiss?: () => void };
  QuantitySelect: From & { productId: string };
  RelatedPostPreview: PostDeckParams & {
    brandId?: string;
    boxId?: string;
    customPreview?: boolean;
    data?: readonly string[];
    initialPostId?: string;
    relatedProductId?: string;
    shopGroupKey?: string;
    productId?: string;
    sizelessSku?: string;
  };
  RemoveCard: { cardId: string; editable?: boolean };
  Report: {
    type?: string;
    postId?: string;
    userId?: string;
    liveId?: string;
    commentId?: string;
    replyTo?: string;
    onSelect?: (reason: 'spam' | 'inappropriate') => void;
  };
  ReturnMethod: OrderParams;
  Review: PostDeckParams & { reviewId?: string };
  SearchBoxFilters: {
    sortType: 'post' | 'product';
    query?: string;
    gender?: string[];
    filters?: SelectedFilters;
    onSave: (filters: SelectedFilters | undefined) => void;
  };
  SearchBoxPreview: PostDeckParams & { type: string; filters?: SelectedFilters };
  SearchBoxViewMore: {
    type: string;
    filters?: SelectedFilters;
    label?: string;
    trackClicks?: boolean;
    data?: readonly string[];
  };
  SelectOptionsModal: {
    options: readonly { value: unknown; label: string }[];
    value?: unknown;
    multiple?: boolean;
    onChange: (value: never) => void;
  };
  SelectPaymentMethod: From;
  ShareMedia: From & {
    message?: string;
    postId?: string;
    userId?: string;
    liveId?: string;
    isMy?: boolean;
    isVod?: boolean;
    disableOverlay?: boolean;
  };
  ShopCategoryFilters: FilterParams;
  ShopMoreFilters: FilterParams & { query?: DiscoverQuery };
  ShopPostPreview: PostDeckParams & { query?: DiscoverQuery; groupKey?: string };
  SignIn: From & { hash?: string; preHash?: string; fullscreen?: boolean };
  SimilarProducts: {
    id?: string;
    productId?: string;
    data?: { productId: string };
    title?: string;
  };
  SizeSelect: {
    options: readonly { value: string; label: string }[];
    value?: readonly string[];
    label?: string;
    onChange: (value: readonly string[]) => void;
  };
  StartScheduledLive: LiveParams;
  StreamRecorder: LiveParams & { liveFirstStart?: boolean };
  StreamScheduled: LiveParams;
  StreamViewer: LiveParams;
  Summary: OrderParams;
  Trimming: { itemId?: string; uri: string; duration: number };
  UserPostPreview: UserPostsParams;
  UserProfile: From &
    GoBackComment & {
      userId?: string | null;
      hash?: string | null;
      preHash?: string | null;
      follow?: string;
      category?: string;
      postId?: string | null;
      liveId?: string;
      rootScrollToTop?: () => void;
    };
  VerifyPhone: { onSuccess?: () => void };
  WaitList: From & { sizelessSku: string };
  WebView: { source: { uri: string } };
  WizardPrompt: { title?: string };
};

export type RouteParams<Route extends RouteName = RouteName> = Route extends keyof ListedParams
  ? ListedParams[Route]
  : undefined;
