import { useNavigationParam } from '@/hooks/core/navigation';
import { useAppSelector, useSelectorFor } from '@/hooks/core/store';
import { t } from '@/i18n/t';
import { productSizeless } from '@/state/catalogue/productSizeless';
import { productSize } from '@/state/closet/productSize';
import { post } from '@/state/posts/post';
import { user } from '@/state/social/user';
import { useShownFamily } from '../hooks/shown';
import { SocialProofLine } from './SocialProofLine';
import { getRequestersText } from './socialProofTexts';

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
  // Without a size the sentence would break off.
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
