import { StyleSheet } from 'react-native';
import { useDispatch } from 'react-redux';
import { BoxWarningIcon } from '@/components/payments/BoxWarningIcon';
import { useOnChange } from '@/hooks/core/lifecycle';
import { useNavigation, useNavigationParam } from '@/hooks/core/navigation';
import { useAppSelector } from '@/hooks/core/store';
import { useDebounceCallback } from '@/hooks/core/timing';
import { useCloseScreen } from '@/hooks/core/useCloseScreen';
import {
  getFailureCode,
  toFailureNotice,
  useDestinationCheck,
  useSendOrder,
  useWaitingForActiveOrder,
} from '@/hooks/payments/newOrder';
import { useNotification } from '@/hooks/shell/notices';
import { t } from '@/i18n/t';
import { PAYMENT_METHOD_CODES } from '@/state/account/paymentMethodCodes';
import { updateMe } from '@/state/account/updateMe';
import { customBox } from '@/state/orders/customBox';
import { SHOULD_SHOW_MODAL_ERRORS } from '@/state/orders/errorCodes';
import { newOrder } from '@/state/payments/newOrder';
import { requestOrder } from '@/state/payments/requestOrder';
import { COLORS } from '@/theme/colors';
import { BottomSheetModal } from '@/ui/BottomSheetModal/BottomSheetModal';
import { Button } from '@/ui/Button/Button';
import { BoldText, Info } from '@/ui/Text/Text';

type Props = { description: string; isLoading: boolean; onPress: () => void };

function ConfirmOrderSheet({ description, isLoading, onPress }: Props) {
  return (
    <BottomSheetModal withCloseButton style={styles.sheet}>
      <BoxWarningIcon size={80} fill={COLORS.primary} />
      <BoldText role="heading" fontSize={26} style={styles.title}>
        {t('orders.confirmYourOrder')}
      </BoldText>
      {description.split(/\n\s+/).map(paragraph => (
        <Info key={paragraph}>{paragraph}</Info>
      ))}
      <Button size="large" isLoading={isLoading} onPress={onPress} style={styles.button}>
        {t('orders.confirmOrder')}
      </Button>
    </BottomSheetModal>
  );
}

/** Orders a creator's box, or else the cart, with the saved card. */
export default function ConfirmOrder() {
  const dispatch = useDispatch();
  const { navigate } = useNavigation();
  const close = useCloseScreen();
  const { show } = useNotification();
  const context = useNavigationParam('ConfirmOrder', 'context');
  const customBoxId = useNavigationParam('ConfirmOrder', 'customBoxId');
  const hasDestination = useDestinationCheck();
  // Another address shows before the server has it, and the order would go to the one of before.
  const isAddressChanging = !!useAppSelector(updateMe.selectors.selectLoading);
  const sendOrder = useSendOrder();
  useWaitingForActiveOrder();

  useOnChange(useAppSelector(newOrder.selectors.selectListedId), () => {
    if (customBoxId) {
      dispatch(customBox.creators.fetch({ data: customBoxId }));
    }
    close();
  });

  const confirm = useDebounceCallback(async () => {
    if (!hasDestination()) {
      navigate('Shipping');
      return;
    }
    dispatch(requestOrder.creators.reset());
    const outcome = await sendOrder({
      paymentMethodCode: PAYMENT_METHOD_CODES.CREDIT_CARD,
      ...(customBoxId && { customBox: customBoxId }),
    });
    if (outcome.kind !== 'failed') {
      return;
    }
    dispatch(requestOrder.creators.reset());
    if (SHOULD_SHOW_MODAL_ERRORS.includes(getFailureCode(outcome.failure))) {
      navigate('ConfirmOrderError', { context, customBoxId });
    } else {
      show(toFailureNotice(outcome.failure));
    }
  });

  return (
    <ConfirmOrderSheet
      description={t(
        customBoxId
          ? 'orders.confirmYourOrderDescriptionCustomBox'
          : 'orders.confirmYourOrderDescription',
      )}
      isLoading={useAppSelector(newOrder.selectors.selectStage) !== 'idle' || isAddressChanging}
      onPress={confirm}
    />
  );
}

const styles = StyleSheet.create({
  sheet: { rowGap: 12 },
  title: { textAlign: 'center' },
  button: { alignSelf: 'stretch', marginVertical: 12 },
});
