import { View } from 'react-native';
import Animated, {
  useAnimatedStyle,
  useSharedValue,
  withSequence,
  withTiming,
} from 'react-native-reanimated';
import { useOnChange } from '@/hooks/core/lifecycle';
import { t } from '@/i18n/t';
import { COLORS } from '@/theme/colors';
import { createStyles, setTheme } from '@/theme/theme';
import { Icon } from '@/ui/Icon/Icon';
import { SemiBoldText } from '@/ui/Text/Text';

/** The heart pops when the customer's like turns on. */
const useLikeBadgeAnimation = (isLikedByMe: boolean) => {
  const scale = useSharedValue(1);
  useOnChange(isLikedByMe, () => {
    if (isLikedByMe) {
      scale.set(withSequence(withTiming(1.3, { duration: 100 }), withTiming(1, { duration: 150 })));
    }
  });
  return useAnimatedStyle(() => ({ transform: [{ scale: scale.get() }] }));
};

type Props = { likesCount: number; isLikedByMe: boolean };

export function CommentLikeBadge({ likesCount, isLikedByMe }: Props) {
  const styles = useStyles();
  const pop = useLikeBadgeAnimation(isLikedByMe);
  return likesCount > 0 ? (
    <View
      accessible
      role="img"
      accessibilityLabel={t('comments.controls.likes', { likesCount })}
      style={styles.badge}
    >
      {(likesCount > 1 || !isLikedByMe) && <SemiBoldText fontSize={11}>{likesCount}</SemiBoldText>}
      <Animated.View style={pop}>
        <Icon
          name={isLikedByMe ? 'heart' : 'heartOutline'}
          size={16}
          color={isLikedByMe ? COLORS.primary : COLORS.grey5}
        />
      </Animated.View>
    </View>
  ) : null;
}

const useStyles = createStyles({
  badge: {
    position: 'absolute',
    top: 0,
    right: 8,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 3,
    height: 24,
    paddingHorizontal: 7,
    borderWidth: 1,
    borderRadius: 12,
    borderColor: setTheme(COLORS.grey3, COLORS.grey23),
    backgroundColor: setTheme(COLORS.white, COLORS.containerBackground),
    pointerEvents: 'none',
  },
});
