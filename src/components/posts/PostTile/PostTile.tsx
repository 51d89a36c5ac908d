import { memo } from 'react';
import { LiveTile } from '@/components/live/LiveTile/LiveTile';
import { useAppSelector, useSelectorFor } from '@/hooks/core/store';
import { useEvent } from '@/hooks/core/useEvent';
import { t } from '@/i18n/t';
import { productSize } from '@/state/closet/productSize';
import type { AppState } from '@/state/kit';
import { _live, _post } from '@/state/posts/constants';
import { post } from '@/state/posts/post';
import { user } from '@/state/social/user';
import { PostItemView, type TileLook } from './PostItemView';

export type PostTileProps = TileLook & {
  postId: string;
  /** `kind` is left out for a live show. */
  onPress: (id: string, kind?: typeof _post) => void;
  onLongPress?: () => void;
};

const { selectors } = post;

/** What a screen reader says of a tile: whose look it is, and of what. */
const selectTileLabel = (state: AppState, postId: string) => {
  const name = user.selectors.selectFullName(state, selectors.selectUser(state, postId));
  const productId = selectors.selectProduct(state, postId);
  const product = productSize.selectors.selectDescription(state, productId);
  const look = name ? t('post.lookBy', { name }) : t('post.look');
  return product ? `${look}, ${product}` : look;
};

/** The tile of a look. */
const PostItem = ({ postId, onPress, ...look }: PostTileProps) => {
  const isVideo = useSelectorFor(selectors.selectIsVideo, postId);
  const moving = useAppSelector(state => isVideo && selectors.selectGifPreview(state, postId));
  const image = useSelectorFor(selectors.selectImage, postId);
  const blurHash = useSelectorFor(selectors.selectBlurHash, postId);
  const isProcessing = useSelectorFor(selectors.selectIsProcessing, postId);
  const label = useSelectorFor(selectTileLabel, postId);
  const open = useEvent(() => onPress(postId, _post));
  return (
    <PostItemView
      {...look}
      postId={postId}
      label={label}
      // A video can come without its moving preview.
      preview={moving || image}
      blurHash={blurHash}
      isPreviewWhole={!!moving}
      isProcessing={isProcessing}
      onPress={open}
    />
  );
};

/** The small picture of a look or a live show in grids and rails. */
export const PostTile = memo((props: PostTileProps) => {
  const type = useSelectorFor(selectors.selectType, props.postId);
  return type === _live ? <LiveTile {...props} liveId={props.postId} /> : <PostItem {...props} />;
});
