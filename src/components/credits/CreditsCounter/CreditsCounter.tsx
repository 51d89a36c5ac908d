import { useMemo } from 'react';
import { IS_TESTING } from '@/config/build';
import { useOnChange } from '@/hooks/core/lifecycle';
import { useIsFocused } from '@/hooks/core/navigation';
import { useAppSelector } from '@/hooks/core/store';
import { Animated, timing, useAnimatedValue } from '@/platform/animated';
import { auth } from '@/state/account/auth';
import { COLORS } from '@/theme/colors';
import { BoldText } from '@/ui/Text/Text';
import { CreditsPill } from './CreditsPill';

const BACKGROUND_IN_ANIMATION_DURATION = 100;
const BACKGROUND_DELAY_ANIMATION_DURATION = 300;
const BACKGROUND_OUT_ANIMATION_DURATION = 600;

const FlashingPill = () => {
  const dollars = Math.trunc(Number(useAppSelector(auth.selectors.selectTotalCredits)));
  const isFocused = useIsFocused();
  const flash = useAnimatedValue(0);
  useOnChange(dollars, previous => {
    if (dollars > previous && isFocused) {
      Animated.sequence([
        timing(flash, { toValue: 1, duration: BACKGROUND_IN_ANIMATION_DURATION }),
        Animated.delay(BACKGROUND_DELAY_ANIMATION_DURATION),
        timing(flash, { toValue: 0, duration: BACKGROUND_OUT_ANIMATION_DURATION }),
      ]).start();
    }
  });
  return <CreditsPill backgroundStyle={useMemo(() => ({ opacity: flash }), [flash])} />;
};

const PlainCredits = () => (
  <BoldText color={COLORS.white}>
    {useAppSelector(auth.selectors.selectTotalCreditsFormatted)}
  </BoldText>
);

/** What the customer's votes have earned. It lights up for every whole dollar more. */
export const CreditsCounter = IS_TESTING ? PlainCredits : FlashingPill;
