import { memo, useMemo } from 'react';
import { StyleSheet, View } from 'react-native';
import { type CartSource, ITEM_SOURCE, SourceContextProvider } from '@/hooks/catalogue/cartSource';
import { afterFirstLook, useEndFirstLook } from '@/hooks/core/firstLook';
import { useLayout } from '@/hooks/core/layout';
import { useSelectorFor } from '@/hooks/core/store';
import { post } from '@/state/posts/post';
import { COLORS } from '@/theme/colors';
import { ACCESSIBILITY } from '@/theme/ids';
import { PostImageLayer } from './PostImageLayer';
import type { PostOverlayProps } from './PostOverlay';
import { PostVideoLayer } from './PostVideoLayer';

const PostOverlay = afterFirstLook<PostOverlayProps>(() => import('./PostOverlay'));

type ViewProps = PostOverlayProps & { width: number; height: number; source: CartSource };

const PostCardView = memo(
  ({
    postId,
    width,
    height,
    inUserProfile,
    inReview,
    productId,
    goBackOnAvatar,
    isVideo,
    source,
  }: ViewProps) => (
    <SourceContextProvider value={source}>
      <View testID={ACCESSIBILITY.PostContainer} style={[styles.page, { width, height }]}>
        {isVideo ? (
          <PostVideoLayer postId={postId} inReview={inReview} />
        ) : (
          <PostImageLayer postId={postId} />
        )}
        <PostOverlay
          postId={postId}
          inUserProfile={inUserProfile}
          inReview={inReview}
          productId={productId}
          goBackOnAvatar={goBackOnAvatar}
          isVideo={isVideo}
        />
      </View>
    </SourceContextProvider>
  ),
);

type Props = {
  postId: string;
  /** The page is on a preview screen. */
  inUserProfile?: boolean;
  /** The page is one of a review's series. */
  inReview?: boolean;
  /** The route from which the preview was opened. */
  sourceRouteName?: string;
};

/** The full-screen page of one look. */
export const PostCard = memo(
  ({ postId, inUserProfile = false, inReview = false, sourceRouteName }: Props) => {
    useEndFirstLook();
    const { screenWidth, screenHeight } = useLayout();
    const isVideo = useSelectorFor(post.selectors.selectIsVideo, postId);
    const productId = useSelectorFor(post.selectors.selectProduct, postId);
    const source = useMemo(() => [{ sourceId: postId, sourceType: ITEM_SOURCE.POST }], [postId]);
    return (
      <PostCardView
        postId={postId}
        width={screenWidth}
        height={screenHeight}
        inUserProfile={inUserProfile}
        inReview={inReview}
        productId={productId}
        goBackOnAvatar={sourceRouteName === 'Profile' || sourceRouteName === 'UserProfile'}
        isVideo={isVideo}
        source={source}
      />
    );
  },
);

const styles = StyleSheet.create({
  // Black, so that the white controls can be read on a post whose picture is missing.
  page: {
    alignItems: 'center',
    justifyContent: 'center',
    overflow: 'hidden',
    backgroundColor: COLORS.black,
  },
});
