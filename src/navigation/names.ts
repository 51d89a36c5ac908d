/*
 * Gives each route one constant for its name and one type for the parameters it is opened with.
 * The tables of names are the source: their literal values become union types, and `RouteParams`
 * uses such a name to look up its parameters, falling back to `undefined`. Nearly all of this
 * exists just for the compiler. At run time there remain the tables, the two single constants and
 * a set built from the modal names, by which `isModalRoute` tells a modal from any other route.
 * Adding a route means adding its name to the right table and, if it takes parameters, an entry in
 * `ListedParams`.
 */
import type { SourceFrame } from '@/api/records/post';

/**
 * The values are what the navigator sees, and the keys serve the code alone. Neither can be
 * derived from the other: `MY_CLOSET` stands for `VirtualCloset`. From `PROFILE` on, the values
 * match the keys of `SCREENS` in mainStackScreens.ts, and the match has to be exact, capitals
 * included. `as const` keeps each value's literal type. Without it `ScreenName` would widen to
 * `string`, and misspelt routes would compile.
 */
export const SCREEN_NAMES = {
  FEED: 'Feed',
  NEW_DISCOVER: 'NewDiscover',
  MY_CLOSET: 'VirtualCloset',
  MORE: 'More',
  MY_CLOSET_TO_TRY: 'MyClosetToTry',
  MY_CLOSET_WISH: 'MyClosetWish',
  MY_CLOSET_OWNED: 'MyClosetOwned',
  MY_CREDITS_CREDITS: 'MyCreditsCredits',
  MY_CREDITS_EARNINGS: 'MyCreditsEarnings',
  INTRO_SIGN_IN: 'IntroSignIn',
  INTRO_FEED_PREFERENCE: 'IntroFeedPreference',
  PROFILE: 'Profile',
  EDIT_PROFILE: 'EditProfile',
  ORDER: 'Order',
  ENDED_ORDERS: 'EndedOrders',
  ACTIVE_ORDERS: 'ActiveOrders',
  ORDER_SUMMARY: 'OrderSummary',
  WIZARD: 'Wizard',
  FEEDBACK: 'Feedback',
  SUMMARY: 'Summary',
  RETURN_METHOD: 'ReturnMethod',
  DROP_OFF: 'DropOff',
  PICK_UP: 'PickUp',
  USER_PROFILE: 'UserProfile',
  USER_POST_PREVIEW: 'UserPostPreview',
  RELATED_POST_PREVIEW: 'RelatedPostPreview',
  POST_VOTES: 'PostVotes',
  FEEDBACK_POST_VOTES: 'FeedbackPostVotes',
  CHAT: 'Chat',
  ENLARGED_IMAGE: 'EnlargedImage',
  FRIENDS: 'Friends',
  CLOTHING_SIZES: 'ClothingSizes',
  BODY_MEASUREMENTS: 'BodyMeasurements',
  BEAUTY_PREFERENCES: 'BeautyPreferences',
  GIFT_CARD: 'GiftCard',
  SHIPPING: 'Shipping',
  MY_CREDITS: 'MyCredits',
  PAYMENTS: 'Payments',
  PAYMENT_INFORMATION: 'PaymentInformation',
  SELECT_PAYMENT_METHOD: 'SelectPaymentMethod',
  CARD_DETAILS: 'CardDetails',
  SIMILAR_PRODUCTS: 'SimilarProducts',
  DISCOVER: 'Discover',
  BRAND: 'Brand',
  BRAND_INFO: 'BrandInfo',
  HOW_OTHERS_WEAR_IT: 'HowOthersWearIt',
  PROFILE_POST_PREVIEW: 'ProfilePostPreview',
  CUSTOM_BOX: 'CustomBox',
  HOW_IT_WORKS: 'HowItWorks',
  ADD_ADDRESS: 'AddAddress',
  SHARE_POST: 'SharePost',
  DISCOVER_MORE_POSTS: 'DiscoverMorePosts',
  DISCOVER_MORE_BRANDS: 'DiscoverMoreBrands',
  DISCOVER_MORE_COLLECTIONS: 'DiscoverMoreCollections',
  DISCOVER_MORE_PRODUCTS: 'DiscoverMoreProducts',
  DISCOVER_MORE_LIVES: 'DiscoverMoreLives',
  DISCOVER_MORE_LIVE_GROUP: 'DiscoverMoreLiveGroup',
  COLLECTION: 'Collection',
  INVITE: 'Invite',
  BRAND_POST_PREVIEW: 'BrandPostPreview',
  REVIEW: 'Review',
  EDIT_CARD_DETAILS: 'EditCardDetails',
  TRIMMING: 'Trimming',
  NOTIFICATION_CENTER: 'NotificationCenter',
  DARK_MODE: 'DarkMode',
  CONFIRM_ORDER_SUMMARY: 'ConfirmOrderSummary',
  ACTIVE_ORDER_PRODUCTS: 'ActiveOrderProducts',
  STREAM_RECORDER: 'StreamRecorder',
  STREAM_VIEWER: 'StreamViewer',
  LIVE_SEARCH_PREVIEW: 'LiveSearchPreview',
  LIVE_GROUP_PREVIEW: 'LiveGroupPreview',
  LIVE_BY_GROUP_SEARCH: 'LiveByGroupSearch',
  CHOOSE_ITEMS_FOR_STREAM: 'ChooseItemsForStream',
  PAYOUT_TRANSFER: 'PayoutTransfer',
  POST_STATS: 'PostStats',
  TRANSFERS_HISTORY: 'TransfersHistory',
  SHOP_POST_PREVIEW: 'ShopPostPreview',
  STREAM_SCHEDULED: 'StreamScheduled',
  SEARCH_BOX: 'SearchBox',
  SEARCH_BOX_PREVIEW: 'SearchBoxPreview',
  SEARCH_BOX_VIEW_MORE: 'SearchBoxViewMore',
} as const;

/**
 * Navigators that are routes themselves. They count as a `RouteName`, so code can name them as a
 * destination, but `isModalRoute` answers false for them.
 */
export const STACK_NAMES = {
  SOCIAL_BOTTOM_NAVIGATOR: 'SocialBottomNavigator',
  PHOTO: 'PhotoStack',
} as const;

/**
 * Feeds both the type `ModalName` and the set behind `isModalRoute`, so one line here changes the
 * compile-time and the run-time answer together. A value must not also appear among the screens or
 * stacks, or that route would be taken for a modal. Some keys differ from their values:
 * `CANCEL_VIDEO_UPLOAD` is `CancelUpload`, and `SELECT_OPTIONS` is `SelectOptionsModal`.
 */
export const MODAL_NAMES = {
  SIGN_IN: 'SignIn',
  FORGOT_PASSWORD: 'ForgotPassword',
  NEW_VERIFY_EMAIL: 'NewVerifyEmail',
  CHANGE_EMAIL: 'ChangeEmail',
  PRODUCT: 'Product',
  ADD_PHOTO_GATE: 'AddPhotoGate',
  OWN_FEEDBACK: 'OwnFeedback',
  ORDERS_SHARE: 'OrdersShare',
  FEED_PREFERENCE: 'FeedPreference',
  GIFT_CARD_SUCCESS: 'GiftCardSuccess',
  CONFIRM_ORDER: 'ConfirmOrder',
  CONFIRM_ORDER_ERROR: 'ConfirmOrderError',
  CONFIRM_ORDER_NAMES: 'ConfirmOrderNames',
  WEBVIEW: 'WebView',
  VERIFY_PHONE: 'VerifyPhone',
  WIZARD_PROMPT: 'WizardPrompt',
  SIZE_SELECT: 'SizeSelect',
  JEANS_SIZE_SELECT: 'JeansSizeSelect',
  PRODUCT_SIZE_SELECT: 'ProductSizeSelect',
  DAY_PICKER: 'DayPicker',
  REPORT: 'Report',
  APP_UPDATE: 'AppUpdate',
  REMOVE_VIDEO: 'RemoveVideo',
  CANCEL_VIDEO_UPLOAD: 'CancelUpload',
  SHARE_MEDIA: 'ShareMedia',
  MY_PROFILE_MENU: 'MyProfileMenu',
  DOWNLOAD_VIDEO: 'DownloadVideo',
  GENERIC_SLIDEUP_MODAL: 'GenericSlideupModal',
  RATE_APP: 'RateApp',
  ALL_ITEMS_TAGS: 'AllItemsTags',
  SELECT_OPTIONS: 'SelectOptionsModal',
  RESUME_PUBLISH: 'ResumePublish',
  COMMENTS: 'Comments',
  GENDER_CHANGE_MODAL: 'GenderChangeModal',
  EDIT_SIZES: 'EditSizes',
  EDIT_COSMETICS_PREFERENCE: 'EditCosmeticsPreference',
  EDIT_COSMETICS_PREFERENCE_SELECT: 'EditCosmeticsPreferenceSelect',
  CART_LIMIT_INFO: 'CartLimitInfo',
  WAIT_LIST: 'WaitList',
  OUT_OF_STOCK_INFO: 'OutOfStockInfo',
  CHOOSE_ITEM_TO_TALK: 'ChooseItemToTalk',
  ITEMS_IN_STREAM: 'ItemsInStream',
  LIVE_STREAM_WIZARD: 'LiveStreamWizard',
  INVITE_TO_STREAM: 'InviteToStream',
  CONFIRM_ORDER_AMBASSADOR: 'ConfirmOrderAmbassador',
  DATE_PICKER: 'DatePicker',
  QUANTITY_SELECT: 'QuantitySelect',
  QUANTITY_ERROR: 'QuantityError',
  CHECKOUT_QUANTITY_SELECT: 'CheckoutQuantitySelect',
  CLEAR_CART: 'ClearCart',
  GUEST_QUANTITY_SELECT: 'GuestQuantitySelect',
  NOT_ENOUGH_QUANTITY: 'NotEnoughQuantity',
  NO_CAMERA_PERMISSION: 'NoCameraPermission',
  REMOVE_CARD: 'RemoveCard',
  FOLLOW: 'Follow',
  SHOP_CATEGORY_FILTERS: 'ShopCategoryFilters',
  BRANDS_CATEGORY_FILTERS: 'BrandCategoryFilters',
  START_SCHEDULED_LIVE: 'StartScheduledLive',
  FILTERS: 'Filters',
  FILTERS_CATEGORIES: 'FiltersCategories',
  FILTERS_SUB_CATEGORIES_2: 'FiltersSubCategories2',
  FILTERS_SKIN_CONCERNS: 'FiltersSkinConcerns',
  FILTERS_BRANDS: 'FiltersBrands',
  FILTERS_COLORS: 'FiltersColors',
  FILTERS_SIZES: 'FiltersSizes',
  FILTERS_SIZE_CHOOSE: 'FiltersSizeChoose',
  PAYOUT_MODAL: 'PayoutModal',
  ORDER_PENDING_PAYMENT: 'OrderPendingPayment',
  QUIZ_QUESTION: 'QuizQuestion',
  EDIT_SKIN_CONCERNS: 'EditSkinConcerns',
  FEED_COSMETICS_PREFERENCE_SELECT: 'FeedCosmeticsPreferencesSelect',
  EDIT_STREAM_ITEMS: 'EditStreamItems',
  NOTIFICATIONS_BLOCKED: 'NotificationsBlocked',
  INFO_TEXT: 'InfoText',
  SHOP_MORE_FILTERS: 'ShopMoreFilters',
  SEARCH_BOX_FILTERS: 'SearchBoxFilters',
  KLARNA_PAYMENT: 'KlarnaPayment',
} as const;

/** The root stack's own route for everything that is no modal. */
export const MAIN_NAVIGATOR = 'mainNavigator';

/**
 * Action types beyond React Navigation's own. The prefix keeps them from colliding with built-in
 * types such as `NAVIGATE`. The library's routers don't know them, so a router has to handle them
 * explicitly for a dispatch to have an effect.
 */
export const CUSTOM_ACTIONS = {
  /** Puts a route beneath the one in front, so that going back lands on it. */
  INSERT_ONE_BELOW: 'Custom/INSERT_ONE_BELOW',
} as const;

/**
 * The union of a table's values. For `STACK_NAMES` it gives `'SocialBottomNavigator' |
 * 'PhotoStack'`, which works because the table is declared `as const`.
 */
type Values<Table> = Table[keyof Table];
export type ScreenName = Values<typeof SCREEN_NAMES>;
export type StackName = Values<typeof STACK_NAMES>;
/**
 * `MAIN_NAVIGATOR` is in none of the three tables, so it is not a `RouteName` and has no
 * parameters here.
 */
export type ModalName = Values<typeof MODAL_NAMES>;
/** Every place in the app where a customer can be. */
export type RouteName = ScreenName | StackName | ModalName;

/** Where a screen was opened from, for analytics. */
type From = { context?: string; origin?: string };
/**
 * All the ids are optional, so the compiler also accepts an object that identifies no product. A
 * screen has to check which id it got.
 */
type ProductPlace = { productId?: string; sizelessSku?: string; postId?: string; liveId?: string };
/** How the customer came to an item: an add to the cart tells the server. */
type Source = { source?: readonly SourceFrame[] | null };
/**
 * `object` says nothing about the contents of `searchInsights`, so they can be passed on as they
 * are, but reading a property takes a cast or a check first.
 */
type Searched = { trackClicks?: boolean; searchInsights?: object };
/**
 * `orderId` may be missing even on routes that show a single order, so each reader has to handle
 * `undefined`.
 */
type OrderParams = { orderId?: string };
/**
 * One shape for the live routes, which lets a screen hand its own parameters on to a sheet such as
 * `ItemsInStream` without converting them.
 */
type LiveParams = From & {
  liveId?: string;
  userId?: string;
  postId?: string;
  liveGroupId?: string;
  shopGroupKey?: string;
};
/**
 * Shared by the `DiscoverMore…` routes. `query` is opaque here, like other fields typed `object`.
 */
type SeeAllParams = From &
  Source & { label?: string; query?: object; groupKey?: string; collectionId?: string };
/**
 * `sourceRouteName` is a plain string and not a `RouteName`, so the compiler does not catch a
 * misspelt route in it.
 */
type FilterParams = { collectionId?: string; sourceRouteName?: string };
/**
 * `disableGestures` acts through `gesturesByParam` in mainStackScreens.ts, so it changes the swipe
 * just on routes whose options use that function. `rootScrollToTop` is a function kept in the
 * navigation state: it works in memory, but would be lost if that state were saved as JSON and
 * restored. The same goes for the other callbacks among the parameters below.
 */
type PostDeckParams = From &
  Source & { postId?: string; disableGestures?: boolean; rootScrollToTop?: () => void };
/**
 * Serves `UserPostPreview` and `ProfilePostPreview`, which load the same module and so must accept
 * the same parameters.
 */
type UserPostsParams = PostDeckParams & {
  userId?: string;
  hash?: string;
  reviewId?: string;
  routeName?: string;
  /** The slice that holds the posts. */
  module?: object;
};
/**
 * `onSuccess` is optional, so the card screens have to work without a caller waiting for the
 * result.
 */
type CardParams = From & { onSuccess?: () => void };
/**
 * `field` is the one required member: without it the sheet could not tell which preference it
 * edits.
 */
type CosmeticsParams = { field: string; label?: string; goBackOnSave?: boolean };
/**
 * Absent and null both mean that there is no comment to go back to. Once the object is there, both
 * ids are guaranteed.
 */
type GoBackComment = { goBackCommentData?: { postId: string; commentId: string } | null };
/**
 * Takes nothing and returns nothing, so the sheet that calls it learns no outcome. An async
 * function fits this type too, but its promise would be ignored, so it has to handle its own
 * errors.
 */
type PayPress = () => void;

/**
 * What each route is opened with. A route that is not listed takes nothing. Screens set the
 * parameters of a link to null once they have acted on them.
 */
type ListedParams = {
  ActiveOrderProducts: OrderParams;
  AddAddress: {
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
      /**
       * These four accept null, unlike `brandId`, so the screen can clear them after acting on a
       * link. `brandname` is written without a capital N, and the spelling `brandName` would not
       * be read.
       */
      brandname?: string | null;
      follow?: string | null;
      categoryName?: string | null;
      linkingProductId?: string | null;
      interaction?: string;
    };
  BrandCategoryFilters: FilterParams & { brandId?: string };
  /**
   * Required here but optional for `Brand`, so code that goes from one to the other has to check
   * the id first.
   */
  BrandInfo: { brandId: string };
  BrandPostPreview: PostDeckParams & { data?: readonly string[] };
  CardDetails: CardParams & { goBackOnSave?: boolean; setPaymentOnSave?: boolean };
  CartLimitInfo: { maxItems?: number; count?: number };
  Chat: From;
  CheckoutQuantitySelect: From & OrderParams & { closetId: string; listType?: string };
  ChooseItemToTalk: LiveParams & { disableOverlay?: boolean };
  ChooseItemsForStream: LiveParams & { editWithoutPublish?: boolean };
  Collection: From & Source & { collectionId?: string; label?: string; isCollection?: boolean };
  /**
   * The comment to show is not among these parameters. For a link, `followLink` in useDeepLinks.ts
   * first puts its id into the store with `setMentionedComment`, then navigates here with
   * `isFromNotification: true`.
   */
  Comments: { postId: string; isFromNotification?: boolean; isFromGoBack?: boolean };
  ConfirmOrder: From & { customBoxId?: string; grandTotal?: number; onSuccess?: () => void };
  /**
   * The choice comes back through this callback, which is required because the route has no other
   * parameter to report it by.
   */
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
  /**
   * With `disableGestures: true` the screen can't be swiped away. Leaving it out keeps the default
   * gesture.
   */
  ConfirmOrderSummary: From & { ambassadorAction?: string; disableGestures?: boolean };
  CustomBox: From & {
    boxId?: string | null;
    boxShareName?: string | null;
    category?: string;
    rootScrollToTop?: () => void;
  };
  /**
   * Works with `Date` objects in both directions, whereas `DayPicker` takes and returns strings. A
   * value from one has to be converted before it goes to the other.
   */
  DatePicker: {
    title?: string;
    mode: 'date' | 'time';
    value: Date;
    minDate?: Date;
    onChange: (date: Date) => void;
  };
  DayPicker: {
    currentDate?: string;
    maxDaysOffset?: number;
    onDayPress: (day: string) => void;
  };
  Discover: From & { productId?: string };
  DiscoverMoreBrands: SeeAllParams;
  DiscoverMoreCollections: SeeAllParams;
  DiscoverMoreLiveGroup: SeeAllParams & { filters?: object };
  DiscoverMoreLives: SeeAllParams;
  DiscoverMorePosts: SeeAllParams;
  DiscoverMoreProducts: SeeAllParams;
  DownloadVideo: { postId: string };
  DropOff: OrderParams;
  EditCardDetails: CardParams & { cardId: string };
  EditCosmeticsPreferenceSelect: CosmeticsParams;
  EditStreamItems: LiveParams & { disableWhenIsLast?: boolean };
  /**
   * `imageRatio` may be a string, so it needs converting before any arithmetic: `'1.5' + 1` gives
   * `'1.51'`, not 2.5. The sizes can be null as well as absent, so a default set by destructuring
   * would not replace a null.
   */
  EnlargedImage: {
    source: { uri: string };
    imageRatio?: number | string;
    width?: number | null;
    height?: number | null;
  };
  /**
   * `gender` can be any string for the compiler. For a link, `takeFeedPreference` in
   * useDeepLinks.ts acts just on `male` and `female`, and ignores other values.
   */
  Feed: From & { hash?: string | null; authHash?: string | null; gender?: string };
  FeedCosmeticsPreferencesSelect: CosmeticsParams;
  Feedback: OrderParams;
  FeedbackPostVotes: { postId?: string; postIds?: readonly string[] };
  Filters: FilterParams & { brandId?: string };
  FiltersBrands: FilterParams;
  FiltersCategories: FilterParams;
  FiltersColors: FilterParams;
  FiltersSizeChoose: FilterParams & { field: string };
  FiltersSizes: FilterParams;
  FiltersSkinConcerns: FilterParams;
  FiltersSubCategories2: FilterParams;
  Follow: From & { userId?: string; brandId?: string; productId?: string };
  /**
   * `followLink` in useDeepLinks.ts excludes this route from those a guest's link opens directly.
   * The request is kept for after the sign-in, and also passed to `navigate`.
   */
  ForgotPassword: From & { token?: string | null };
  /**
   * The two literals make a wrong list name a compile error, which a plain `string` would let
   * through.
   */
  Friends: { type: 'followers' | 'following'; userId: string };
  GenderChangeModal: { gender: string };
  /**
   * Every field is optional, so the sheet has to cope with any of its texts, images or links
   * missing.
   */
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
  GuestQuantitySelect: { productId: string };
  HowItWorks: From & { boxId?: string };
  HowOthersWearIt: { productId?: string; postHash?: string | null };
  InfoText: { title?: string; text: string };
  InviteToStream: LiveParams & { isMy?: boolean; isVod?: boolean };
  ItemsInStream: LiveParams & Source;
  /**
   * `value` is readonly: the sheet must build a new array and hand it to `onChange` with the unit,
   * instead of changing the caller's array in place.
   */
  JeansSizeSelect: {
    value: readonly string[];
    selectedUnit?: string;
    label?: string;
    onChange: (value: readonly string[], unit: string) => void;
  };
  /**
   * The secret stays in the navigation state as long as the route does, so code that reports route
   * parameters has to leave it out.
   */
  KlarnaPayment: { clientSecret: string };
  LiveByGroupSearch: LiveParams;
  LiveGroupPreview: LiveParams;
  LiveSearchPreview: LiveParams;
  MyCredits: From;
  NewDiscover: { type?: string; initialValue?: string };
  NewVerifyEmail: From;
  NotEnoughQuantity: { onConfirm?: () => void; onCancel?: () => void };
  /**
   * A link to a comment carries all three ids. If one is missing, `findCommentAtHand` in
   * useDeepLinks.ts gives up, and the link opens this screen in the usual way.
   */
  NotificationCenter: { userId?: string; postId?: string; commentId?: string };
  Order: OrderParams;
  OrderSummary: OrderParams;
  OwnFeedback: OrderParams & { returned?: boolean };
  PaymentInformation: From & OrderParams & { showFailed?: boolean };
  Payments: From & OrderParams & { selectMode?: boolean; showFailed?: boolean };
  PayoutTransfer: { isBankTransfer?: boolean };
  PickUp: OrderParams;
  PostStats: { postId: string };
  PostVotes: { postId: string };
  Product: From & ProductPlace & Source & Searched;
  /**
   * Repeats what `Product` takes, so the product's parameters can be passed on whole, and adds
   * callbacks for what happens in the sheet.
   */
  ProductSizeSelect: From &
    ProductPlace &
    Source &
    Searched & {
      onSelect?: (productId: string) => void;
      onAddToCart?: () => void;
      onDismiss?: () => void;
    };
  /**
   * Has no `userId`, unlike `UserProfile`, so this route can't be pointed at a particular user.
   */
  Profile: From & {
    postId?: string | null;
    category?: string;
    rootScrollToTop?: () => void;
  };
  ProfilePostPreview: UserPostsParams;
  QuantityError: { limitError?: boolean; limitQuantity?: number; onDismiss?: () => void };
  QuantitySelect: { productId: string };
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
  /**
   * The ids are alternatives that the type does not enforce: it accepts none of them, or several
   * at once. `onSelect` can receive just the two listed reasons.
   */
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
    module?: object;
    query?: object;
    gender?: string;
    filters?: object;
    sortType?: string;
    onSave?: (filters: object) => void;
  };
  SearchBoxPreview: PostDeckParams & { type: string };
  SearchBoxViewMore: {
    type: string;
    filters?: object;
    label?: string;
    trackClicks?: boolean;
    data?: readonly string[];
  };
  SelectOptionsModal: {
    options: readonly { value: unknown; label: string }[];
    value?: unknown;
    multiple?: boolean;
    /**
     * A parameter of type `never` lets callers pass a callback for whatever their options hold:
     * `(value: string) => void` fits, since `never` is assignable to `string`. The price is paid
     * in the sheet, which must cast the value to call it, so nothing checks that the value suits
     * the callback.
     */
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
  ShopMoreFilters: FilterParams & { query?: object };
  ShopPostPreview: PostDeckParams & { query?: object; groupKey?: string };
  SignIn: From & { hash?: string; preHash?: string; fullscreen?: boolean };
  SimilarProducts: { id?: string; productId?: string; data?: object; title?: string };
  SizeSelect: {
    options: readonly unknown[];
    value?: unknown;
    label?: string;
    /**
     * Typed with `never` for the same reason as in `SelectOptionsModal`, with the same cast needed
     * at the call.
     */
    onChange: (value: never) => void;
  };
  StartScheduledLive: LiveParams;
  StreamRecorder: LiveParams & { liveFirstStart?: boolean };
  StreamScheduled: LiveParams;
  StreamViewer: LiveParams;
  Summary: OrderParams;
  /**
   * `uri` and `duration` must both be known before this screen opens. Swiping back is off here, by
   * `noGestures` in mainStackScreens.ts.
   */
  Trimming: { itemId?: string; uri: string; duration: number };
  UserPostPreview: UserPostsParams;
  /**
   * The profile can be named by `userId` or by a hash, and the type requires neither. The fields
   * that accept null can be cleared once they have been used.
   */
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

/**
 * The conditional distributes over unions: `RouteParams<'Friends' | 'More'>` is the parameters of
 * `Friends` or `undefined`, because `More` is not listed. Without an argument it is the union for
 * all routes. Nothing ties the keys of `ListedParams` to `RouteName`, so a misspelt key there
 * raises no error, and the real route silently gets `undefined`.
 */
export type RouteParams<Route extends RouteName = RouteName> = Route extends keyof ListedParams
  ? ListedParams[Route]
  : undefined;

/**
 * Built once, when the module loads. It is typed as a set of `string` because `has` on a set of
 * `ModalName` would not accept the arbitrary string that `isModalRoute` is given.
 */
const modalRoutes: ReadonlySet<string> = new Set(Object.values(MODAL_NAMES));

/**
 * Compares exactly, capitals included: `SignIn` gives true, while `IntroSignIn` and
 * `mainNavigator` give false. As a type guard it also narrows the name for the caller. For a
 * `RouteName`, true leaves `ModalName`, and false leaves a screen or a stack.
 */
export const isModalRoute = (name: string): name is ModalName => modalRoutes.has(name);
