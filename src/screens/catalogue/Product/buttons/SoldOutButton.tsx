import { getLiveRouteKey } from '@/hooks/closet/useOpenQuantityError';
import { useNavigation, useNavigationParam } from '@/hooks/core/navigation';
import { t } from '@/i18n/t';
import { COLORS } from '@/theme/colors';
import { TEST_IDS } from '@/theme/ids';
import { createStyles, setTheme, useTheme } from '@/theme/theme';
import { Button } from '@/ui/Button/Button';
import { useSizelessSku } from '../hooks/shown';

export function SoldOutButton() {
  const { navigate } = useNavigation();
  const sizelessSku = useSizelessSku();
  const liveId = useNavigationParam('Product', 'liveId');
  const openWaitList = () => {
    if (sizelessSku) {
      const routeName = 'WaitList';
      navigate({ routeName, params: { sizelessSku }, key: getLiveRouteKey(liveId, routeName) });
    }
  };
  return (
    <Button
      testID={TEST_IDS.productModalGetButton}
      size="large"
      type={useTheme('white', 'dimmedDark')}
      fontSize={12}
      onPress={openWaitList}
      style={useStyles().button}
    >
      {t('product.soldOut')}
    </Button>
  );
}

const useStyles = createStyles({
  button: {
    flex: 1,
    borderColor: setTheme(COLORS.grey4, COLORS.white),
    backgroundColor: setTheme(COLORS.grey2, COLORS.grey22),
  },
});
