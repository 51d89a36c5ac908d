import { View } from 'react-native';
import { useNavigation } from '@/hooks/core/navigation';
import { useAppSelector } from '@/hooks/core/store';
import { t } from '@/i18n/t';
import { monthsBalance } from '@/state/credits/monthsBalance';
import { myBalance } from '@/state/credits/myBalance';
import { COLORS } from '@/theme/colors';
import { createStyles } from '@/theme/theme';
import { Icon } from '@/ui/Icon/Icon';
import { LoaderPlaceholder } from '@/ui/ShimmerLoader/LoaderPlaceholder';
import { ShimmerLoader } from '@/ui/ShimmerLoader/ShimmerLoader';
import { RegularText, SemiBoldText } from '@/ui/Text/Text';
import { InfoButton } from '../../InfoButton';
import { card, iconTile } from '../../looks';
import { useIsAwaited } from './useIsAwaited';

const TILE = 38;

function ExplainedLabel({ title, text }: { title: string; text: string }) {
  const styles = useStyles();
  const { navigate } = useNavigation();
  return (
    <View style={styles.label}>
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

export function TotalEarningsCard() {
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

export function BalanceCard() {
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

const row = { flexDirection: 'row', alignItems: 'center' } as const;

const useStyles = createStyles({
  total: { ...row, minHeight: 20, marginBottom: 16, paddingHorizontal: 13 },
  balance: { ...card, ...row, gap: 12, padding: 12 },
  tile: { ...iconTile, width: TILE, height: TILE },
  label: { ...row, flex: 1, gap: 6 },
  labelText: { flexShrink: 1, fontSize: 12 },
});
