import { type ReactElement, useCallback, useEffect, useRef, useState } from 'react';
import { screenWidth } from '@/config/screen';
import { useEvent } from '@/hooks/core/useEvent';
import { type Animated, spring, timing, useAnimatedValue } from '@/platform/animated';
import type { PanEnd } from '@/platform/pan';
import { SwipeVoteCardView } from './SwipeVoteCardView';
import type { Swipe } from './swipe';
import { getVoteOfRelease } from './voteMotion';

/** Milliseconds from a release to its vote, whether or not the card has left the screen by then. */
const VOTE_AFTER = 300;
const THUMB_DURATION = 200;
const SPEED = { release: 200, tap: 20, return: 50 };

export type SwipeVoteCardProps = {
  id: string;
  render: (id: string) => ReactElement;
  isSelected: boolean;
  isLast: boolean;
  showLoader: boolean;
  isVoteEnabled: boolean;
  /** Which way the viewer voted. */
  isVoted?: 'left' | 'right';
  voteUpCount?: number;
  voteDownCount?: number;
  voteUpText?: string;
  voteDownText?: string;
  /** Receives a function that casts the swipe's vote early. */
  onPageStartSwipe: (castVote: () => void) => void;
  /** The page stays: no vote, or one on the last page. */
  onPageStopSwipe: () => void;
  onPageDidSwipe: (swipe: Swipe) => void;
  scrollToTop?: (id: string) => void;
  onSwipeLast?: () => void;
};

/** A page that can be swiped off to either side, which votes. Its two buttons do the same. */
export const SwipeVoteCard = (props: SwipeVoteCardProps) => {
  const { isSelected, isLast } = props;
  const translation = useAnimatedValue(0);
  const upThumb = useAnimatedValue(0);
  const downThumb = useAnimatedValue(0);
  /** A button's vote is animating: dragging is disabled meanwhile. */
  const [isTapVote, setTapVote] = useState(false);
  const isAnimating = useRef(false);
  const latest = useRef(props);
  latest.current = props;
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  const waitingVote = useRef<Swipe>(undefined);
  const castVote = useEvent(() => {
    const vote = waitingVote.current;
    waitingVote.current = undefined;
    if (vote) {
      latest.current.onPageDidSwipe(vote);
    }
  });
  useEffect(
    () => () => {
      clearTimeout(timer.current);
      castVote();
      if (latest.current.isSelected) {
        // A fresh feed took the page from under the finger: the deck must not go on waiting for it.
        latest.current.onPageStopSwipe();
      }
    },
    [],
  );

  const springTo = useCallback(
    (toValue: number, speed: number, velocity: number) =>
      spring(translation, {
        toValue,
        speed,
        bounciness: 0,
        velocity,
        restSpeedThreshold: 1.7,
        restDisplacementThreshold: 0.4,
      }),
    [translation],
  );
  const fadeThumb = useEvent((thumb: Animated.Value, toValue: number) =>
    timing(thumb, { toValue, duration: THUMB_DURATION }).start(),
  );
  const stay = useCallback(() => {
    isAnimating.current = false;
    latest.current.onPageStopSwipe();
  }, []);

  const release = useCallback(
    ({ translation: distance, velocity }: PanEnd, interaction: Swipe['interaction']) => {
      isAnimating.current = true;
      const direction = getVoteOfRelease(distance, velocity);
      if (!direction) {
        springTo(0, SPEED.release, velocity).start(stay);
        return;
      }
      const thumb = direction === 'right' ? upThumb : downThumb;
      const speed = interaction === 'tap' ? SPEED.tap : SPEED.release;
      springTo(direction === 'right' ? screenWidth : -screenWidth, speed, velocity).start();
      fadeThumb(thumb, 1);
      waitingVote.current = { direction, id: latest.current.id, interaction };
      timer.current = setTimeout(() => {
        const { id, isLast: isLastPage, scrollToTop } = latest.current;
        castVote();
        if (isLastPage) {
          fadeThumb(thumb, 0);
          springTo(0, SPEED.return, velocity).start(stay);
          scrollToTop?.(id);
        } else {
          isAnimating.current = false;
        }
        setTapVote(false);
      }, VOTE_AFTER);
    },
    [springTo, stay, castVote, upThumb, downThumb],
  );

  const start = useCallback(() => {
    if (!isAnimating.current) {
      latest.current.onPageStartSwipe(castVote);
    }
  }, []);
  const end = useCallback(
    (pan: PanEnd) => {
      if (!isAnimating.current) {
        release(pan, 'swipe');
      }
    },
    [release],
  );
  const tap = useCallback(
    (side: 1 | -1) => {
      if (!isAnimating.current) {
        setTapVote(true);
        latest.current.onPageStartSwipe(castVote);
        release({ translation: (side * screenWidth) / 2, velocity: 0 }, 'tap');
      }
    },
    [release],
  );
  const voteUp = useCallback(() => tap(1), [tap]);
  const voteDown = useCallback(() => tap(-1), [tap]);

  // Once the page is left, its card goes back to its place for the next visit.
  const wasSelected = useRef(isSelected);
  useEffect(() => {
    if (wasSelected.current && !isSelected && !isLast) {
      for (const value of [translation, upThumb, downThumb]) {
        value.stopAnimation();
        value.setValue(0);
      }
    }
    wasSelected.current = isSelected;
  }, [isSelected, isLast, translation, upThumb, downThumb]);

  return (
    <SwipeVoteCardView
      {...props}
      isPanEnabled={isSelected && !isTapVote && props.isVoteEnabled}
      translation={translation}
      upThumb={upThumb}
      downThumb={downThumb}
      onStart={start}
      onEnd={end}
      onVoteUp={voteUp}
      onVoteDown={voteDown}
    />
  );
};
