import type { NativeStackNavigationOptions } from '@react-navigation/native-stack';
import type { ComponentType } from 'react';
import { IS_IOS } from '@/config/build';
import type { RouteName } from '@/routes/names';
import { lazyScreen } from './lazyScreens';

type Options = NativeStackNavigationOptions;

export type StackScreen = {
  screen: ComponentType;
  options?: Options | ((screen: { route: { params?: object } }) => Options);
};

const noGestures: Options = { gestureEnabled: false };

/** The screen itself says when a swipe to the side means something else than going back. */
const gesturesByParam: StackScreen['options'] = ({ route: { params } }) =>
  params && 'disableGestures' in params && params.disableGestures ? noGestures : {};

const fade: Options = { animation: 'fade' };
/** A card still: iOS would show a modal over the sheets and notices that open meanwhile. */
const rise: Options = IS_IOS
  ? { animation: 'slide_from_bottom', gestureDirection: 'vertical' }
  : {};

const loadUserPosts = () => import('@/screens/posts/UserPostPreview');

/** The screens that open over the tabs. */
export const MAIN_STACK_SCREENS = {
  Profile: { screen: lazyScreen(() => import('@/screens/social/Profile'), 'Profile') },
  EditProfile: {
    screen: lazyScreen(() => import('@/screens/settings/EditProfile'), 'EditProfile'),
  },
  Order: { screen: lazyScreen(() => import('@/screens/orders/Order'), 'Order') },
  EndedOrders: { screen: lazyScreen(() => import('@/screens/orders/EndedOrders'), 'EndedOrders') },
  ActiveOrders: {
    screen: lazyScreen(() => import('@/screens/orders/ActiveOrders'), 'ActiveOrders'),
  },
  OrderSummary: {
    screen: lazyScreen(() => import('@/screens/orders/OrderSummary'), 'OrderSummary'),
  },
  Wizard: { screen: lazyScreen(() => import('@/screens/onboarding/Wizard'), 'Wizard') },
  Feedback: { screen: lazyScreen(() => import('@/screens/returns/Feedback'), 'Feedback') },
  Summary: { screen: lazyScreen(() => import('@/screens/returns/Summary'), 'Summary') },
  ReturnMethod: {
    screen: lazyScreen(() => import('@/screens/returns/ReturnMethod'), 'ReturnMethod'),
  },
  DropOff: { screen: lazyScreen(() => import('@/screens/returns/DropOff'), 'DropOff') },
  PickUp: { screen: lazyScreen(() => import('@/screens/returns/SchedulePickUp'), 'PickUp') },
  UserProfile: { screen: lazyScreen(() => import('@/screens/social/UserProfile'), 'UserProfile') },
  UserPostPreview: {
    screen: lazyScreen(loadUserPosts, 'UserPostPreview'),
    options: gesturesByParam,
  },
  RelatedPostPreview: {
    screen: lazyScreen(() => import('@/screens/posts/RelatedPostPreview'), 'RelatedPostPreview'),
    options: gesturesByParam,
  },
  PostVotes: { screen: lazyScreen(() => import('@/screens/posts/PostVotes'), 'PostVotes') },
  FeedbackPostVotes: {
    screen: lazyScreen(() => import('@/screens/posts/FeedbackPostVotes'), 'FeedbackPostVotes'),
  },
  Chat: { screen: lazyScreen(() => import('@/screens/messages/Chat'), 'Chat') },
  EnlargedImage: {
    screen: lazyScreen(() => import('@/screens/posts/EnlargedImage'), 'EnlargedImage'),
    options: rise,
  },
  Friends: { screen: lazyScreen(() => import('@/screens/social/Friends'), 'Friends') },
  ClothingSizes: {
    screen: lazyScreen(() => import('@/screens/settings/ClothingSizes'), 'ClothingSizes'),
  },
  BodyMeasurements: {
    screen: lazyScreen(() => import('@/screens/settings/BodyMeasurements'), 'BodyMeasurements'),
  },
  BeautyPreferences: {
    screen: lazyScreen(() => import('@/screens/settings/BeautyPreferences'), 'BeautyPreferences'),
  },
  GiftCard: { screen: lazyScreen(() => import('@/screens/payments/GiftCard'), 'GiftCard') },
  Shipping: { screen: lazyScreen(() => import('@/screens/settings/Shipping'), 'Shipping') },
  MyCredits: { screen: lazyScreen(() => import('@/screens/credits/MyCredits'), 'MyCredits') },
  Payments: { screen: lazyScreen(() => import('@/screens/payments/Payments'), 'Payments') },
  PaymentInformation: {
    screen: lazyScreen(() => import('@/screens/payments/PaymentInformation'), 'PaymentInformation'),
  },
  SelectPaymentMethod: {
    screen: lazyScreen(
      () => import('@/screens/payments/SelectPaymentMethod'),
      'SelectPaymentMethod',
    ),
  },
  CardDetails: {
    screen: lazyScreen(() => import('@/screens/payments/CardDetails'), 'CardDetails'),
  },
  SimilarProducts: {
    screen: lazyScreen(() => import('@/screens/discover/SimilarProducts'), 'SimilarProducts'),
  },
  Discover: { screen: lazyScreen(() => import('@/screens/discover/Discover'), 'Discover') },
  Brand: { screen: lazyScreen(() => import('@/screens/catalogue/Brand'), 'Brand') },
  BrandInfo: { screen: lazyScreen(() => import('@/screens/catalogue/BrandInfo'), 'BrandInfo') },
  HowOthersWearIt: {
    screen: lazyScreen(() => import('@/screens/discover/HowOthersWearIt'), 'HowOthersWearIt'),
  },
  ProfilePostPreview: { screen: lazyScreen(loadUserPosts, 'ProfilePostPreview') },
  CustomBox: { screen: lazyScreen(() => import('@/screens/orders/CustomBox'), 'CustomBox') },
  HowItWorks: { screen: lazyScreen(() => import('@/screens/onboarding/HowItWorks'), 'HowItWorks') },
  AddAddress: { screen: lazyScreen(() => import('@/screens/settings/AddAddress'), 'AddAddress') },
  SharePost: { screen: lazyScreen(() => import('@/screens/posts/SharePost'), 'SharePost') },
  DiscoverMorePosts: {
    screen: lazyScreen(() => import('@/screens/discover/DiscoverMorePosts'), 'DiscoverMorePosts'),
  },
  DiscoverMoreBrands: {
    screen: lazyScreen(() => import('@/screens/discover/DiscoverMoreBrands'), 'DiscoverMoreBrands'),
  },
  DiscoverMoreCollections: {
    screen: lazyScreen(
      () => import('@/screens/discover/DiscoverMoreCollections'),
      'DiscoverMoreCollections',
    ),
  },
  DiscoverMoreProducts: {
    screen: lazyScreen(
      () => import('@/screens/discover/DiscoverMoreProducts'),
      'DiscoverMoreProducts',
    ),
  },
  DiscoverMoreLives: {
    screen: lazyScreen(() => import('@/screens/discover/DiscoverMoreLives'), 'DiscoverMoreLives'),
  },
  DiscoverMoreLiveGroup: {
    screen: lazyScreen(
      () => import('@/screens/discover/DiscoverMoreLiveGroup'),
      'DiscoverMoreLiveGroup',
    ),
  },
  Collection: { screen: lazyScreen(() => import('@/screens/discover/Collection'), 'Collection') },
  Invite: { screen: lazyScreen(() => import('@/screens/social/Invite'), 'Invite') },
  BrandPostPreview: {
    screen: lazyScreen(() => import('@/screens/posts/BrandPostPreview'), 'BrandPostPreview'),
    options: noGestures,
  },
  Review: { screen: lazyScreen(() => import('@/screens/posts/Review'), 'Review') },
  EditCardDetails: {
    screen: lazyScreen(() => import('@/screens/payments/EditCardDetails'), 'EditCardDetails'),
  },
  Trimming: {
    screen: lazyScreen(() => import('@/screens/camera/TrimmingScreen'), 'Trimming'),
    options: noGestures,
  },
  DarkMode: { screen: lazyScreen(() => import('@/screens/settings/DarkMode'), 'DarkMode') },
  NotificationCenter: {
    screen: lazyScreen(() => import('@/screens/messages/NotificationCenter'), 'NotificationCenter'),
  },
  ConfirmOrderSummary: {
    screen: lazyScreen(
      () => import('@/screens/payments/ConfirmOrderSummary'),
      'ConfirmOrderSummary',
    ),
    options: gesturesByParam,
  },
  ActiveOrderProducts: {
    screen: lazyScreen(() => import('@/screens/orders/ActiveOrderProducts'), 'ActiveOrderProducts'),
  },
  StreamRecorder: {
    screen: lazyScreen(() => import('@/screens/live/StreamRecorder'), 'StreamRecorder'),
    options: noGestures,
  },
  StreamViewer: { screen: lazyScreen(() => import('@/screens/live/StreamViewer'), 'StreamViewer') },
  LiveSearchPreview: {
    screen: lazyScreen(() => import('@/screens/live/LiveSearchPreview'), 'LiveSearchPreview'),
  },
  LiveGroupPreview: {
    screen: lazyScreen(() => import('@/screens/live/LiveGroupPreview'), 'LiveGroupPreview'),
  },
  LiveByGroupSearch: {
    screen: lazyScreen(() => import('@/screens/live/LiveByGroupSearch'), 'LiveByGroupSearch'),
  },
  ChooseItemsForStream: {
    screen: lazyScreen(() => import('@/screens/live/ChooseItemsForStream'), 'ChooseItemsForStream'),
  },
  PayoutTransfer: {
    screen: lazyScreen(() => import('@/screens/credits/PayoutTransfer'), 'PayoutTransfer'),
  },
  PostStats: { screen: lazyScreen(() => import('@/screens/posts/PostStats'), 'PostStats') },
  TransfersHistory: {
    screen: lazyScreen(() => import('@/screens/credits/TransfersHistory'), 'TransfersHistory'),
  },
  ShopPostPreview: {
    screen: lazyScreen(() => import('@/screens/posts/ShopPostPreview'), 'ShopPostPreview'),
    options: gesturesByParam,
  },
  StreamScheduled: {
    screen: lazyScreen(() => import('@/screens/live/StreamScheduled'), 'StreamScheduled'),
  },
  SearchBox: {
    screen: lazyScreen(() => import('@/screens/search/SearchBox'), 'SearchBox'),
    options: fade,
  },
  SearchBoxPreview: {
    screen: lazyScreen(() => import('@/screens/search/SearchBoxPreview'), 'SearchBoxPreview'),
  },
  SearchBoxViewMore: {
    screen: lazyScreen(() => import('@/screens/search/SearchBoxViewMore'), 'SearchBoxViewMore'),
  },
} satisfies Partial<Record<RouteName, StackScreen>>;
