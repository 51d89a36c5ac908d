import { useEffect, useRef, useState } from 'react';
import type { NativeScrollEvent, NativeSyntheticEvent } from 'react-native';
import { useOnChange } from '@/hooks/core/lifecycle';
import { useAppSelector } from '@/hooks/core/store';
import { useThrottleCallback } from '@/hooks/core/timing';
import { useEvent } from '@/hooks/core/useEvent';
import { liveCommentsList } from '@/state/live/liveComments';
import type { ListHandle } from '@/ui/List/List';

export type ChatListProps = { liveId: string; onScrollBeginDrag: () => void };

/** Milliseconds. However fast comments come, the list is laid out anew only so often. */
const REDRAW_INTERVAL = 250;
/** Points from the bottom within which the list counts as at its newest end. */
const NEAR = 8;

const useRows = (liveId: string, time: number) => {
  const latest = useAppSelector(state =>
    liveCommentsList.selectors.selectItems(state, liveId, time),
  );
  const [rows, setRows] = useState(latest);
  const showSoon = useThrottleCallback(setRows, [], REDRAW_INTERVAL);
  useEffect(() => showSoon(latest), [latest, showSoon]);
  return rows;
};

/**
 * The rows up to a time of the show, or all of them for 0. The list follows new rows unless the
 * reader has scrolled back, who is offered a button instead.
 */
export const useChatProps = (liveId: string, time: number, trackScrolled: () => void) => {
  const data = useRows(liveId, time);
  const chatRef = useRef<ListHandle>(null);
  const isAtNewest = useRef(true);
  const [newCommentsVisible, setNewCommentsVisible] = useState(false);

  // Not by the count: older pages raise that too, and a full list keeps it.
  useOnChange(data[0]?.id, () => {
    if (isAtNewest.current) {
      chatRef.current?.scrollToStart();
    } else {
      setNewCommentsVisible(true);
    }
  });

  const onScrollBeginDrag = useEvent(() => {
    isAtNewest.current = false;
    trackScrolled();
  });
  const onScrollEndDrag = useEvent(({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    const { contentOffset, targetContentOffset, contentSize, layoutMeasurement } = nativeEvent;
    const { y } = targetContentOffset ?? contentOffset;
    // The app's own scrolling also ends here, perhaps short of rows that came meanwhile.
    isAtNewest.current ||= y + layoutMeasurement.height >= contentSize.height - NEAR;
    if (isAtNewest.current) {
      setNewCommentsVisible(false);
    }
  });
  const onNewCommentsPress = useEvent(() => {
    isAtNewest.current = true;
    chatRef.current?.scrollToStart();
    setNewCommentsVisible(false);
  });

  return {
    data,
    chatRef,
    newCommentsVisible,
    onScrollBeginDrag,
    onScrollEndDrag,
    onNewCommentsPress,
  };
};
