import { PlaceholderItems } from '@/components/posts/PostsGrid/PlaceholderItems';
import { NUMBER_OF_POST_COLUMNS } from '@/config/constants';
import { ShimmerLoader } from '@/ui/ShimmerLoader/ShimmerLoader';

/** Stands where posts are still to come, or could not be fetched. */
export function PostsPlaceholder() {
  return (
    <ShimmerLoader isLoading>
      <PlaceholderItems rows={NUMBER_OF_POST_COLUMNS} />
    </ShimmerLoader>
  );
}
