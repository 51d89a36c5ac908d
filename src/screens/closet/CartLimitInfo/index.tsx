import { StyleSheet } from 'react-native';
import { BoxWarningIcon } from '@/components/payments/BoxWarningIcon';
import { useMountEffect } from '@/hooks/core/lifecycle';
import { useNavigationParam } from '@/hooks/core/navigation';
import { useGetState } from '@/hooks/core/store';
import { t } from '@/i18n/t';
import { ACTION_NAMES } from '@/platform/analytics/events';
import { track } from '@/platform/analytics/track';
import { auth } from '@/state/account/auth';
import { app } from '@/state/shell/app';
import { COLORS } from '@/theme/colors';
import { useTheme } from '@/theme/theme';
import { BottomSheetModal } from '@/ui/BottomSheetModal/BottomSheetModal';
import { Info, Title } from '@/ui/Text/Text';

/** The cart holds more items than one order may. */
export default function CartLimitInfo() {
  const getState = useGetState();
  const count = useNavigationParam('CartLimitInfo', 'count');
  const maxItems =
    useNavigationParam('CartLimitInfo', 'maxItems') ??
    app.selectors.selectMaxClosetCount(getState());
  useMountEffect(() => {
    track(ACTION_NAMES.CART_LIMIT_LOADED, {
      count,
      totalVotes: auth.selectors.selectTotalVotesCount(getState()),
      totalCredits: auth.selectors.selectUserTotalCredits(getState()),
    });
  });
  return (
    <BottomSheetModal withCloseButton>
      <BoxWarningIcon size={64} fill={useTheme(COLORS.primary, COLORS.white)} />
      <Title role="heading" style={styles.title}>
        {t('virtualCloset.limitTitle', { maxItems })}
      </Title>
      <Info style={styles.info}>{t('virtualCloset.limitInfo', { maxItems })}</Info>
    </BottomSheetModal>
  );
}

const styles = StyleSheet.create({
  title: { marginTop: 20, marginBottom: 12 },
  info: { marginBottom: 16 },
});
