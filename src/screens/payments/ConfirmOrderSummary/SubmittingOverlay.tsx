import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { CancelOrderButton } from '@/components/orders/CancelOrderButton';
import { IS_IOS } from '@/config/build';
import { useLayout } from '@/hooks/core/layout';
import { useNavigation } from '@/hooks/core/navigation';
import { useAppSelector } from '@/hooks/core/store';
import { useDisableBackHandler } from '@/hooks/core/useBackHandler';
import { t } from '@/i18n/t';
import { BlurView } from '@/platform/blur';
import { useDialogFocus } from '@/platform/dialogFocus';
import { auth } from '@/state/account/auth';
import type { AppState } from '@/state/kit';
import { requestOrder } from '@/state/payments/requestOrder';
import { COLORS } from '@/theme/colors';
import { useDarkTheme } from '@/theme/theme';
import { LoaderRing } from '@/ui/LoaderRing/LoaderRing';
import { SemiBoldText } from '@/ui/Text/Text';
import { joinPresent } from '@/utils/joinPresent';
import { usePayContext } from './pay/PayContext';

const LABELS = [
  t('confirmOrderSummary.overlaySubmitting'),
  t('confirmOrderSummary.overlayAlmost'),
  t('confirmOrderSummary.overlayDone'),
];
/** Milliseconds in each step but the last. */
const TIMEOUTS = [3000, 5000];
const LAST_STEP = 2;
const FADE = 200;
const LOADER_SIZE = 48;
/** expo-blur's intensity, up to 100. The tint darkens with it, and the white text needs that. */
const BLUR = 70;

const selectAddressLine = (state: AppState) => {
  const address = auth.selectors.selectShippingAddress(state);
  const region = joinPresent([address.state, address.postalCode], ' ');
  return joinPresent([
    address.area,
    address.city,
    region,
    joinPresent([address.country]).toUpperCase(),
  ]);
};

/** Covers the summary while its order is out of the customer's hands. */
export function SubmittingOverlay() {
  useDisableBackHandler();
  const { setParams } = useNavigation();
  const { isSubmitting } = usePayContext();
  const [step, setStep] = useState(0);
  if (!isSubmitting && step > 0) {
    setStep(0);
  }
  useEffect(() => {
    if (isSubmitting && step < LAST_STEP) {
      const timer = setTimeout(() => setStep(step + 1), TIMEOUTS[step]);
      return () => clearTimeout(timer);
    }
  }, [isSubmitting, step]);

  const disableGestures = step === LAST_STEP;
  useEffect(() => setParams({ disableGestures }), [disableGestures]);

  return isSubmitting ? <SubmittingOverlayView label={LABELS[step] ?? ''} /> : null;
}

/** Fades from one label to the next. Gives the text to draw now, and its style. */
const useFadingLabel = (label: string) => {
  const [shown, setShown] = useState(label);
  const opacity = useSharedValue(1);
  useEffect(() => {
    opacity.set(withTiming(shown === label ? 1 : 0, { duration: FADE }));
    if (shown !== label) {
      const timer = setTimeout(() => setShown(label), FADE);
      return () => clearTimeout(timer);
    }
  }, [label, shown]);
  return [shown, useAnimatedStyle(() => ({ opacity: opacity.get() }))] as const;
};

function SubmittingOverlayView({ label }: { label: string }) {
  const isDark = useDarkTheme();
  const bottom = useLayout().bottomInset || 48;
  const address = useAppSelector(selectAddressLine);
  const orderId = useAppSelector(requestOrder.selectors.selectOrderId);
  const dialog = useDialogFocus();
  const [shown, labelStyle] = useFadingLabel(label);
  return (
    <View
      ref={dialog}
      role="dialog"
      aria-modal
      accessibilityLabel={LABELS[0]}
      style={[styles.overlay, !IS_IOS && styles.shade]}
    >
      {IS_IOS && <BlurView tint="dark" intensity={BLUR} style={StyleSheet.absoluteFill} />}
      <LoaderRing isLoading size={LOADER_SIZE} />
      <Animated.View accessibilityLiveRegion="polite" style={labelStyle}>
        <SemiBoldText fontSize={22} color={COLORS.white} style={styles.label}>
          {shown}
        </SemiBoldText>
      </Animated.View>
      <SemiBoldText fontSize={12} color={COLORS.white} numberOfLines={1}>
        {address}
      </SemiBoldText>
      {orderId ? (
        <View style={[styles.cancel, { bottom }]}>
          <CancelOrderButton orderId={orderId} outline={false} type={isDark ? 'dimmed' : 'gray'} />
        </View>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  overlay: {
    ...StyleSheet.absoluteFill,
    zIndex: 1000,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 16,
  },
  shade: { backgroundColor: COLORS.liveButtonBackground },
  label: { marginTop: 24, marginBottom: 12 },
  cancel: { position: 'absolute' },
});
