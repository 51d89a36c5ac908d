import { hitSlop } from '@/config/constants';
import { useNavigation } from '@/hooks/core/navigation';
import { t } from '@/i18n/t';
import { COLORS } from '@/theme/colors';
import { ACCESSIBILITY } from '@/theme/ids';
import { useTheme } from '@/theme/theme';
import { Button } from '@/ui/Button/Button';
import { SemiBoldText } from '@/ui/Text/Text';

export function OrderHistoryButton() {
  const { navigate } = useNavigation();
  const backgroundColor = useTheme(COLORS.grey2, COLORS.grey27);
  return (
    <Button
      size="small"
      type="navButton"
      hitSlop={hitSlop}
      testID={ACCESSIBILITY.OrderHistory}
      onPress={() => navigate('EndedOrders')}
      style={{ backgroundColor }}
    >
      <SemiBoldText fontSize={10}>{t('orders.orderHistory')}</SemiBoldText>
    </Button>
  );
}
