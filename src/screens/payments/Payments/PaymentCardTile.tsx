import { StyleSheet, View } from 'react-native';
import type { PaymentCard } from '@/api/records/payments';
import { getCardIcon } from '@/components/payments/cardIcons';
import { useNavigation, useNavigationParam } from '@/hooks/core/navigation';
import { useActions, useAppSelector, useSelectorFor } from '@/hooks/core/store';
import { t } from '@/i18n/t';
import { showActionSheet } from '@/platform/actionSheet';
import { order } from '@/state/orders/order';
import { cards, deleteCard, setPrimaryCard } from '@/state/payments/cards';
import { SELECT_MODE_NAVIGATION_PARAM } from '@/state/payments/constants';
import { COLORS } from '@/theme/colors';
import { activeShadow, neutralShadow } from '@/theme/fragments';
import { TEST_IDS } from '@/theme/ids';
import { useTheme } from '@/theme/theme';
import { GradientOverlay } from '@/ui/GradientOverlay/GradientOverlay';
import { Icon } from '@/ui/Icon/Icon';
import { IconButton } from '@/ui/IconButton/IconButton';
import { SemiBoldText } from '@/ui/Text/Text';
import {
  DefaultCardBadge,
  FailedTryAgainButton,
  MakeDefaultButton,
  UseThisCardButton,
} from './cardButtons';

const sheetOptionsDefault = {
  options: [t('payments.edit'), t('actionSheet.cancel')],
  cancelButtonIndex: 1,
};

const sheetOptionsNonDefault = {
  options: [
    t('payments.edit'),
    t('payments.selectAsMainCard'),
    t('payments.deleteCard'),
    t('actionSheet.cancel'),
  ],
  cancelButtonIndex: 3,
  destructiveButtonIndex: 2,
};

type Props = { cardId: string; isDefault: boolean };

/** Opens what can be done with a card. The default card can only be edited. */
function PaymentCardOptionsButton({ cardId, isDefault }: Props) {
  const { navigate } = useNavigation();
  const [makeDefault, remove] = useActions([
    setPrimaryCard.creators.fetch,
    deleteCard.creators.fetch,
  ]);
  const actions = [
    () => navigate('EditCardDetails', { cardId }),
    () => makeDefault({ data: { source: cardId } }),
    () => remove({ data: cardId, showErrorNotification: true }),
  ];
  const open = () => {
    const sheet = isDefault ? sheetOptionsDefault : sheetOptionsNonDefault;
    showActionSheet(sheet, index => index !== sheet.cancelButtonIndex && actions[index]?.());
  };
  return (
    <IconButton
      Icon={Dots}
      accessibilityLabel={t('payments.cardOptions')}
      testID={TEST_IDS.cardMoreButton}
      onPress={open}
    />
  );
}

const Dots = () => <Icon name="dots" size={24} color={COLORS.white} />;

const CARD_HEIGHT = 200;
const RADIUS = 14;

export function PaymentCardTile({ item }: { item: PaymentCard }) {
  const { _id: cardId, brand, last4, cardHolder, isDefault = false } = item;
  const selectMode = useNavigationParam('Payments', SELECT_MODE_NAVIGATION_PARAM);
  const showFailed = useNavigationParam('Payments', 'showFailed');
  const orderId = useNavigationParam('Payments', 'orderId') ?? '';
  const paysOrder = useAppSelector(
    state => order.selectors.selectCardId(state, orderId) === cardId,
  );
  const gradient = useSelectorFor(cards.selectors.selectCardGradientProps, cardId);
  const selected = !!selectMode && paysOrder;

  const renderButton = () => {
    const ids = { cardId, orderId };
    if (orderId && showFailed) {
      return paysOrder ? <FailedTryAgainButton {...ids} /> : <UseThisCardButton {...ids} />;
    }
    if (selectMode) {
      return <UseThisCardButton {...ids} doNotCharge selected={selected} />;
    }
    return isDefault ? <DefaultCardBadge /> : <MakeDefaultButton cardId={cardId} />;
  };
  const Icon = getCardIcon(brand);
  const neutral = useTheme(neutralShadow, { ...neutralShadow, borderColor: COLORS.grey22 });
  return (
    <View
      role="group"
      accessibilityLabel={t('payments.cardEndingIn', { brand, last4 })}
      testID={TEST_IDS.paymentListItem}
      style={[styles.frame, selected ? activeShadow : neutral]}
    >
      <GradientOverlay
        {...gradient}
        borderRadius={RADIUS}
        pointerEvents="auto"
        style={styles.face}
        contentStyle={styles.content}
      >
        <View style={styles.row}>
          <View style={styles.badge}>
            <Icon size={36} />
          </View>
          <PaymentCardOptionsButton cardId={cardId} isDefault={isDefault} />
        </View>
        <View style={styles.bottom}>
          {cardHolder ? (
            <SemiBoldText color={COLORS.white} numberOfLines={1}>
              {cardHolder}
            </SemiBoldText>
          ) : null}
          <View style={styles.row}>
            <SemiBoldText color={COLORS.white} fontSize={16}>
              {t('payments.last4', { last4 })}
            </SemiBoldText>
            {renderButton()}
          </View>
        </View>
      </GradientOverlay>
    </View>
  );
}

const styles = StyleSheet.create({
  frame: { marginHorizontal: 16, marginTop: 12, padding: 3, borderRadius: RADIUS + 4 },
  face: { height: CARD_HEIGHT },
  content: { height: CARD_HEIGHT, padding: 20, justifyContent: 'space-between' },
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  // The brands' marks are drawn for a light ground.
  badge: { paddingHorizontal: 6, borderRadius: 6, backgroundColor: COLORS.white },
  bottom: { rowGap: 10 },
});
