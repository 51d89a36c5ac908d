/*
 * Runs the app's background work from one component that draws nothing: it calls the service hooks
 * in a row and returns null. React runs the effects of one component in the order of its hook
 * calls, so when a single state change wakes several services, the order of the calls below
 * decides which acts first. Moving a line can therefore change what a later service finds in the
 * store.
 */
import { useReviewUpload } from '@/hooks/camera/useReviewUpload';
import { useRateAppOnVote } from '@/hooks/shell/appReview';
import { useDeepLinks } from '@/navigation/links/useDeepLinks';
import {
  useCopyAnonymousFeedPreference,
  useFetchActiveOrders,
  useFetchAssignedStylist,
  useFetchCardsOnAuth,
  useFetchChatBadge,
  useFetchQuizPreferences,
  useFetchVotePolicy,
  useNotificationCenterSync,
  useRefetchPostsOnPublish,
  useResetSearchOnAuthChange,
  useSendStoredVideoViews,
  useUpdateMobileInfo,
} from './accountData';
import { useEmailVerifiedNotice, useNoConnectionNotice } from './notices';
import { usePushNotifications } from './push';
import {
  useDismissKeyboardOnModal,
  useLiveStatisticsSender,
  usePaymentMethodsPrefetch,
  useReportingContext,
  useSendSeenEntities,
  useWindowBackground,
} from './shell';
import { useAppConfigAndUpdate, useCodePushSync, useDisableAnimationsOnReload } from './updates';
import { useAppOpened } from './useAppOpened';
import { useSocketEvents } from './useSocketEvents';

/** The app-wide services. At a sign-in they act in this order. */
export default function Services() {
  // Hooks have to be called on every render and in the same order, so a service that depends on a
  // condition tests it inside its own hook.
  useAppOpened();
  useDeepLinks();
  useFetchAssignedStylist();
  useResetSearchOnAuthChange();
  usePushNotifications();
  useRefetchPostsOnPublish();
  useNoConnectionNotice();
  useReportingContext();
  useFetchCardsOnAuth();
  useFetchVotePolicy();
  useRateAppOnVote();
  useEmailVerifiedNotice();
  useCodePushSync();
  useAppConfigAndUpdate();
  useUpdateMobileInfo();
  useReviewUpload();
  useSendStoredVideoViews();
  useNotificationCenterSync();
  useFetchChatBadge();
  usePaymentMethodsPrefetch();
  useSocketEvents();
  useLiveStatisticsSender();
  useDismissKeyboardOnModal();
  useFetchQuizPreferences();
  useWindowBackground();
  useFetchActiveOrders();
  useCopyAnonymousFeedPreference();
  useSendSeenEntities();
  useDisableAnimationsOnReload();
  return null;
}
