import { View } from 'react-native';
import { useAppSelector } from '@/hooks/core/store';
import { useOpenCreditsTerms } from '@/hooks/credits/useOpenCreditsTerms';
import { t } from '@/i18n/t';
import { TRACKING_CONTEXT } from '@/platform/analytics/eventValues';
import { auth } from '@/state/account/auth';
import { createStyles } from '@/theme/theme';
import { Info, SemiBoldText } from '@/ui/Text/Text';
import { formatAmount } from '@/utils/money';
import { InfoButton } from '../../InfoButton';

export function TotalCreditsHeader() {
  const styles = useStyles();
  const total = useAppSelector(auth.selectors.selectTotalCredits);
  const openTerms = useOpenCreditsTerms(TRACKING_CONTEXT.INFO_ICON);
  return (
    <View style={styles.header}>
      <SemiBoldText style={styles.label}>{t('myCredits.topLabel')}</SemiBoldText>
      <View style={styles.total}>
        <SemiBoldText fontSize={48}>{formatAmount(total) || formatAmount(0)}</SemiBoldText>
        <InfoButton subject={t('myCredits.rewards')} onPress={openTerms} />
      </View>
      <Info>{t('myCredits.bottomLabel')}</Info>
    </View>
  );
}

const useStyles = createStyles({
  header: { alignItems: 'center', gap: 4, marginTop: 12, marginBottom: 20 },
  label: { lineHeight: 20, textAlign: 'center' },
  // The figure stays in the middle: the icon and its gap are matched on the left.
  total: { flexDirection: 'row', alignItems: 'center', gap: 8, paddingLeft: 24 },
});
