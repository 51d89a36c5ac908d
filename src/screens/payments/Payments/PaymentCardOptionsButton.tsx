import { useNavigation } from '@/hooks/core/navigation';
import { useActions } from '@/hooks/core/store';
import { t } from '@/i18n/t';
import { showActionSheet } from '@/platform/actionSheet';
import { deleteCard, setPrimaryCard } from '@/state/payments/cards';
import { COLORS } from '@/theme/colors';
import { TEST_IDS } from '@/theme/ids';
import { Icon } from '@/ui/Icon/Icon';
import { IconButton } from '@/ui/IconButton/IconButton';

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

/** The default card can only be edited. */
export function PaymentCardOptionsButton({ cardId, isDefault }: Props) {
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
