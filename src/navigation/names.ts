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

export const STACK_NAMES = {
  SOCIAL_BOTTOM_NAVIGATOR: 'SocialBottomNavigator',
  PHOTO: 'PhotoStack',
} as const;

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

export const CUSTOM_ACTIONS = {
  /** Puts a route beneath the one in front, so that going back lands on it. */
  INSERT_ONE_BELOW: 'Custom/INSERT_ONE_BELOW',
} as const;

type Values<Table> = Table[keyof Table];
export type ScreenName = Values<typeof SCREEN_NAMES>;
export type StackName = Values<typeof STACK_NAMES>;
export type ModalName = Values<typeof MODAL_NAMES>;
/** Every place in the app where a customer can be. */
export type RouteName = ScreenName | StackName | ModalName;

/** What each route is opened with. A route that is not listed takes nothing. */
type ListedParams = {
  Feed: { hash?: string | null; authHash?: string | null };
  SignIn: { context?: string };
  UserProfile: {
    userId?: string;
    hash?: string;
    follow?: string;
    context?: string;
    origin?: string;
  };
};

export type RouteParams<Route extends RouteName = RouteName> = Route extends keyof ListedParams
  ? ListedParams[Route]
  : undefined;

const modalRoutes: ReadonlySet<string> = new Set(Object.values(MODAL_NAMES));

export const isModalRoute = (name: string): name is ModalName => modalRoutes.has(name);
