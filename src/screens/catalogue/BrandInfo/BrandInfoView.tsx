import { StyleSheet, View } from 'react-native';
import Animated, { interpolate, useAnimatedStyle, useSharedValue } from 'react-native-reanimated';
import { BrandShareButton } from '@/components/catalogue/BrandShareButton/BrandShareButton';
import { NUMBER_OF_POST_COLUMNS } from '@/config/constants';
import { HEADER_HEIGHT, TAB_BAR_HEIGHT } from '@/config/layout';
import { screenHeight } from '@/config/screen';
import { useLayout } from '@/hooks/core/layout';
import { useSelectorFor } from '@/hooks/core/store';
import { brand } from '@/state/catalogue/brand';
import { COLORS } from '@/theme/colors';
import { ACCESSIBILITY } from '@/theme/ids';
import { BackButton } from '@/ui/BackButton/BackButton';
import { List, type ListProps } from '@/ui/List/List';
import { RemoteImage } from '@/ui/RemoteImage/RemoteImage';
import { ScreenHeader } from '@/ui/ScreenHeader/ScreenHeader';
import { SemiBoldText } from '@/ui/Text/Text';
import { BrandInfoDetails } from './BrandInfoDetails';
import { SHEET_COLOR, SIDE, TOP_PADDING } from './layout';

/** The picture moves this many times slower than the list, and a pull enlarges it up to as much. */
const FACTOR = 4.5;

/** The picture falls behind the scroll, while the header and its title fade in. */
const useParallaxAnimation = () => {
  const scrollOffset = useSharedValue(0);
  return {
    scrollOffset,
    headerStyle: useAnimatedStyle(() => ({
      opacity: interpolate(scrollOffset.get(), [0, TOP_PADDING - HEADER_HEIGHT], [0, 1], 'clamp'),
    })),
    titleStyle: useAnimatedStyle(() => ({
      opacity: interpolate(scrollOffset.get(), [0, TOP_PADDING], [0, 1], 'clamp'),
    })),
    imageStyle: useAnimatedStyle(() => ({
      // Once the sheet has covered the picture, it must not show again between the posts.
      opacity: scrollOffset.get() > TOP_PADDING ? 0 : 1,
      transform: [
        { translateY: -Math.max(0, scrollOffset.get()) / FACTOR },
        { scale: interpolate(scrollOffset.get(), [-screenHeight, 0], [FACTOR, 1], 'clamp') },
      ],
    })),
  };
};

type Props = Pick<ListProps<string>, 'data' | 'renderItem'> & { brandId: string };

const BrandInfoBackButton = () => <BackButton fill={COLORS.white} style={styles.back} />;

export function BrandInfoView({ brandId, ...posts }: Props) {
  const { topInset, bottomInset } = useLayout();
  const { scrollOffset, headerStyle, titleStyle, imageStyle } = useParallaxAnimation();
  const { name, backgroundUrl, blurHash } =
    useSelectorFor(brand.selectors.selectItem, brandId) ?? {};
  const title = !!name && (
    <Animated.View style={[styles.title, titleStyle]}>
      <SemiBoldText role="heading" numberOfLines={1}>
        {name}
      </SemiBoldText>
    </Animated.View>
  );
  return (
    <View testID={ACCESSIBILITY.BrandInfoContainer} style={styles.screen}>
      <ScreenHeader
        headerTransparent
        title={title}
        headerLeft={BrandInfoBackButton}
        headerRight={BrandShareButton}
      >
        <Animated.View style={[styles.top, imageStyle]}>
          <RemoteImage raw url={backgroundUrl} blurHash={blurHash} style={styles.picture} />
        </Animated.View>
        <List
          {...posts}
          keyExtractor={String}
          numColumns={NUMBER_OF_POST_COLUMNS}
          sideInset={SIDE}
          columnGap={8}
          rowGap={8}
          scrollOffset={scrollOffset}
          showsVerticalScrollIndicator={false}
          ListHeaderComponent={<BrandInfoDetails brandId={brandId} />}
          contentContainerStyle={{
            paddingTop: TOP_PADDING,
            paddingBottom: TAB_BAR_HEIGHT + bottomInset,
          }}
        />
        <Animated.View
          style={[styles.top, styles.strip, { height: HEADER_HEIGHT + topInset }, headerStyle]}
        />
      </ScreenHeader>
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, overflow: 'hidden', backgroundColor: SHEET_COLOR },
  top: { position: 'absolute', top: 0, right: 0, left: 0, pointerEvents: 'none' },
  // The sheet's round corners lie over the picture's lower edge.
  picture: { height: TOP_PADDING + 40, borderRadius: 4 },
  strip: { backgroundColor: SHEET_COLOR },
  title: { flexShrink: 1, paddingHorizontal: 60, pointerEvents: 'none' },
  back: { padding: 6, borderRadius: 16, backgroundColor: COLORS.grayTransparent },
});
