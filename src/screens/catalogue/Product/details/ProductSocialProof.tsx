import { StyleSheet, View } from 'react-native';
import { UserAvatar } from '@/components/social/Avatar/UserAvatar';
import { useNavigationParam } from '@/hooks/core/navigation';
import { useAppSelector, useSelectorFor } from '@/hooks/core/store';
import { t } from '@/i18n/t';
import { productSizeless } from '@/state/catalogue/productSizeless';
import { productSize } from '@/state/closet/productSize';
import { post } from '@/state/posts/post';
import { user } from '@/state/social/user';
import { COLORS } from '@/theme/colors';
import { ACCESSIBILITY } from '@/theme/ids';
import { LoaderPlaceholder } from '@/ui/ShimmerLoader/LoaderPlaceholder';
import { ShimmerLoader } from '@/ui/ShimmerLoader/ShimmerLoader';
import { RegularText } from '@/ui/Text/Text';
import { useShownFamily } from '../hooks/shown';
import { getRequestersText } from './socialProofTexts';

const TEXT_LINE_HEIGHT = 16;
const NUMBER_OF_LINES = 2;
const AVATAR_SIZE = 20;
/** How far each avatar lies over the one before. */
const AVATAR_SHIFT = 10;
const TEXT_OFFSET = 8;

const SocialProofPlaceholder = () => (
  <ShimmerLoader isLoading style={styles.line}>
    <LoaderPlaceholder
      width={AVATAR_SIZE + 2 * AVATAR_SHIFT}
      height={AVATAR_SIZE}
      borderRadius={AVATAR_SIZE / 2}
      marginBottom={0}
    />
    <View style={styles.bars}>
      <LoaderPlaceholder height={10} borderRadius={5} marginBottom={0} />
      <LoaderPlaceholder height={10} borderRadius={5} marginBottom={0} />
    </View>
  </ShimmerLoader>
);

type Props = { value: string | undefined; userIds: readonly string[]; isLoading: boolean };

/** Avatars beside a sentence about them. The line keeps its height without both. */
function SocialProofLine({ value, userIds, isLoading }: Props) {
  return isLoading ? (
    <SocialProofPlaceholder />
  ) : (
    <View style={styles.line}>
      {userIds.length > 0 && (
        <View style={styles.avatars}>
          {userIds.map((userId, index) => (
            <UserAvatar
              key={userId}
              userId={userId}
              size={AVATAR_SIZE}
              style={index > 0 && styles.overlapping}
            />
          ))}
        </View>
      )}
      <RegularText
        numberOfLines={NUMBER_OF_LINES}
        testID={ACCESSIBILITY.ProductRequestedAmount}
        style={styles.text}
      >
        {value}
      </RegularText>
    </View>
  );
}

const { selectors } = productSizeless;

const ProductRequestedBy = () => {
  const names = useShownFamily(selectors.selectBoughtUsersNames);
  const count = useShownFamily(selectors.selectBoughtNumber);
  return (
    <SocialProofLine
      value={getRequestersText(names, count)}
      userIds={useShownFamily(selectors.selectBoughtUsersSamples)}
      isLoading={!useShownFamily(selectors.selectIsProductFetched)}
    />
  );
};

const ProductPosterWearing = ({ postId }: { postId: string }) => {
  const userId = useSelectorFor(post.selectors.selectUser, postId);
  const name = useSelectorFor(user.selectors.selectShortName, userId);
  const size = useAppSelector(state =>
    productSize.selectors.selectSize(state, post.selectors.selectProduct(state, postId)),
  );
  // The sentence about the poster ends with their size.
  return name && !size ? (
    <ProductRequestedBy />
  ) : (
    <SocialProofLine
      value={t('product.isWearing', { user: name ?? '', size: size ?? '' })}
      userIds={userId ? [userId] : []}
      isLoading={!name}
    />
  );
};

/** Who reviews the product in the post that led here, or else who has requested it. */
export function ProductSocialProof() {
  const postId = useNavigationParam('Product', 'postId');
  return postId ? <ProductPosterWearing postId={postId} /> : <ProductRequestedBy />;
}

const styles = StyleSheet.create({
  line: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: TEXT_OFFSET,
    minHeight: TEXT_LINE_HEIGHT * NUMBER_OF_LINES,
    marginVertical: 8,
  },
  avatars: { flexDirection: 'row' },
  overlapping: { marginLeft: -AVATAR_SHIFT },
  text: {
    flexShrink: 1,
    marginRight: 4,
    fontSize: 12,
    lineHeight: TEXT_LINE_HEIGHT,
    color: COLORS.grey6,
  },
  bars: { flex: 1, alignSelf: 'stretch', justifyContent: 'space-between' },
});
