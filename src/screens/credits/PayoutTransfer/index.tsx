import { View } from 'react-native';
import { useNavigationParam } from '@/hooks/core/navigation';
import { useRefreshPayoutTarget } from '@/hooks/credits/payoutTarget';
import { t } from '@/i18n/t';
import { createStyles } from '@/theme/theme';
import { BackButton } from '@/ui/BackButton/BackButton';
import { ScreenHeader } from '@/ui/ScreenHeader/ScreenHeader';
import { page } from '../looks';
import { AmountProvider } from './AmountProvider';
import { PayoutSuccess } from './PayoutSuccess';
import { PayoutTransferForm } from './PayoutTransferForm';
import { usePayout } from './usePayout';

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

const useStyles = createStyles({ page });
