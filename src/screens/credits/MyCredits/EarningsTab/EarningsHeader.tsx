import { StyleSheet, View } from 'react-native';
import { useNavigation } from '@/hooks/core/navigation';
import { useAppSelector } from '@/hooks/core/store';
import { t } from '@/i18n/t';
import { auth } from '@/state/account/auth';
import { myBalance } from '@/state/credits/myBalance';
import { Button } from '@/ui/Button/Button';
import { SemiBoldText } from '@/ui/Text/Text';
import { BalanceCard, TotalEarningsCard } from './amountCards';
import { EarningPostsSortSwitch } from './EarningPostsSortSwitch';
import { MonthsCarousel } from './MonthsCarousel';

function TransfersHistoryButton() {
  const { navigate } = useNavigation();
  const isCreator = useAppSelector(auth.selectors.selectIsCreator);
  return (
    <Button
      outline
      uppercase
      size="small"
      fullyDisabled={!isCreator}
      onPress={() => navigate('TransfersHistory')}
      style={styles.button}
    >
      {t('transfersHistory.history')}
    </Button>
  );
}

function PayoutButton() {
  const { navigate } = useNavigation();
  const isCreator = useAppSelector(auth.selectors.selectIsCreator);
  const canPayout = useAppSelector(myBalance.selectors.selectCanPayout);
  return (
    <Button
      uppercase
      size="small"
      fullyDisabled={!isCreator || !canPayout}
      onPress={() => navigate('PayoutModal')}
      style={styles.button}
    >
      {t('payout.payout')}
    </Button>
  );
}

export function EarningsHeader() {
  return (
    <View style={styles.header}>
      <MonthsCarousel />
      <View style={styles.body}>
        <View style={styles.buttons}>
          <TransfersHistoryButton />
          <PayoutButton />
        </View>
        <TotalEarningsCard />
        <BalanceCard />
        <SemiBoldText role="heading" style={styles.title}>
          {t('myEarnings.posts')}
        </SemiBoldText>
        <EarningPostsSortSwitch />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  header: { paddingTop: 32, paddingBottom: 20 },
  body: { paddingHorizontal: 16 },
  buttons: { flexDirection: 'row', justifyContent: 'space-between', marginBottom: 24 },
  button: { width: 100, height: 30 },
  title: { marginVertical: 24, fontSize: 16 },
});
