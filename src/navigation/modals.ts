import type { ComponentType } from 'react';
import type { ModalName } from '@/routes/names';
import type { OverlayProps } from '@/state/shell/modal';
import { lazyScreen } from './lazyScreens';

/**
 * The screen of every modal. Each is a route that opens as a sheet, and can also be shown as a card
 * over the whole app, by the `modal` slice.
 */
export const MODALS: Readonly<Record<ModalName, ComponentType<OverlayProps>>> = {
  SignIn: lazyScreen(() => import('@/screens/account/SignIn'), 'SignIn'),
  ForgotPassword: lazyScreen(() => import('@/screens/account/ForgotPassword'), 'ForgotPassword'),
  NewVerifyEmail: lazyScreen(() => import('@/screens/account/NewVerifyEmail'), 'NewVerifyEmail'),
  ChangeEmail: lazyScreen(() => import('@/screens/account/ChangeEmail'), 'ChangeEmail'),
  Product: lazyScreen(() => import('@/screens/catalogue/Product'), 'Product'),
  AddPhotoGate: lazyScreen(() => import('@/screens/returns/AddPhotoGate'), 'AddPhotoGate'),
  OwnFeedback: lazyScreen(() => import('@/screens/returns/OwnFeedback'), 'OwnFeedback'),
  OrdersShare: lazyScreen(() => import('@/screens/returns/OrdersShare'), 'OrdersShare'),
  FeedPreference: lazyScreen(() => import('@/screens/onboarding/FeedPreference'), 'FeedPreference'),
  GiftCardSuccess: lazyScreen(() => import('@/screens/credits/GiftCardSuccess'), 'GiftCardSuccess'),
  ConfirmOrder: lazyScreen(() => import('@/screens/payments/ConfirmOrder'), 'ConfirmOrder'),
  ConfirmOrderError: lazyScreen(
    () => import('@/screens/payments/ConfirmOrderError'),
    'ConfirmOrderError',
  ),
  WebView: lazyScreen(() => import('@/screens/shell/WebView'), 'WebView'),
  VerifyPhone: lazyScreen(() => import('@/screens/account/VerifyPhone'), 'VerifyPhone'),
  WizardPrompt: lazyScreen(() => import('@/screens/onboarding/WizardPrompt'), 'WizardPrompt'),
  SizeSelect: lazyScreen(() => import('@/screens/onboarding/SizeSelect'), 'SizeSelect'),
  JeansSizeSelect: lazyScreen(
    () => import('@/screens/onboarding/JeansSizeSelect'),
    'JeansSizeSelect',
  ),
  ProductSizeSelect: lazyScreen(
    () => import('@/screens/closet/ProductSizeSelect'),
    'ProductSizeSelect',
  ),
  NoCameraPermission: lazyScreen(
    () => import('@/screens/camera/NoCameraPermissions'),
    'NoCameraPermission',
  ),
  DayPicker: lazyScreen(() => import('@/screens/returns/DayPicker'), 'DayPicker'),
  Report: lazyScreen(() => import('@/screens/posts/Report'), 'Report'),
  AppUpdate: lazyScreen(() => import('@/screens/shell/AppUpdate'), 'AppUpdate'),
  RemoveVideo: lazyScreen(() => import('@/screens/camera/RemoveVideo'), 'RemoveVideo'),
  CancelUpload: lazyScreen(() => import('@/screens/camera/CancelVideoUpload'), 'CancelUpload'),
  NotEnoughQuantity: lazyScreen(
    () => import('@/screens/closet/NotEnoughQuantity'),
    'NotEnoughQuantity',
  ),
  DownloadVideo: lazyScreen(() => import('@/screens/posts/DownloadVideo'), 'DownloadVideo'),
  GenericSlideupModal: lazyScreen(
    () => import('@/screens/shell/GenericSlideupModal'),
    'GenericSlideupModal',
  ),
  MyProfileMenu: lazyScreen(() => import('@/screens/settings/MyProfileMenu'), 'MyProfileMenu'),
  ShareMedia: lazyScreen(() => import('@/screens/posts/ShareMedia'), 'ShareMedia'),
  RateApp: lazyScreen(() => import('@/screens/shell/RateApp'), 'RateApp'),
  CartLimitInfo: lazyScreen(() => import('@/screens/closet/CartLimitInfo'), 'CartLimitInfo'),
  AllItemsTags: lazyScreen(() => import('@/screens/camera/AllItemsTags'), 'AllItemsTags'),
  SelectOptionsModal: lazyScreen(
    () => import('@/screens/shell/SelectOptionsModal'),
    'SelectOptionsModal',
  ),
  ResumePublish: lazyScreen(() => import('@/screens/camera/ResumePublish'), 'ResumePublish'),
  Comments: lazyScreen(() => import('@/screens/comments/Comments'), 'Comments'),
  GenderChangeModal: lazyScreen(
    () => import('@/screens/settings/GenderChangeModal'),
    'GenderChangeModal',
  ),
  EditSizes: lazyScreen(() => import('@/screens/onboarding/EditSizes'), 'EditSizes'),
  EditCosmeticsPreference: lazyScreen(
    () => import('@/screens/onboarding/EditCosmeticsPreference'),
    'EditCosmeticsPreference',
  ),
  EditCosmeticsPreferenceSelect: lazyScreen(
    () => import('@/screens/onboarding/EditCosmeticsPreferenceSelect'),
    'EditCosmeticsPreferenceSelect',
  ),
  WaitList: lazyScreen(() => import('@/screens/catalogue/WaitList'), 'WaitList'),
  OutOfStockInfo: lazyScreen(() => import('@/screens/catalogue/OutOfStockInfo'), 'OutOfStockInfo'),
  ChooseItemToTalk: lazyScreen(() => import('@/screens/live/ChooseItemToTalk'), 'ChooseItemToTalk'),
  ItemsInStream: lazyScreen(() => import('@/screens/live/ItemsInStream'), 'ItemsInStream'),
  LiveStreamWizard: lazyScreen(() => import('@/screens/live/LiveStreamWizard'), 'LiveStreamWizard'),
  StartScheduledLive: lazyScreen(
    () => import('@/screens/live/StartScheduledLive'),
    'StartScheduledLive',
  ),
  InviteToStream: lazyScreen(() => import('@/screens/live/InviteToStream'), 'InviteToStream'),
  ConfirmOrderAmbassador: lazyScreen(
    () => import('@/screens/payments/ConfirmOrderAmbassador'),
    'ConfirmOrderAmbassador',
  ),
  DatePicker: lazyScreen(() => import('@/screens/payments/DatePicker'), 'DatePicker'),
  QuantitySelect: lazyScreen(() => import('@/screens/closet/QuantitySelect'), 'QuantitySelect'),
  QuantityError: lazyScreen(() => import('@/screens/closet/QuantityError'), 'QuantityError'),
  CheckoutQuantitySelect: lazyScreen(
    () => import('@/screens/closet/CheckoutQuantitySelect'),
    'CheckoutQuantitySelect',
  ),
  ClearCart: lazyScreen(() => import('@/screens/closet/ClearCart'), 'ClearCart'),
  GuestQuantitySelect: lazyScreen(
    () => import('@/screens/closet/GuestQuantitySelect'),
    'GuestQuantitySelect',
  ),
  RemoveCard: lazyScreen(() => import('@/screens/closet/RemoveCreditCard'), 'RemoveCard'),
  Follow: lazyScreen(() => import('@/screens/social/Follow'), 'Follow'),
  ShopCategoryFilters: lazyScreen(
    () => import('@/screens/search/ShopCategoryFilters'),
    'ShopCategoryFilters',
  ),
  BrandCategoryFilters: lazyScreen(
    () => import('@/screens/search/BrandCategoryFilters'),
    'BrandCategoryFilters',
  ),
  ShopMoreFilters: lazyScreen(() => import('@/screens/search/ShopMoreFilters'), 'ShopMoreFilters'),
  Filters: lazyScreen(() => import('@/screens/search/Filters'), 'Filters'),
  FiltersCategories: lazyScreen(
    () => import('@/screens/search/FiltersCategories'),
    'FiltersCategories',
  ),
  FiltersSubCategories2: lazyScreen(
    () => import('@/screens/search/FiltersSubCategories2'),
    'FiltersSubCategories2',
  ),
  FiltersSkinConcerns: lazyScreen(
    () => import('@/screens/search/FiltersSkinConcerns'),
    'FiltersSkinConcerns',
  ),
  FiltersBrands: lazyScreen(() => import('@/screens/search/FiltersBrands'), 'FiltersBrands'),
  FiltersColors: lazyScreen(() => import('@/screens/search/FiltersColors'), 'FiltersColors'),
  FiltersSizes: lazyScreen(() => import('@/screens/search/FiltersSizes'), 'FiltersSizes'),
  FiltersSizeChoose: lazyScreen(
    () => import('@/screens/search/FiltersSizeChoose'),
    'FiltersSizeChoose',
  ),
  PayoutModal: lazyScreen(() => import('@/screens/credits/PayoutModal'), 'PayoutModal'),
  OrderPendingPayment: lazyScreen(
    () => import('@/screens/payments/OrderPendingPayment'),
    'OrderPendingPayment',
  ),
  QuizQuestion: lazyScreen(() => import('@/screens/onboarding/QuizQuestion'), 'QuizQuestion'),
  FeedCosmeticsPreferencesSelect: lazyScreen(
    () => import('@/screens/onboarding/CosmeticsPreferencesSelect'),
    'FeedCosmeticsPreferencesSelect',
  ),
  EditSkinConcerns: lazyScreen(
    () => import('@/screens/onboarding/EditSkinConcerns'),
    'EditSkinConcerns',
  ),
  EditStreamItems: lazyScreen(() => import('@/screens/live/EditStreamItems'), 'EditStreamItems'),
  SearchBoxFilters: lazyScreen(
    () => import('@/screens/search/SearchBoxFilters'),
    'SearchBoxFilters',
  ),
  NotificationsBlocked: lazyScreen(
    () => import('@/screens/messages/NotificationsBlocked'),
    'NotificationsBlocked',
  ),
  InfoText: lazyScreen(() => import('@/screens/messages/InfoTextModal'), 'InfoText'),
  KlarnaPayment: lazyScreen(() => import('@/screens/payments/KlarnaPayment'), 'KlarnaPayment'),
  ConfirmOrderNames: lazyScreen(
    () => import('@/screens/payments/ConfirmOrderNames'),
    'ConfirmOrderNames',
  ),
};
