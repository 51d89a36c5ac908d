/*
 * Joins two tables, both keyed by route name, into one array of name, component and options, ready
 * to be registered as the cards of a native stack. `lazyScreens` turns the table of loaders into
 * components, and the second table holds settings just for routes that depart from the navigator's
 * defaults. A new card therefore needs a loader, and an entry among the options only if its
 * gesture or animation differs. The route name is the sole link between the tables, so two routes
 * that load the same module can still behave differently.
 */
import type { NativeStackNavigationOptions } from '@react-navigation/native-stack';
import type { ComponentType } from 'react';
import { IS_IOS } from '@/config/build';
import { lazyScreens } from './lazyScreens';

type Options = NativeStackNavigationOptions;

/**
 * The function form of `options` gets the current route, so React Navigation can work the options
 * out again when the route's parameters change. A plain object stays fixed for the life of the
 * screen.
 */
export type StackScreen = {
  name: string;
  screen: ComponentType;
  options?: Options | ((screen: { route: { params?: object } }) => Options);
};

/**
 * Switches off the swipe that goes back, which native stack offers on iOS. Other ways back, such
 * as a header button, are not affected by it.
 */
const noGestures: Options = { gestureEnabled: false };

/** The screen itself says when a swipe to the side means something else than going back. */
const gesturesByParam: StackScreen['options'] = ({ route: { params } }) =>
  params && 'disableGestures' in params && params.disableGestures ? noGestures : {};

/**
 * Replaces the platform's usual transition, and leaves gestures as they are.
 */
const fade: Options = { animation: 'fade' };
/** A card still: iOS would show a modal over the sheets and notices that open meanwhile. */
const rise: Options = IS_IOS
  ? { animation: 'slide_from_bottom', gestureDirection: 'vertical' }
  : {};

/**
 * Shared by two keys of the table below, so `UserPostPreview` and `ProfilePostPreview` render the
 * same module under two route names.
 */
const loadUserPosts = () => import('@/screens/posts/UserPostPreview');

/** The screens that open over the tabs. */
const SCREENS = lazyScreens({
  // Each value is a function around `import()`, so evaluating this table starts no import by
  // itself. The path has to stay a literal string, because Metro resolves it when it bundles. The
  // key becomes the route name, so renaming one breaks each `navigate` call that still uses the
  // old string.
  Profile: () => import('@/screens/social/Profile'),
  EditProfile: () => import('@/screens/settings/EditProfile'),
  Order: () => import('@/screens/orders/Order'),
  EndedOrders: () => import('@/screens/orders/EndedOrders'),
  ActiveOrders: () => import('@/screens/orders/ActiveOrders'),
  OrderSummary: () => import('@/screens/orders/OrderSummary'),
  Wizard: () => import('@/screens/onboarding/Wizard'),
  Feedback: () => import('@/screens/returns/Feedback'),
  Summary: () => import('@/screens/returns/Summary'),
  ReturnMethod: () => import('@/screens/returns/ReturnMethod'),
  DropOff: () => import('@/screens/returns/DropOff'),
  PickUp: () => import('@/screens/returns/PickUp'),
  UserProfile: () => import('@/screens/social/UserProfile'),
  UserPostPreview: loadUserPosts,
  RelatedPostPreview: () => import('@/screens/posts/RelatedPostPreview'),
  PostVotes: () => import('@/screens/posts/PostVotes'),
  FeedbackPostVotes: () => import('@/screens/posts/FeedbackPostVotes'),
  Chat: () => import('@/screens/messages/Chat'),
  EnlargedImage: () => import('@/screens/posts/EnlargedImage'),
  Friends: () => import('@/screens/social/Friends'),
  ClothingSizes: () => import('@/screens/settings/ClothingSizes'),
  BodyMeasurements: () => import('@/screens/settings/BodyMeasurements'),
  BeautyPreferences: () => import('@/screens/settings/BeautyPreferences'),
  GiftCard: () => import('@/screens/credits/GiftCard'),
  Shipping: () => import('@/screens/settings/Shipping'),
  MyCredits: () => import('@/screens/credits/MyCredits'),
  Payments: () => import('@/screens/payments/Payments'),
  PaymentInformation: () => import('@/screens/payments/PaymentInformation'),
  SelectPaymentMethod: () => import('@/screens/payments/SelectPaymentMethod'),
  CardDetails: () => import('@/screens/payments/CardDetails'),
  SimilarProducts: () => import('@/screens/discover/SimilarProducts'),
  Discover: () => import('@/screens/discover/Discover'),
  Brand: () => import('@/screens/catalogue/Brand'),
  BrandInfo: () => import('@/screens/catalogue/BrandInfo'),
  HowOthersWearIt: () => import('@/screens/discover/HowOthersWearIt'),
  ProfilePostPreview: loadUserPosts,
  CustomBox: () => import('@/screens/orders/CustomBox'),
  HowItWorks: () => import('@/screens/onboarding/HowItWorks'),
  AddAddress: () => import('@/screens/settings/AddAddress'),
  SharePost: () => import('@/screens/posts/SharePost'),
  DiscoverMorePosts: () => import('@/screens/discover/DiscoverMorePosts'),
  DiscoverMoreBrands: () => import('@/screens/discover/DiscoverMoreBrands'),
  DiscoverMoreCollections: () => import('@/screens/discover/DiscoverMoreCollections'),
  DiscoverMoreProducts: () => import('@/screens/discover/DiscoverMoreProducts'),
  DiscoverMoreLives: () => import('@/screens/discover/DiscoverMoreLives'),
  DiscoverMoreLiveGroup: () => import('@/screens/discover/DiscoverMoreLiveGroup'),
  Collection: () => import('@/screens/discover/Collection'),
  Invite: () => import('@/screens/social/Invite'),
  BrandPostPreview: () => import('@/screens/posts/BrandPostPreview'),
  Review: () => import('@/screens/posts/Review'),
  EditCardDetails: () => import('@/screens/payments/EditCardDetails'),
  Trimming: () => import('@/screens/camera/Trimming'),
  DarkMode: () => import('@/screens/settings/DarkMode'),
  // Links to a comment lead here, except when `findCommentAtHand` in useDeepLinks.ts finds its
  // post already in front. Then the comments open directly.
  NotificationCenter: () => import('@/screens/messages/NotificationCenter'),
  ConfirmOrderSummary: () => import('@/screens/payments/ConfirmOrderSummary'),
  ActiveOrderProducts: () => import('@/screens/orders/ActiveOrderProducts'),
  StreamRecorder: () => import('@/screens/live/StreamRecorder'),
  StreamViewer: () => import('@/screens/live/StreamViewer'),
  LiveSearchPreview: () => import('@/screens/live/LiveSearchPreview'),
  LiveGroupPreview: () => import('@/screens/live/LiveGroupPreview'),
  LiveByGroupSearch: () => import('@/screens/live/LiveByGroupSearch'),
  ChooseItemsForStream: () => import('@/screens/live/ChooseItemsForStream'),
  PayoutTransfer: () => import('@/screens/credits/PayoutTransfer'),
  PostStats: () => import('@/screens/posts/PostStats'),
  TransfersHistory: () => import('@/screens/credits/TransfersHistory'),
  ShopPostPreview: () => import('@/screens/posts/ShopPostPreview'),
  StreamScheduled: () => import('@/screens/live/StreamScheduled'),
  SearchBox: () => import('@/screens/search/SearchBox'),
  SearchBoxPreview: () => import('@/screens/search/SearchBoxPreview'),
  SearchBoxViewMore: () => import('@/screens/search/SearchBoxViewMore'),
});

/**
 * The key type accepts just names from `SCREENS`, so a misspelt route fails to compile, while
 * `Partial` lets most routes go unlisted. `noGestures` holds whatever the parameters are.
 * `gesturesByParam` depends on them: `{ disableGestures: true }` gives `{ gestureEnabled: false
 * }`, and missing parameters give `{}`, which keeps the default.
 */
const OPTIONS: Partial<Record<keyof typeof SCREENS, StackScreen['options']>> = {
  UserPostPreview: gesturesByParam,
  RelatedPostPreview: gesturesByParam,
  EnlargedImage: rise,
  BrandPostPreview: noGestures,
  Trimming: noGestures,
  ConfirmOrderSummary: gesturesByParam,
  StreamRecorder: noGestures,
  ShopPostPreview: gesturesByParam,
  SearchBox: fade,
};

/**
 * `Object.entries` keeps the order in which the table is written, and types its keys as plain
 * strings, hence the cast. The cast holds because each name comes from `SCREENS` itself.
 * `SearchBox` comes out with `options: fade`, whereas `Profile` has no entry and comes out with
 * `options: undefined`.
 */
export const MAIN_STACK_SCREENS = Object.entries(SCREENS).map(
  ([name, screen]): StackScreen => ({
    name,
    screen,
    options: OPTIONS[name as keyof typeof SCREENS],
  }),
);
