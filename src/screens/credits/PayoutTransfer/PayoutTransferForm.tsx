import { ScrollView, View } from 'react-native';
import { useMountEffect } from '@/hooks/core/lifecycle';
import { useAction, useAppSelector } from '@/hooks/core/store';
import { t } from '@/i18n/t';
import { myBalance } from '@/state/credits/myBalance';
import { COLORS } from '@/theme/colors';
import { createStyles } from '@/theme/theme';
import { Icon } from '@/ui/Icon/Icon';
import { RegularText, SemiBoldText } from '@/ui/Text/Text';
import { caption, card } from '../looks';
import { AmountInput, AmountUnderline } from './AmountInput';
import { PayoutTransferFooter, type TransferProps } from './PayoutTransferFooter';
import { SelectValue } from './SelectValue';

function AvailableToPayoutCard() {
  const styles = useStyles();
  const balance = useAppSelector(myBalance.selectors.selectFormattedAmount);
  const fetchBalance = useAction(myBalance.creators.fetch);
  useMountEffect(() => fetchBalance());
  return (
    <View style={styles.card}>
      <Icon name="menuCard" size={24} color={COLORS.primary} />
      <RegularText style={styles.label}>{t('payout.availableToPayout')}</RegularText>
      <SemiBoldText fontSize={16} color={COLORS.primary}>
        {balance}
      </SemiBoldText>
    </View>
  );
}

export function PayoutTransferForm(props: TransferProps) {
  const styles = useStyles();
  return (
    <>
      <AvailableToPayoutCard />
      <ScrollView contentContainerStyle={styles.content}>
        <RegularText style={styles.caption}>{t('payout.selectAmount')}</RegularText>
        <AmountInput />
        <AmountUnderline />
        <SelectValue />
      </ScrollView>
      <PayoutTransferFooter {...props} />
    </>
  );
}

const useStyles = createStyles({
  card: {
    ...card,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    marginTop: 16,
    marginHorizontal: 16,
    padding: 16,
  },
  label: { flex: 1, fontSize: 12 },
  content: { alignItems: 'center', paddingTop: 48 },
  caption,
});
