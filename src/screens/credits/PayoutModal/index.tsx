import { StyleSheet } from 'react-native';
import { useNavigation } from '@/hooks/core/navigation';
import { useAction, useAppSelector } from '@/hooks/core/store';
import { useOpenPayoutTarget, useRefreshPayoutTarget } from '@/hooks/credits/payoutTarget';
import { useNotification } from '@/hooks/shell/notices';
import { t } from '@/i18n/t';
import { payoutTargetDetails } from '@/state/credits/payoutTargetDetails';
import { StyledModal } from '@/ui/StyledModal/StyledModal';
import { SemiBoldText } from '@/ui/Text/Text';
import { PayoutOptionCard } from './PayoutOptionCard';

function CreditsPayoutOption() {
  const { navigate } = useNavigation();
  return (
    <PayoutOptionCard
      icon="mivoCredits"
      title={t('payout.mivoCashCredits')}
      text={t('payout.exchangeEarning')}
      onPress={() => navigate('PayoutTransfer', { isBankTransfer: false })}
    />
  );
}

function BankTransferPayoutOption() {
  const { navigate } = useNavigation();
  const { show } = useNotification();
  const { selectors, creators } = payoutTargetDetails;
  const isReady = useAppSelector(selectors.selectReadyForPayouts);
  const link = useAppSelector(selectors.selectLink);
  const isLoading = useAppSelector(selectors.selectLoading);
  const fetchTarget = useAction(creators.fetch);
  const openTarget = useOpenPayoutTarget();
  useRefreshPayoutTarget();

  const choose = () => {
    if (isReady) {
      navigate('PayoutTransfer', { isBankTransfer: true });
    } else if (link) {
      openTarget();
    } else {
      show({ title: t('defaultError') });
      fetchTarget();
    }
  };
  return (
    <PayoutOptionCard
      icon="wallet"
      title={t('payout.bankTransfer')}
      text={t('payout.sendMoneyToBank')}
      isLoading={!!isLoading}
      onPress={choose}
    />
  );
}

/** A creator chooses where the balance is to go. */
export default function PayoutModal() {
  return (
    <StyledModal headerHeight={8}>
      <SemiBoldText role="heading" style={styles.title}>
        {t('payout.payout')}
      </SemiBoldText>
      <CreditsPayoutOption />
      <BankTransferPayoutOption />
    </StyledModal>
  );
}

const styles = StyleSheet.create({
  title: { marginBottom: 30, fontSize: 17, lineHeight: 24, textAlign: 'center' },
});
