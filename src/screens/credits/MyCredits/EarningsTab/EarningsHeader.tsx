import { View } from 'react-native';
import { useNavigation, useNavigationParam } from '@/hooks/core/navigation';
import { useAppSelector } from '@/hooks/core/store';
import { t } from '@/i18n/t';
import { auth } from '@/state/account/auth';
import { monthsBalance } from '@/state/credits/monthsBalance';
import { myBalance } from '@/state/credits/myBalance';
import { LATEST_ORDER, TOP_CONTENT_ORDER } from '@/state/credits/postsSeen';
import { COLORS } from '@/theme/colors';
import { createStyles } from '@/theme/theme';
import { Button } from '@/ui/Button/Button';
import { Icon } from '@/ui/Icon/Icon';
import { SegmentedControl } from '@/ui/SegmentedControl/SegmentedControl';
import { LoaderPlaceholder } from '@/ui/ShimmerLoader/LoaderPlaceholder';
import { ShimmerLoader } from '@/ui/ShimmerLoader/ShimmerLoader';
import { RegularText, SemiBoldText } from '@/ui/Text/Text';
import { InfoButton } from '../../InfoButton';
import { card, iconTile } from '../../looks';
import { MonthsCarousel } from './MonthsCarousel';
import { useIsAwaited } from './useIsAwaited';

function TransfersHistoryButton() {
  const styles = useStyles();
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
  const styles = useStyles();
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

const TILE = 38;

function ExplainedLabel({ title, text }: { title: string; text: string }) {
  const styles = useStyles();
  const { navigate } = useNavigation();
  return (
    <View style={styles.explained}>
      <RegularText style={styles.labelText}>{title}</RegularText>
      <InfoButton subject={title} onPress={() => navigate('InfoText', { title, text })} />
    </View>
  );
}

const AmountPlaceholder = ({ height }: { height: number }) => (
  <ShimmerLoader isLoading style={{ width: TILE }}>
    <LoaderPlaceholder height={height} borderRadius={4} marginBottom={0} />
  </ShimmerLoader>
);

function TotalEarningsCard() {
  const amount = useAppSelector(monthsBalance.selectors.selectFormattedAmount);
  const isLoading = useIsAwaited(monthsBalance.selectors.selectUnfetched);
  return (
    <View style={useStyles().total}>
      <ExplainedLabel
        title={t('myEarnings.totalEarnings')}
        text={t('myEarnings.totalEarningsInfo')}
      />
      {isLoading ? <AmountPlaceholder height={20} /> : <SemiBoldText>{amount}</SemiBoldText>}
    </View>
  );
}

function BalanceCard() {
  const styles = useStyles();
  const amount = useAppSelector(myBalance.selectors.selectFormattedAmount);
  const isLoading = useIsAwaited(myBalance.selectors.selectIsUnfetched);
  return (
    <View style={styles.balance}>
      <View style={styles.tile}>
        <Icon name="wallet" size={24} color={COLORS.primary} />
      </View>
      <ExplainedLabel title={t('myEarnings.myBalance')} text={t('myEarnings.myBalanceInfo')} />
      {isLoading ? (
        <AmountPlaceholder height={TILE} />
      ) : (
        <SemiBoldText fontSize={16} color={COLORS.primary}>
          {amount}
        </SemiBoldText>
      )}
    </View>
  );
}

const _postsList = 'postsList';

const OPTIONS = [
  { label: t('myEarnings.topContent'), value: TOP_CONTENT_ORDER },
  { label: t('myEarnings.latest'), value: LATEST_ORDER },
];

/** The order of the posts. It lasts as long as the tab's route. */
export const useSelectedPostsList = () =>
  useNavigationParam('MyCreditsEarnings', _postsList) ?? TOP_CONTENT_ORDER;

function EarningPostsSortSwitch() {
  const { setParams } = useNavigation();
  return (
    <SegmentedControl
      colorful
      accessibilityLabel={t('myEarnings.posts')}
      options={OPTIONS}
      value={useSelectedPostsList()}
      onChange={sort => setParams({ [_postsList]: sort })}
    />
  );
}

export function EarningsHeader() {
  const styles = useStyles();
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

const row = { flexDirection: 'row', alignItems: 'center' } as const;

const useStyles = createStyles({
  header: { paddingTop: 32, paddingBottom: 20 },
  body: { paddingHorizontal: 16 },
  buttons: { flexDirection: 'row', justifyContent: 'space-between', marginBottom: 24 },
  button: { width: 100, height: 30 },
  title: { marginVertical: 24, fontSize: 16 },
  total: { ...row, minHeight: 20, marginBottom: 16, paddingHorizontal: 13 },
  balance: { ...card, ...row, gap: 12, padding: 12 },
  tile: { ...iconTile, width: TILE, height: TILE },
  explained: { ...row, flex: 1, gap: 6 },
  labelText: { flexShrink: 1, fontSize: 12 },
});
