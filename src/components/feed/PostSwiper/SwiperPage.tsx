import { memo, type ReactElement, useMemo } from 'react';
import { useSelectorFor } from '@/hooks/core/store';
import { VOTE_DIRECTION } from '@/state/feed/votes';
import { post } from '@/state/posts/post';
import { type Swipe, SwipeVoteCard } from './SwipeVoteCard';
import { SwiperItemContext } from './swiperContext';

export type SwiperPageProps = {
  id: string;
  render: (id: string) => ReactElement;
  isSelected: boolean;
  isPreloadReady: boolean;
  isLast: boolean;
  showLoader: boolean;
  voteEnabled: boolean;
  voteUpText?: string;
  voteDownText?: string;
  onPageStartSwipe: (interrupt: () => void) => void;
  onPageStopSwipe: () => void;
  onPageDidSwipe: (swipe: Swipe) => void;
  scrollToTop?: (id: string) => void;
};

const { selectors } = post;

export const SwiperPage = memo(
  ({ isSelected, isPreloadReady, voteEnabled, ...card }: SwiperPageProps) => {
    const { id } = card;
    const isClosed = useSelectorFor(selectors.selectIsVotingClosed, id);
    const myVote = useSelectorFor(selectors.selectMyVote, id);
    const voteUpCount = useSelectorFor(selectors.selectRecommendedCount, id);
    const voteDownCount = useSelectorFor(selectors.selectDisapprovedCount, id);
    const isMine = useSelectorFor(selectors.selectIsMyPost, id);
    const isLive = useSelectorFor(selectors.selectIsLive, id);
    const item = useMemo(() => ({ isSelected, isPreloadReady }), [isSelected, isPreloadReady]);
    return (
      <SwiperItemContext value={item}>
        <SwipeVoteCard
          {...card}
          isSelected={isSelected}
          isVoteEnabled={voteEnabled && !isLive && !isMine && !isClosed}
          isVoted={myVote ? VOTE_DIRECTION[myVote] : undefined}
          voteUpCount={voteUpCount}
          voteDownCount={voteDownCount}
        />
      </SwiperItemContext>
    );
  },
);
