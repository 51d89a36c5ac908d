import { useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';
import { BoxItemDetails } from '@/components/returns/BoxItemDetails';
import { useUnmountEffect } from '@/hooks/core/lifecycle';
import { useNavigation, useNavigationParam, useRouteKey } from '@/hooks/core/navigation';
import { useCallbackOnce } from '@/hooks/core/render';
import { useActions, useGetState } from '@/hooks/core/store';
import { useCloseScreen } from '@/hooks/core/useCloseScreen';
import { useOrderId } from '@/hooks/orders/useOrderSelector';
import { getIsDeciding } from '@/hooks/returns/getIsDeciding';
import { t } from '@/i18n/t';
import { navigate } from '@/routes/service';
import type { AppState } from '@/state/kit';
import { closetItem } from '@/state/orders/closetItem';
import { order } from '@/state/orders/order';
import { feedback } from '@/state/returns/feedback';
import { defaultFeedback, type OrderFeedback } from '@/state/returns/storedFeedback';
import { ACCESSIBILITY } from '@/theme/ids';
import { Button } from '@/ui/Button/Button';
import { StyledModal } from '@/ui/StyledModal/StyledModal';
import { OwnFeedbackForm } from './OwnFeedbackForm';

/** The active item, and where the box goes on after it. */
const selectPlace = (state: AppState, orderId: string) => {
  const closetId = feedback.selectors.selectActiveClosetId(state) ?? '';
  const undecided = feedback.selectors.selectProductsWithoutFeedback(state, orderId);
  return {
    closetId,
    units: closetItem.selectors.selectUnits(state, closetId),
    isLastUndecided: undecided.length === 1 && undecided[0] === closetId,
    nextId: order.selectors.selectNextItemIdById(state, orderId, closetId),
  };
};

/** Rates an item that was just kept or returned. However the sheet closes, both are stored. */
export default function OwnFeedback() {
  const orderId = useOrderId();
  const returned = useNavigationParam('OwnFeedback', 'returned') ?? false;
  const getState = useGetState();
  const navigation = useNavigation();
  const routeKey = useRouteKey();
  const close = useCloseScreen();
  const [giveFeedback, setActiveId] = useActions([
    feedback.creators.giveFeedback,
    feedback.creators.setActiveId,
  ]);
  const [{ closetId, units, isLastUndecided, nextId }] = useState(() =>
    selectPlace(getState(), orderId),
  );
  const [answers, setAnswers] = useState<OrderFeedback>({
    ...defaultFeedback,
    returned,
    keptQuantity: returned ? 0 : units,
  });

  const save = useCallbackOnce(() => {
    // A sign-out takes the box away, and the slice is the next account's by now.
    if (!order.selectors.selectItems(getState(), orderId).includes(closetId)) {
      return;
    }
    giveFeedback({ closetId, feedback: answers });
    if (!isLastUndecided && nextId) {
      setActiveId(nextId);
    }
  });
  // "checkout" takes taps while the sheet slides away, and counts an undecided item as kept.
  useEffect(() => navigation.addListener('beforeRemove', save), [navigation, save]);

  useUnmountEffect(() => {
    // In development, React also unmounts effects of a screen that stays.
    if (navigation.getState()?.routes.some(({ key }) => key === routeKey)) {
      return;
    }
    save();
    // A customer who has gone to another screen meanwhile, or to another box, stays there.
    if (isLastUndecided && getIsDeciding(orderId)) {
      navigate('Summary', { orderId });
    }
  });

  return (
    <StyledModal keyboardOffset={120}>
      <BoxItemDetails closetId={closetId} withImage style={styles.details} />
      <OwnFeedbackForm
        answers={answers}
        onChange={change => setAnswers(before => ({ ...before, ...change }))}
      />
      <Button
        size="large"
        testID={ACCESSIBILITY.OwnFeedbackContinue}
        onPress={close}
        style={styles.submit}
      >
        {t('feedback.submit')}
      </Button>
    </StyledModal>
  );
}

const styles = StyleSheet.create({ details: { marginBottom: 20 }, submit: { marginTop: 8 } });
