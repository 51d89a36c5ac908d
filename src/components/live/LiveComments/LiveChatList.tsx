import { useEffect } from 'react';
import { useSwiperItem } from '@/components/feed/PostSwiper/swiperContext';
import { useAppIsActive } from '@/hooks/core/appState';
import { useIsLastScreenInStack } from '@/hooks/core/navigation';
import { useAction, useAppSelector, useGetState, useSelectorFor } from '@/hooks/core/store';
import { useEvent } from '@/hooks/core/useEvent';
import { useSocket } from '@/hooks/shell/socket';
import { live } from '@/state/live/live';
import { liveComments, liveCommentsList } from '@/state/live/liveComments';
import { LiveChatListView } from './LiveChatListView';
import { getStreamTimeWindow, REFETCH_S } from './timeWindow';
import { type ChatListProps, useChatProps } from './useChatProps';

const FIRST_PAGE = 10;

const { selectors } = liveCommentsList;

/** While the socket is down, asks for new comments at every even second of the video. */
const useFallbackFetchDuringNotConnetedSocket = (fittingRoomId: string) => {
  const getState = useGetState();
  const fetchMore = useAction(liveComments.creators.fetchMore);
  const { isConnected } = useSocket();
  const isActive = useAppIsActive();
  const dueSecond = useAppSelector(state => {
    const position = live.selectors.selectStreamTimestamp(state, fittingRoomId);
    const { streamSeconds } = getStreamTimeWindow(position);
    const isDue = !isConnected && isActive && position !== 0 && streamSeconds % REFETCH_S === 0;
    return isDue ? streamSeconds : null;
  });
  const poll = useEvent(() => {
    const timestampFrom = (selectors.selectFirstVideoTs(getState(), fittingRoomId) ?? 0) + 1;
    // The clock serves as "no upper end".
    const data = { fittingRoomId, timestampFrom, timestampTo: Date.now() };
    fetchMore({ data, meta: { backward: true } });
  });
  useEffect(() => {
    if (dueSecond !== null) {
      poll();
    }
  }, [dueSecond]);
};

export function LiveChatList({ liveId, onScrollBeginDrag }: ChatListProps) {
  const getState = useGetState();
  const fetch = useAction(liveComments.creators.fetch);
  const fetchMore = useAction(liveComments.creators.fetchMore);
  const { isSelected } = useSwiperItem();
  const isInFront = useIsLastScreenInStack() && isSelected;

  useEffect(() => {
    if (isInFront) {
      fetch({ data: { fittingRoomId: liveId, limit: FIRST_PAGE } });
    }
  }, [isInFront, liveId]);
  useFallbackFetchDuringNotConnetedSocket(liveId);

  const fetchOlder = useEvent(() => {
    const state = getState();
    if (selectors.selectCanFetchMore(state, liveId)) {
      fetchMore({
        data: { fittingRoomId: liveId, last: selectors.selectLastItemId(state, liveId) },
      });
    }
  });

  return (
    <LiveChatListView
      {...useChatProps(liveId, 0, onScrollBeginDrag)}
      isLoadingMore={useSelectorFor(selectors.selectLoadingMore, liveId)}
      onEndReached={fetchOlder}
    />
  );
}
