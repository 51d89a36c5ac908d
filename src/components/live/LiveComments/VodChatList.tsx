import { useEffect } from 'react';
import { useOnChange } from '@/hooks/core/lifecycle';
import { useIsLastScreenInStack } from '@/hooks/core/navigation';
import { useActions, useGetState, useSelectorFor } from '@/hooks/core/store';
import { useEvent } from '@/hooks/core/useEvent';
import { live } from '@/state/live/live';
import { liveComments } from '@/state/live/liveComments';
import { liveReactions } from '@/state/live/liveReactions';
import { LiveChatListView } from './LiveChatListView';
import { getStreamTimeWindow, MIN_TS, REFETCH_TS } from './timeWindow';
import { type ChatListProps, useChatProps } from './useChatProps';

const { selectLoading, selectLoadingMore } = liveComments.selectors;

/** Follows the player. It fetches the reactions too, which the hearts replay. */
export function VodChatList({ liveId, onScrollBeginDrag }: ChatListProps) {
  const getState = useGetState();
  const [fetchComments, fetchReactions, fetchMoreComments, fetchMoreReactions] = useActions([
    liveComments.creators.fetch,
    liveReactions.creators.fetch,
    liveComments.creators.fetchMore,
    liveReactions.creators.fetchMore,
  ]);
  const isOnTop = useIsLastScreenInStack();
  const position = useSelectorFor(live.selectors.selectStreamTimestamp, liveId);
  const { timestampFrom, timestampTo } = getStreamTimeWindow(position);

  useOnChange(position, previous => {
    if (isOnTop && Math.abs(position - previous) > REFETCH_TS) {
      const data = { fittingRoomId: liveId, timestampFrom: MIN_TS, timestampTo };
      fetchComments({ data });
      fetchReactions({ data });
    }
  });

  const fetchWindow = useEvent(() => {
    const state = getState();
    const isFetchingAll = selectLoading(state, liveId) && !selectLoadingMore(state, liveId);
    if (!isFetchingAll) {
      const request = {
        data: { fittingRoomId: liveId, timestampFrom, timestampTo },
        meta: { backward: true },
      };
      fetchMoreComments(request);
      fetchMoreReactions(request);
    }
  });
  // By the window, not by the second: a player's reports may step over any one second.
  useEffect(() => {
    if (isOnTop && timestampFrom > MIN_TS) {
      fetchWindow();
    }
  }, [isOnTop, timestampFrom]);

  return <LiveChatListView {...useChatProps(liveId, timestampTo, onScrollBeginDrag)} />;
}
