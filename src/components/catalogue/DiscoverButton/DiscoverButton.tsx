import { Pressable, StyleSheet } from 'react-native';
import { getHitSlop } from '@/config/constants';
import { useTrackDiscoverTapped } from '@/hooks/catalogue/trackingContext';
import { useNavigation, useRabbitHoleKey } from '@/hooks/core/navigation';
import { useSelectorFor } from '@/hooks/core/store';
import { t } from '@/i18n/t';
import { TRACKING_CONTEXT } from '@/platform/analytics/eventValues';
import { post } from '@/state/posts/post';
import { COLORS } from '@/theme/colors';
import { TEST_IDS } from '@/theme/ids';
import { TouchArea } from '@/ui/TouchArea/TouchArea';
import { DiscoverIcon } from './DiscoverIcon';

const SIZE = 16;
const HIT_SLOP = getHitSlop(8);

const DiscoverButtonView = ({ onPress }: { onPress: () => void }) => (
  <Pressable
    role="button"
    accessibilityLabel={t('discover.discover')}
    testID={TEST_IDS.discoverButton}
    hitSlop={HIT_SLOP}
    onPress={onPress}
    style={styles.disc}
  >
    <DiscoverIcon width={(2 * SIZE) / 3} />
    <TouchArea slop={HIT_SLOP} />
  </Pressable>
);

type Props = {
  productId?: string;
  /** The post whose product is meant when no `productId` is given. */
  postId?: string;
  context?: string;
};

/** Leads from a product to what is like it. */
export function DiscoverButton({
  productId: given,
  postId,
  context = TRACKING_CONTEXT.PRODUCT_PIC,
}: Props) {
  const { navigate } = useNavigation();
  const key = useRabbitHoleKey();
  const tagged = useSelectorFor(post.selectors.selectProduct, postId);
  const productId = given ?? tagged;
  const trackTapped = useTrackDiscoverTapped({ productId, context });
  return (
    <DiscoverButtonView
      onPress={() => {
        trackTapped();
        navigate({ routeName: 'Discover', params: { productId }, key });
      }}
    />
  );
}

const styles = StyleSheet.create({
  disc: {
    width: SIZE,
    height: SIZE,
    marginTop: 24,
    borderRadius: SIZE / 2,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: COLORS.white,
  },
});
