import { useNavigationParam } from '@/hooks/core/navigation';
import { BrandFollowSheet } from './BrandFollowSheet';
import { UserFollowSheet } from './UserFollowSheet';

/** What a long press on a tile offers for its author, or for its brand. */
export default function Follow() {
  const userId = useNavigationParam('Follow', 'userId');
  const brandId = useNavigationParam('Follow', 'brandId');
  const productId = useNavigationParam('Follow', 'productId');
  const context = useNavigationParam('Follow', 'context');
  if (userId) {
    return <UserFollowSheet userId={userId} context={context} />;
  }
  return brandId ? (
    <BrandFollowSheet brandId={brandId} productId={productId} context={context} />
  ) : null;
}
