import { useEffect } from 'react';
import { useSwiperItem } from '@/components/feed/PostSwiper/swiperContext';
import { useAppIsActive } from '@/hooks/core/appState';
import { useOnChange } from '@/hooks/core/lifecycle';
import { useIsLastScreenInStack } from '@/hooks/core/navigation';
import {
  useAction,
  useActions,
  useAppSelector,
  useGetState,
  useSelectorFor,
} from '@/hooks/core/store';
import { useEvent } from '@/hooks/core/useEvent';
import { useCommentsScrolled } from '@/hooks/live/tracking';
import { useSocket } from '@/hooks/shell/socket';
import { live } from '@/state/live/live';
import { liveComments, liveCommentsList } from '@/state/live/liveComments';
import { liveReactions } from '@/state/live/liveReactions';
import { type ChatListProps, LiveChatListView, useChatProps } from './LiveChatListView';
import { getStreamTimeWindow, MIN_TS, REFETCH_S, REFETCH_TS } from './timeWindow';

const FIRST_PAGE = 10;

const { selectors } = liveCommentsList;

/** Asks for the comments that are newer than the newest in the list. */
const useFetchMissed = (fittingRoomId: string) => {
  const getState = useGetState();
  const fetchMore = useAction(liveComments.creators.fetchMore);
  return useEvent(() => {
    const timestampFrom = (selectors.selectFirstVideoTs(getState(), fittingRoomId) ?? 0) + 1;
    // The server wants an upper end too: the clock's time is beyond any position of the video.
    const data = { fittingRoomId, timestampFrom, timestampTo: Date.now() };
    fetchMore({ data, meta: { backward: true } });
  });
};

/** While the socket is down, asks for new comments at every even second of the video. */
const useFallbackFetchDuringNotConnetedSocket = (fittingRoomId: string) => {
  const fetchMissed = useFetchMissed(fittingRoomId);
  const { isConnected } = useSocket();
  const isActive = useAppIsActive();
  const dueSecond = useAppSelector(state => {
    const position = live.selectors.selectStreamTimestamp(state, fittingRoomId);
    const { streamSeconds } = getStreamTimeWindow(position);
    const isDue = !isConnected && isActive && position !== 0 && streamSeconds % REFETCH_S === 0;
    return isDue ? streamSeconds : null;
  });
  useEffect(() => {
    if (dueSecond !== null) {
      fetchMissed();
    }
  }, [dueSecond, fetchMissed]);
};

/** The comments of a show on air, as they come. */
function LiveChatList({ liveId, onScrollBeginDrag }: ChatListProps) {
  const getState = useGetState();
  const fetch = useAction(liveComments.creators.fetch);
  const fetchMore = useAction(liveComments.creators.fetchMore);
  const { isSelected } = useSwiperItem();
  const isInFront = useIsLastScreenInStack() && isSelected;

  const fetchNewest = useEvent(() => fetch({ data: { fittingRoomId: liveId, limit: FIRST_PAGE } }));
  useEffect(() => {
    if (isInFront) {
      fetchNewest();
    }
  }, [isInFront, liveId]);

  useFallbackFetchDuringNotConnetedSocket(liveId);

  const fetchMissed = useFetchMissed(liveId);
  const { isConnected } = useSocket();
  // The socket brings nothing that was written without it, and a host's screen does not poll.
  useOnChange(isConnected, () => {
    if (isConnected && isInFront) {
      (selectors.selectHasItems(getState(), liveId) ? fetchMissed : fetchNewest)();
    }
  });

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

const { selectLoading, selectLoadingMore } = liveComments.selectors;

/** A recording's comments up to the player's time. Also fetches its reactions, for the hearts. */
function VodChatList({ liveId, onScrollBeginDrag }: ChatListProps) {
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
  // Not once a second, since the player's reports may skip one: with each new stretch.
  useEffect(() => {
    if (isOnTop && timestampFrom > MIN_TS) {
      fetchWindow();
    }
  }, [isOnTop, timestampFrom]);

  return <LiveChatListView {...useChatProps(liveId, timestampTo, onScrollBeginDrag)} />;
}

type Props = { liveId: string; streamer?: boolean };

/** A show's chat: as it happens while the show is on air, and replayed in its recording. */
export function LiveCommentsPanel({ liveId, streamer = false }: Props) {
  const isVod = useSelectorFor(live.selectors.selectIsVod, liveId);
  const isOnAir = useSelectorFor(live.selectors.selectIsPendingOrTransmission, liveId);
  const trackScrolled = useCommentsScrolled(streamer, liveId);
  const resetComments = useAction(liveComments.creators.resetComments);
  const resetReactions = useAction(liveReactions.creators.reset);
  // The live comments go before their recording plays, which adds its own in front of the list.
  useEffect(
    () => () => {
      resetComments(liveId);
      resetReactions(liveId);
    },
    [liveId, isVod],
  );

  const ChatList = isVod ? VodChatList : LiveChatList;
  return isVod || isOnAir ? <ChatList liveId={liveId} onScrollBeginDrag={trackScrolled} /> : null;
}
