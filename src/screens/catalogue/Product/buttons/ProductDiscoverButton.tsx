import { DiscoverIcon } from '@/components/catalogue/DiscoverButton/DiscoverIcon';
import { type DiscoverTap, useTrackDiscoverTapped } from '@/hooks/catalogue/trackingContext';
import { useNavigation, useNavigationParam, useRabbitHoleKey } from '@/hooks/core/navigation';
import { useDebounceCallback } from '@/hooks/core/timing';
import { t } from '@/i18n/t';
import { TRACKING_CONTEXT } from '@/platform/analytics/eventValues';
import { COLORS } from '@/theme/colors';
import { TEST_IDS } from '@/theme/ids';
import { createStyles, setTheme, useTheme } from '@/theme/theme';
import { Button } from '@/ui/Button/Button';
import { useProductId } from '../hooks/shown';

const RightIcon = () => <DiscoverIcon width={13} />;

export function ProductDiscoverButton(tap: DiscoverTap) {
  const styles = useStyles();
  const { navigate } = useNavigation();
  const key = useRabbitHoleKey();
  const productId = useProductId();
  const postId = useNavigationParam('Product', 'postId');
  const trackTapped = useTrackDiscoverTapped({
    productId,
    postId,
    context: TRACKING_CONTEXT.ITEM_LOADED,
  });
  const open = useDebounceCallback(() => {
    trackTapped(tap);
    navigate({ routeName: 'Discover', params: { productId }, key });
  });
  return (
    <Button
      testID={TEST_IDS.discoverButton}
      size="large"
      type={useTheme('white', 'dimmedDark')}
      fontSize={10}
      RightIcon={RightIcon}
      onPress={open}
      style={styles.button}
      contentContainerStyle={styles.content}
    >
      {t('product.discover')}
    </Button>
  );
}

const useStyles = createStyles({
  button: {
    flex: 1,
    borderColor: setTheme(COLORS.grey3, COLORS.grey11),
    backgroundColor: setTheme(COLORS.light, COLORS.grey22),
  },
  content: { paddingLeft: 8, paddingRight: 8 },
});
