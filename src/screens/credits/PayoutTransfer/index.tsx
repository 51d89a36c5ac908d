import { ScrollView, View } from 'react-native';
import { useNavigationParam } from '@/hooks/core/navigation';
import { useAction, useAppSelector } from '@/hooks/core/store';
import { useLoad } from '@/hooks/core/useTryAgain';
import { useRefreshPayoutTarget } from '@/hooks/credits/payoutTarget';
import { t } from '@/i18n/t';
import { myBalance } from '@/state/credits/myBalance';
import { COLORS } from '@/theme/colors';
import { createStyles } from '@/theme/theme';
import { BackButton } from '@/ui/BackButton/BackButton';
import { Icon } from '@/ui/Icon/Icon';
import { ScreenHeader } from '@/ui/ScreenHeader/ScreenHeader';
import { RegularText, SemiBoldText } from '@/ui/Text/Text';
import { caption, card, page } from '../looks';
import { AmountInput, AmountUnderline } from './AmountInput';
import { AmountProvider } from './AmountProvider';
import { PayoutSuccess } from './PayoutSuccess';
import { PayoutTransferFooter, type TransferProps } from './PayoutTransferFooter';
import { SelectValue } from './SelectValue';
import { usePayout } from './usePayout';

function AvailableToPayoutCard() {
  const styles = useStyles();
  const balance = useAppSelector(myBalance.selectors.selectFormattedAmount);
  const fetchBalance = useAction(myBalance.creators.fetch);
  const isUnfetched = useAppSelector(myBalance.selectors.selectIsUnfetched);
  useLoad(() => fetchBalance(), [], useAppSelector(myBalance.selectors.selectHasFailedToLoad));
  return (
    <View style={styles.card}>
      <Icon name="menuCard" size={24} color={COLORS.primary} />
      <RegularText style={styles.label}>{t('payout.availableToPayout')}</RegularText>
      <SemiBoldText fontSize={16} color={COLORS.primary}>
        {!isUnfetched && balance}
      </SemiBoldText>
    </View>
  );
}

function PayoutTransferForm(props: TransferProps) {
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

/** A creator takes some or all of the balance, as credits or to the bank. */
export default function PayoutTransfer() {
  const isBankTransfer = !!useNavigationParam('PayoutTransfer', 'isBankTransfer');
  const { isPaid, isSending, send } = usePayout(isBankTransfer);
  useRefreshPayoutTarget();
  return (
    <View style={useStyles().page}>
      <ScreenHeader
        title={t(isBankTransfer ? 'payout.bankTransfer' : 'payout.mivoCashCredits')}
        headerLeft={BackButton}
      >
        {isPaid ? (
          <PayoutSuccess isBankTransfer={isBankTransfer} />
        ) : (
          <AmountProvider>
            <PayoutTransferForm
              isBankTransfer={isBankTransfer}
              isSending={isSending}
              onSend={send}
            />
          </AmountProvider>
        )}
      </ScreenHeader>
    </View>
  );
}

const useStyles = createStyles({
  page,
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
