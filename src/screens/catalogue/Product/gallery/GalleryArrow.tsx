import { StyleSheet } from 'react-native';
import Animated, { useAnimatedStyle, withTiming } from 'react-native-reanimated';
import { t } from '@/i18n/t';
import { COLORS } from '@/theme/colors';
import { Icon } from '@/ui/Icon/Icon';
import { IconButton } from '@/ui/IconButton/IconButton';

const SIZE = 40;

const BackIcon = () => <Icon name="arrowLeft" size={16} color={COLORS.white} />;
const NextIcon = () => <Icon name="arrowRight" size={16} color={COLORS.white} />;

type Props = { isBack?: boolean; isVisible: boolean; onPress: () => void };

export function GalleryArrow({ isBack = false, isVisible, onPress }: Props) {
  const fade = useAnimatedStyle(() => ({
    opacity: withTiming(isVisible ? 1 : 0, { duration: 300 }),
  }));
  return (
    <Animated.View
      aria-hidden={!isVisible}
      pointerEvents={isVisible ? 'auto' : 'none'}
      style={[styles.place, isBack ? styles.left : styles.right, fade]}
    >
      <IconButton
        Icon={isBack ? BackIcon : NextIcon}
        accessibilityLabel={t(isBack ? 'product.previousPicture' : 'product.nextPicture')}
        disabled={!isVisible}
        onPress={onPress}
        style={styles.disc}
      />
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  place: { position: 'absolute', top: '50%', marginTop: -SIZE / 2 },
  left: { left: 16 },
  right: { right: 16 },
  disc: {
    width: SIZE,
    height: SIZE,
    borderRadius: SIZE / 2,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: COLORS.transparentGreyLight,
  },
});
