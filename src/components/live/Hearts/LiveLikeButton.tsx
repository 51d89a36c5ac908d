import { useEffect, useState } from 'react';
import { Pressable, StyleSheet } from 'react-native';
import { useKeyboardHeightContext, useLayout } from '@/hooks/core/layout';
import { useAction } from '@/hooks/core/store';
import { useEvent } from '@/hooks/core/useEvent';
import { t } from '@/i18n/t';
import { liveReactionAdd, liveReactions } from '@/state/live/liveReactions';
import { COLORS } from '@/theme/colors';
import { HeartPair } from './HeartPair';

/** Milliseconds from a tap until there is a heart to tap again. */
const REFILL = 1000;

type Props = { onAnimationStart: () => void; onAnimationEnd: () => void };

/** A pair of hearts flies off with each tap, and a fresh one takes its place a second later. */
const HeartButtons = ({ onAnimationStart, onAnimationEnd }: Props) => {
  // The pairs are numbered: those from `landed` up to `launched` are in the air.
  const [landed, setLanded] = useState(0);
  const [launched, setLaunched] = useState(0);
  const [isReady, setReady] = useState(true);
  const topInset = useLayout().topInset + useKeyboardHeightContext() + 16;

  useEffect(() => {
    if (!isReady) {
      const timer = setTimeout(() => setReady(true), REFILL);
      return () => clearTimeout(timer);
    }
  }, [isReady]);

  const launch = () => {
    if (isReady) {
      setReady(false);
      setLaunched(launched + 1);
      onAnimationStart();
    }
  };
  const land = useEvent(() => {
    setLanded(count => count + 1);
    onAnimationEnd();
  });
  const pairs = Array.from({ length: launched - landed + Number(isReady) }, (_, i) => landed + i);
  return (
    <Pressable
      role="button"
      accessibilityLabel={t('liveControls.like')}
      onPress={launch}
      style={styles.button}
    >
      {pairs.map(pair => (
        <HeartPair key={pair} isAnimating={pair < launched} topInset={topInset} onFinish={land} />
      ))}
    </Pressable>
  );
};

export function LiveLikeButton({ liveId }: { liveId: string }) {
  const react = useAction(liveReactionAdd.creators.fetch);
  const reset = useAction(liveReactions.creators.reset);
  return (
    <HeartButtons
      onAnimationStart={() =>
        react({ data: { fittingRoomId: liveId, type: 'Like' }, showErrorNotification: true })
      }
      onAnimationEnd={() => reset()}
    />
  );
}

const styles = StyleSheet.create({
  button: { width: 50, height: 35, borderRadius: 20, backgroundColor: COLORS.transparentBlack },
});
