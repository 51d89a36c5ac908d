import { StyleSheet } from 'react-native';
import { useNavigation } from '@/hooks/core/navigation';
import { useAction, useAppSelector, useSelectorFor } from '@/hooks/core/store';
import { t } from '@/i18n/t';
import { TRACKING_CONTEXT } from '@/platform/analytics/eventValues';
import { auth } from '@/state/account/auth';
import { wizardCompletion } from '@/state/onboarding/wizardCompletion';
import { customBox } from '@/state/orders/customBox';
import { modal } from '@/state/shell/modal';
import { COLORS } from '@/theme/colors';
import { ACCESSIBILITY } from '@/theme/ids';
import { Button } from '@/ui/Button/Button';
import { BoldText } from '@/ui/Text/Text';
import { useBox, useBoxId } from './box';
import { useTrackGetBoxTapped } from './tracking';

const context = TRACKING_CONTEXT.CUSTOM_BOX;

/** Leads to the order, by way of whatever the customer's account still lacks. */
export function GetThisBoxButton() {
  const { navigate } = useNavigation();
  const openModal = useAction(modal.creators.open);
  const trackTap = useTrackGetBoxTapped();
  const customBoxId = useBoxId() ?? undefined;
  const creatorId = useBox(customBox.selectors.selectUser);
  const wasOrdered = useBox(customBox.selectors.selectWasOrdered);
  const isAvailable = useBox(customBox.selectors.selectBoxAvailableWithFallback);
  const grandTotal = useBox(customBox.selectors.selectRawPrice);
  const isOwn = useSelectorFor(auth.selectors.selectIsMe, creatorId);
  const isEmailVerified = useAppSelector(auth.selectors.selectIsEmailVerified);
  const isProfileComplete = useAppSelector(wizardCompletion.selectWizardCompleted);
  if (isOwn) {
    return null;
  }

  const getBox = () => {
    trackTap();
    if (!isEmailVerified) {
      navigate('NewVerifyEmail', { context });
    } else if (isProfileComplete) {
      navigate('ConfirmOrder', { grandTotal, customBoxId, context });
    } else {
      openModal({ routeName: 'WizardPrompt' });
    }
  };
  const canOrder = isAvailable && !wasOrdered;
  const whyNot = wasOrdered ? t('customBox.ordered') : t('customBox.soldOut');
  return (
    <Button
      type={canOrder ? 'primaryDark' : 'dimmedDark'}
      disabled={!canOrder}
      onPress={getBox}
      onPressDisabled={trackTap}
      testID={ACCESSIBILITY.GetThisBoxButton}
      style={[styles.button, !canOrder && styles.readable]}
    >
      <BoldText color={COLORS.white} style={styles.title}>
        {canOrder ? t('customBox.getThisBox') : whyNot}
      </BoldText>
    </Button>
  );
}

const styles = StyleSheet.create({
  button: { minWidth: 200 },
  // Dimmed as far as other buttons, it would get lost in the cover.
  readable: { opacity: 0.8 },
  title: { textTransform: 'uppercase' },
});
