import { memo } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { DiscoverButton } from '@/components/catalogue/DiscoverButton/DiscoverButton';
import { QuickAddButton } from '@/components/catalogue/QuickAddButton/QuickAddButton';
import { t } from '@/i18n/t';
import { TRACKING_CONTEXT } from '@/platform/analytics/eventValues';
import { COLORS } from '@/theme/colors';
import { ACCESSIBILITY } from '@/theme/ids';
import { RemoteImage } from '@/ui/RemoteImage/RemoteImage';
import { StretchLoaderPlaceholder } from '@/ui/ShimmerLoader/LoaderPlaceholder';
import { ShimmerLoader } from '@/ui/ShimmerLoader/ShimmerLoader';
import { RegularText } from '@/ui/Text/Text';
import { PlayOverlay } from './PlayIcon';
import { PostItemPlaceholder } from './PostItemPlaceholder';
import { PostItemVotes } from './PostItemVotes';

export type TileLook = {
  style?: StyleProp<ViewStyle>;
  /** The size of a rail that scrolls sideways, instead of a grid's. */
  horizontal?: boolean;
  /** True when absent. */
  showVoteResult?: boolean;
  /** Hides the count of votes as well as their result. */
  hideVotes?: boolean;
  hideDiscover?: boolean;
  /** Without the button that puts the product into the cart. */
  hideRequestSimilar?: boolean;
  /** What the cart and the discover button are about, if not the post's own product. */
  productId?: string;
  imageResizeMode?: 'cover' | 'contain';
  activeOpacity?: number;
  hasPlayButton?: boolean;
};

type Props = TileLook & {
  postId: string;
  /** For screen readers. */
  label: string;
  preview?: string;
  blurHash?: string;
  /** The preview's address is asked for as it is, without a suffix for its size. */
  isPreviewWhole: boolean;
  /** The server still works on the video. */
  isProcessing: boolean;
  onPress: () => void;
  onLongPress?: () => void;
};

export const PostItemView = memo((props: Props) => {
  const { postId, productId, style, horizontal } = props;
  if (props.isProcessing) {
    return (
      <PostItemPlaceholder disabled horizontal={horizontal} style={style}>
        <ShimmerLoader isLoading style={styles.fill}>
          <StretchLoaderPlaceholder height="100%" marginBottom={0} />
        </ShimmerLoader>
        <View style={styles.badge}>
          <RegularText fontSize={10} color={COLORS.white}>
            {t('recording.processing')}
          </RegularText>
        </View>
      </PostItemPlaceholder>
    );
  }
  return (
    <PostItemPlaceholder
      horizontal={horizontal}
      style={style}
      accessibilityLabel={props.label}
      onPress={props.onPress}
      onLongPress={props.onLongPress}
      activeOpacity={props.activeOpacity}
      buttons={
        <View pointerEvents="box-none" style={styles.corner}>
          {!props.hideRequestSimilar && <QuickAddButton postId={postId} productId={productId} />}
          {!props.hideDiscover && (
            <DiscoverButton
              postId={postId}
              productId={productId}
              context={TRACKING_CONTEXT.POST_PIC}
            />
          )}
        </View>
      }
    >
      <RemoteImage
        url={props.preview}
        blurHash={props.blurHash}
        resizeMode={props.imageResizeMode}
        withoutExtension={props.isPreviewWhole}
        testID={ACCESSIBILITY.PostImage}
        style={styles.fill}
      />
      {props.hasPlayButton && <PlayOverlay />}
      {!props.hideVotes && <PostItemVotes postId={postId} showVoteResult={props.showVoteResult} />}
    </PostItemPlaceholder>
  );
});

const styles = StyleSheet.create({
  fill: StyleSheet.absoluteFill,
  corner: { position: 'absolute', top: 8, right: 8, alignItems: 'center' },
  badge: {
    position: 'absolute',
    bottom: 8,
    left: 8,
    paddingHorizontal: 8,
    paddingVertical: 4,
    borderRadius: 10,
    backgroundColor: COLORS.transparentBlackHeavy,
  },
});
