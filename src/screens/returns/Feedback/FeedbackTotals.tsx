import { View } from 'react-native';
import { useOrderSelector } from '@/hooks/orders/useOrderSelector';
import { t } from '@/i18n/t';
import type { AppState } from '@/state/kit';
import { closetItem } from '@/state/orders/closetItem';
import { feedback } from '@/state/returns/feedback';
import { COLORS } from '@/theme/colors';
import { boxShadow } from '@/theme/fragments';
import { ACCESSIBILITY } from '@/theme/ids';
import { createStyles, setTheme } from '@/theme/theme';
import { RegularText, SemiBoldText } from '@/ui/Text/Text';
import { formatAmount } from '@/utils/money';

const { selectKeptProductIds, selectKeepingCount, selectReturningCount } = feedback.selectors;

const selectKeptTotal = (state: AppState, orderId: string) =>
  closetItem.selectors.selectTotalPriceByIds(state, selectKeptProductIds(state, orderId));

export function FeedbackTotals() {
  const styles = useStyles();
  const total = useOrderSelector(selectKeptTotal);
  const keeping = useOrderSelector(selectKeepingCount);
  const returning = useOrderSelector(selectReturningCount);
  return (
    <View accessible style={styles.card}>
      <View style={styles.row}>
        <SemiBoldText fontSize={16}>{t('feedback.total')}</SemiBoldText>
        <SemiBoldText fontSize={16} testID={ACCESSIBILITY.FeedbackTotal}>
          {formatAmount(total)}
        </SemiBoldText>
      </View>
      <RegularText
        fontSize={11}
        color={COLORS.grey6}
        testID={ACCESSIBILITY.FeedbackKeepingReturning}
      >
        {t('feedback.keepingReturning', { keeping, returning })}
      </RegularText>
    </View>
  );
}

const useStyles = createStyles({
  card: {
    ...boxShadow,
    gap: 4,
    marginHorizontal: 16,
    paddingHorizontal: 16,
    paddingVertical: 12,
    backgroundColor: setTheme(COLORS.light, COLORS.grey32),
  },
  row: { flexDirection: 'row', justifyContent: 'space-between' },
});
