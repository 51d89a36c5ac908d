import { createContext, useContext, useState } from 'react';
import { Pressable, StyleSheet } from 'react-native';
import Animated, {
  Easing,
  interpolate,
  type SharedValue,
  useAnimatedReaction,
  useAnimatedStyle,
  useDerivedValue,
  withTiming,
} from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { getHitSlop } from '@/config/constants';
import { useAppSelector } from '@/hooks/core/store';
import { t } from '@/i18n/t';
import { selectPayHandlerName } from '@/state/payments/payment';
import { COLORS } from '@/theme/colors';
import { AbsoluteLoader } from '@/ui/Loader/Loader';
import { SemiBoldText } from '@/ui/Text/Text';
import { usePayContext } from './pay/PayContext';

const WIDTH = 92;
/** The header's button fades in while the last points of the order button scroll out of sight. */
const FADE_DISTANCE = 16;
const FOLD = { duration: 150, easing: Easing.linear };

type Scroll = {
  offset: SharedValue<number>;
  /** The lower edge of the order button in the list; 0 until it is measured. */
  buttonBottom: SharedValue<number>;
};

export const ScrollContext = createContext<Scroll | undefined>(undefined);

/** Takes the order button's place once that has scrolled away. Apple Pay has its own button only. */
export function HeaderConfirmButton() {
  const scroll = useContext(ScrollContext);
  const pay = usePayContext();
  const handlerName = useAppSelector(selectPayHandlerName);
  return scroll && handlerName !== 'onApplePayPress' ? (
    <HeaderConfirmButtonView {...scroll} onPress={pay[handlerName]} isLoading={pay.isLoading} />
  ) : null;
}

type Props = Scroll & { onPress: () => void; isLoading: boolean };

function HeaderConfirmButtonView({ offset, buttonBottom, onPress, isLoading }: Props) {
  const opacity = useDerivedValue(() => {
    const bottom = buttonBottom.get();
    return bottom && interpolate(offset.get(), [bottom - FADE_DISTANCE, bottom], [0, 1], 'clamp');
  });
  const [isButtonVisible, setIsButtonVisible] = useState(false);
  useAnimatedReaction(
    () => opacity.get() >= 1,
    (isVisible, wasVisible) => {
      if (isVisible !== wasVisible) {
        scheduleOnRN(setIsButtonVisible, isVisible);
      }
    },
  );
  const fading = useAnimatedStyle(() => ({ opacity: opacity.get() }));
  const folding = useAnimatedStyle(() => ({ width: withTiming(isLoading ? 0 : WIDTH, FOLD) }));

  const label = t('confirmOrderSummary.confirm');
  return (
    <Animated.View aria-hidden={!isButtonVisible} style={fading}>
      <Pressable
        role="button"
        accessibilityLabel={label}
        aria-busy={isLoading}
        hitSlop={getHitSlop(8)}
        disabled={!isButtonVisible || isLoading}
        onPress={onPress}
        style={styles.box}
      >
        {isLoading && isButtonVisible && <AbsoluteLoader color={COLORS.primary} />}
        <Animated.View style={[styles.pill, folding]}>
          {!isLoading && (
            <SemiBoldText fontSize={10} color={COLORS.white} numberOfLines={1}>
              {label}
            </SemiBoldText>
          )}
        </Animated.View>
      </Pressable>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  box: { width: WIDTH, alignItems: 'center' },
  pill: {
    height: 28,
    borderRadius: 30,
    alignItems: 'center',
    justifyContent: 'center',
    overflow: 'hidden',
    backgroundColor: COLORS.primary,
  },
});
