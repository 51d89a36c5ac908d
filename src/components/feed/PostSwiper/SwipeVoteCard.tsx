import { type ReactElement, useEffect, useRef, useState } from 'react';
import { screenWidth } from '@/config/screen';
import { useEvent } from '@/hooks/core/useEvent';
import type { PanEnd } from '@/platform/pan';
import { jumpTo, type MotionValue, slideTo, springTo, useMotionValue } from '@/platform/pan/motion';
import type { SwipeDirection } from '@/state/feed/votes';
import { SwipeVoteCardView } from './SwipeVoteCardView';
import { getVoteOfRelease } from './voteMotion';

/** Milliseconds from a release to its vote, whether or not the card has left the screen by then. */
const VOTE_AFTER = 300;
const THUMB_DURATION = 200;
const AT_REST: PanEnd = { translation: 0, velocity: 0 };
/** For a card let go by the finger, one sent off by a button, and one that returns. None swings. */
const SPRINGS = {
  swipe: { stiffness: 4335, damping: 132 },
  tap: { stiffness: 512, damping: 45 },
  return: { stiffness: 1149, damping: 62 },
};

/** A vote on a page of the deck, and how it was cast. */
export type Swipe = { direction: SwipeDirection; id: string; interaction: 'tap' | 'swipe' };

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
  /** Receives a function that ends the swipe early, with its vote if the card was let go. */
  onPageStartSwipe: (interrupt: () => void) => void;
  /** Called when the page stays where it is: without a vote, or as the last one of the deck. */
  onPageStopSwipe: () => void;
  onPageDidSwipe: (swipe: Swipe) => void;
  scrollToTop?: (id: string) => void;
};

/** A page that can be swiped off to either side, which votes. Its two buttons do the same. */
export function SwipeVoteCard(props: SwipeVoteCardProps) {
  const { id, isSelected, isLast, onPageStartSwipe, onPageStopSwipe, onPageDidSwipe } = props;
  const translation = useMotionValue(0);
  const upThumb = useMotionValue(0);
  const downThumb = useMotionValue(0);
  /** A button's vote is animating: dragging is disabled meanwhile. */
  const [isTapVote, setTapVote] = useState(false);
  const isAnimating = useRef(false);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  const waitingVote = useRef<Swipe>(undefined);

  const castVote = useEvent(() => {
    const vote = waitingVote.current;
    waitingVote.current = undefined;
    if (vote) {
      onPageDidSwipe(vote);
    }
  });
  /** The deck has left the page: a card that is still held can no longer vote. */
  const isInterrupted = useRef(false);
  const interrupt = useEvent(() => {
    isInterrupted.current = true;
    castVote();
  });
  const leave = useEvent(() => {
    clearTimeout(timer.current);
    castVote();
    if (isSelected) {
      // A fresh feed took the page from under the finger: the deck must not go on waiting for it.
      onPageStopSwipe();
    }
  });
  useEffect(() => leave, [leave]);

  const stay = useEvent(() => {
    isAnimating.current = false;
    onPageStopSwipe();
  });
  const completeVote = useEvent((thumb: MotionValue, velocity: number) => {
    castVote();
    if (isLast) {
      slideTo(thumb, 0, THUMB_DURATION);
      springTo(translation, 0, { ...SPRINGS.return, velocity }, stay);
      props.scrollToTop?.(id);
    } else {
      isAnimating.current = false;
    }
    setTapVote(false);
  });
  const release = (
    { translation: distance, velocity }: PanEnd,
    interaction: Swipe['interaction'],
  ) => {
    isAnimating.current = true;
    const spring = { ...SPRINGS[interaction], velocity };
    const direction = getVoteOfRelease(distance, velocity);
    if (!direction) {
      springTo(translation, 0, spring, stay);
      return;
    }
    const thumb = direction === 'right' ? upThumb : downThumb;
    springTo(translation, direction === 'right' ? screenWidth : -screenWidth, spring);
    slideTo(thumb, 1, THUMB_DURATION);
    waitingVote.current = { direction, id, interaction };
    timer.current = setTimeout(() => completeVote(thumb, velocity), VOTE_AFTER);
  };

  const start = useEvent(() => {
    if (!isAnimating.current) {
      isInterrupted.current = false;
      onPageStartSwipe(interrupt);
    }
  });
  const end = useEvent((pan: PanEnd) => {
    if (!isAnimating.current) {
      release(isInterrupted.current ? AT_REST : pan, 'swipe');
    }
  });
  const tap = (side: 1 | -1) => {
    if (!isAnimating.current) {
      setTapVote(true);
      onPageStartSwipe(interrupt);
      release({ translation: (side * screenWidth) / 2, velocity: 0 }, 'tap');
    }
  };
  const voteUp = useEvent(() => tap(1));
  const voteDown = useEvent(() => tap(-1));

  // Once the page is left, its card goes back to its place for the next visit.
  const wasSelected = useRef(isSelected);
  useEffect(() => {
    if (wasSelected.current && !isSelected && !isLast) {
      for (const value of [translation, upThumb, downThumb]) {
        jumpTo(value, 0);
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
}
