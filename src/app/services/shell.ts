import { useEffect } from 'react';
import { Keyboard } from 'react-native';
import { useDispatch } from 'react-redux';
import { IS_ANDROID, IS_IOS } from '@/config/build';
import { useAppReopened } from '@/hooks/core/appState';
import { useMountEffect } from '@/hooks/core/lifecycle';
import { useAppSelector, useGetState } from '@/hooks/core/store';
import { useEvent } from '@/hooks/core/useEvent';
import { useSendLiveStatistics } from '@/hooks/live/liveStatistics';
import { trackScreen } from '@/platform/analytics/track';
import { crashReporter } from '@/platform/errorReporting/crashReporter';
import { processor } from '@/platform/payments';
import { setWindowBackground } from '@/platform/window';
import { isModalRoute, type RouteName } from '@/routes/names';
import { useCurrentRouteName } from '@/routes/service';
import { auth } from '@/state/account/auth';
import { payment } from '@/state/payments/payment';
import { paymentMethods } from '@/state/payments/paymentMethods';
import {
  entityLoadedBatch,
  type SeenEntityType,
  TYPE_TO_FIELD_NAME,
} from '@/state/shell/entityLoadedBatch';
import { gates } from '@/state/shell/gates';
import {
  brandLoadedStatistics,
  collectionLoadedStatistics,
  itemLoadedStatistics,
} from '@/state/shell/loadedStatistics';
import { modal } from '@/state/shell/modal';
import { COLORS } from '@/theme/colors';
import { useTheme } from '@/theme/theme';

/** Tells the crash reporter who uses the app and where they are, and analytics of each screen. */
export const useReportingContext = () => {
  useEffect(() => crashReporter.setTag('app-start-local-time', String(new Date())), []);

  const trackId = useAppSelector(auth.selectors.selectTrackId);
  useEffect(() => {
    if (trackId) {
      crashReporter.setUser({ email: trackId, customPlayer: true });
    }
  }, [trackId]);

  const provider = useAppSelector(auth.selectors.selectProvider);
  useEffect(() => crashReporter.setTag('login-provider', provider ?? ''), [provider]);

  const routeName = useCurrentRouteName();
  const name = useAppSelector(modal.selectors.selectModalName) ?? routeName;
  useEffect(() => {
    if (name) {
      crashReporter.addBreadcrumb({
        category: 'navigation',
        message: `Rendered: ${name}`,
        level: 'info',
      });
      trackScreen(name);
    }
  }, [name]);
};

const PAYING_ROUTES: readonly (RouteName | undefined)[] = [
  'More',
  'MyClosetToTry',
  'ConfirmOrderSummary',
  'SelectPaymentMethod',
  'PaymentInformation',
  'Wizard',
];

/** Prefetches the payment methods on screens that lead to a payment. */
export const usePaymentMethodsPrefetch = () => {
  const dispatch = useDispatch();
  const isOnRoute = PAYING_ROUTES.includes(useCurrentRouteName());
  const isMissing = useAppSelector(
    state =>
      auth.selectors.selectIsAuthenticated(state) &&
      !paymentMethods.selectors.selectIsFetched(state),
  );
  const isNeeded = isOnRoute && isMissing;
  useEffect(() => {
    if (isNeeded) {
      dispatch(paymentMethods.creators.fetch());
    }
  }, [isNeeded, dispatch]);

  // Asked again at each return to the app: the customer may have put a card into their wallet.
  const lacksPaySheet = useAppSelector(
    state =>
      auth.selectors.selectIsAuthenticated(state) &&
      !payment.selectors.selectNativeSupported(state),
  );
  const isCheckNeeded = IS_IOS && isOnRoute && lacksPaySheet;
  const check = useEvent(async () => {
    if (isCheckNeeded) {
      dispatch(payment.creators.setSupported(await processor.canUsePaySheet().catch(() => false)));
    }
  });
  useEffect(() => {
    check();
  }, [isCheckNeeded]);
  useAppReopened(check);
};

export const useLiveStatisticsSender = () => {
  const send = useSendLiveStatistics();
  useEffect(send, [send]);
  useAppReopened(send);
};

/** Android leaves the keyboard standing when a modal slides over its text field. */
export const useDismissKeyboardOnModal = () => {
  const routeName = useCurrentRouteName();
  useEffect(() => {
    if (IS_ANDROID && routeName && isModalRoute(routeName)) {
      Keyboard.dismiss();
    }
  }, [routeName]);
};

export const useWindowBackground = () => {
  const color = useTheme(COLORS.white, COLORS.background);
  const isSplashVisible = useAppSelector(gates.selectors.selectIsSplashVisible);
  useEffect(() => {
    if (!isSplashVisible) {
      setWindowBackground(color);
    }
  }, [color, isSplashVisible]);
};

const SENDERS = {
  brand: brandLoadedStatistics,
  collection: collectionLoadedStatistics,
  product: itemLoadedStatistics,
} as const;

const { selectBatch, selectHasItems, selectIsBatchReady } = entityLoadedBatch.selectors;

/** Sends what the customer has seen of one kind: what is left of the last run, then whole batches. */
const useSendSeenEntityBatch = (type: SeenEntityType) => {
  const getState = useGetState();
  const dispatch = useDispatch();
  const { creators, selectors } = SENDERS[type];
  const send = () => {
    const data = { [TYPE_TO_FIELD_NAME[type]]: selectBatch(getState(), type) };
    dispatch(creators.fetch({ data: data as never }));
  };
  useMountEffect(() => {
    if (selectHasItems(getState(), type)) {
      send();
    }
  });

  // A full batch is known by its first record: that changes once the batch before has arrived, and
  // stays after a refusal, which must not be repeated without pause.
  const firstOfFullBatch = useAppSelector(state =>
    selectIsBatchReady(state, type) ? selectBatch(state, type)[0] : undefined,
  );
  const sendUnlessBusy = useEvent(() => {
    if (firstOfFullBatch && !selectors.selectLoading(getState())) {
      send();
    }
  });
  useEffect(sendUnlessBusy, [firstOfFullBatch]);
};

export const useSendSeenEntities = () => {
  useSendSeenEntityBatch('brand');
  useSendSeenEntityBatch('collection');
  useSendSeenEntityBatch('product');
};
