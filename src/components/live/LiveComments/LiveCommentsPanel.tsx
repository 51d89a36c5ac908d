import { useEffect } from 'react';
import { useAction, useSelectorFor } from '@/hooks/core/store';
import { useCommentsScrolled } from '@/hooks/live/tracking';
import { live } from '@/state/live/live';
import { liveComments } from '@/state/live/liveComments';
import { liveReactions } from '@/state/live/liveReactions';
import { LiveChatList } from './LiveChatList';
import { VodChatList } from './VodChatList';

type Props = { liveId: string; streamer?: boolean };

/** A show's chat: as it happens while the show is on air, and replayed in its recording. */
export function LiveCommentsPanel({ liveId, streamer = false }: Props) {
  const isVod = useSelectorFor(live.selectors.selectIsVod, liveId);
  const isOnAir = useSelectorFor(live.selectors.selectIsPendingOrTransmission, liveId);
  const trackScrolled = useCommentsScrolled(streamer, liveId);
  const resetComments = useAction(liveComments.creators.resetComments);
  const resetReactions = useAction(liveReactions.creators.reset);
  // What was heard on air must not stay: a recording puts its windows in front of the list.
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
