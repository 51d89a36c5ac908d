import { View } from 'react-native';
import { getCardIcon } from '@/components/payments/cardIcons';
import { useLayout } from '@/hooks/core/layout';
import { useAppSelector } from '@/hooks/core/store';
import { useOpenPayoutTarget } from '@/hooks/credits/payoutTarget';
import { t } from '@/i18n/t';
import { payoutTargetDetails } from '@/state/credits/payoutTargetDetails';
import { COLORS } from '@/theme/colors';
import { createStyles, setTheme } from '@/theme/theme';
import { Button } from '@/ui/Button/Button';
import { EditLink } from '@/ui/EditLink/EditLink';
import { RegularText } from '@/ui/Text/Text';
import { caption } from '../looks';
import { useAmountContext } from './AmountProvider';

export type TransferProps = {
  isBankTransfer: boolean;
  isSending: boolean;
  onSend: (amount: number) => void;
};

/**
 * A browser would take the focus from the field before the click. An invalid text would then give
 * way to the earlier amount, and the click would pay that.
 */
const KEEPS_FOCUS = { onMouseDown: (event: Event) => event.preventDefault() };

function TransferMoneyButton({ isSending, onSend }: Omit<TransferProps, 'isBankTransfer'>) {
  const styles = useStyles();
  const { shownAmount, setAmount } = useAmountContext();
  const transfer = () => {
    if (shownAmount && !isSending) {
      setAmount(shownAmount);
      onSend(shownAmount);
    }
  };
  return (
    <Button
      uppercase
      fontSize={10}
      disabled={!shownAmount}
      isLoading={isSending}
      onPress={transfer}
      style={!shownAmount && styles.inert}
    >
      {t('payout.transferMoney')}
    </Button>
  );
}

const EditPayoutTargetLink = () => <EditLink onPress={useOpenPayoutTarget()} />;

function PayoutTargetCard() {
  const styles = useStyles();
  const { selectors } = payoutTargetDetails;
  const isCard = useAppSelector(selectors.selectTypeCard);
  const name = useAppSelector(isCard ? selectors.selectCardBrand : selectors.selectBankName);
  const last4 = useAppSelector(selectors.selectLast4);
  const CardIcon = getCardIcon(name);
  return (
    <View style={styles.target}>
      {isCard && <CardIcon size={32} />}
      <View>
        <RegularText style={styles.account}>{name}</RegularText>
        <RegularText style={styles.account}>{last4 && `**** ${last4}`}</RegularText>
      </View>
    </View>
  );
}

export function PayoutTransferFooter({ isBankTransfer, ...button }: TransferProps) {
  const styles = useStyles();
  const paddingBottom = useLayout().bottomInset + 24;
  return (
    <View
      {...KEEPS_FOCUS}
      style={[styles.footer, isBankTransfer && styles.tinted, { paddingBottom }]}
    >
      {isBankTransfer && (
        <>
          <View style={styles.head}>
            <RegularText style={styles.caption}>{t('payout.transferMoneyTo')}</RegularText>
            <EditPayoutTargetLink />
          </View>
          <PayoutTargetCard />
        </>
      )}
      <TransferMoneyButton {...button} />
    </View>
  );
}

const useStyles = createStyles({
  footer: { paddingTop: 24, paddingHorizontal: 16 },
  // A disabled button would swallow the mouse's press before the footer can keep the focus.
  inert: { pointerEvents: 'none' },
  tinted: { backgroundColor: setTheme(COLORS.grey2, COLORS.containerBackground) },
  head: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  caption,
  target: { flexDirection: 'row', alignItems: 'center', gap: 10, marginTop: 8, marginBottom: 20 },
  account: { fontSize: 10, lineHeight: 16, color: setTheme(COLORS.grey8, COLORS.darkShadow) },
});
