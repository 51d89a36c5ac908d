import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSwiperItem } from '@/components/feed/PostSwiper/swiperContext';
import { useAppSelector, useGetState } from '@/hooks/core/store';
import { useEvent } from '@/hooks/core/useEvent';
import { auth } from '@/state/account/auth';
import type { AppState } from '@/state/kit';
import { live } from '@/state/live/live';
import { liveReaction, liveReactionsList } from '@/state/live/liveReactions';
import { makeUuid } from '@/utils/uuid';
import { getStreamTimeWindow } from '../LiveComments/timeWindow';
import { HeartPair } from './HeartPair';

/** Nothing queues beyond these. */
const MAX_FLYING = 10;

const { selectIsVod, selectStreamTimestamp } = live.selectors;

/** The last reaction that the socket brought or, in a recording, the last by the player's time. */
const selectCandidate = (state: AppState, liveId: string) => {
  if (!selectIsVod(state, liveId)) {
    return liveReaction.selectors.selectReaction(state, liveId);
  }
  const { timestampTo } = getStreamTimeWindow(selectStreamTimestamp(state, liveId));
  return liveReactionsList.selectors.selectFirstItem(state, liveId, timestampTo);
};

/** On air, the viewer's own hearts have flown from the button already. */
const selectIsDue = (state: AppState, liveId: string) => {
  const candidate = selectCandidate(state, liveId);
  const myId = auth.selectors.selectUserId(state);
  return !!candidate && (selectIsVod(state, liveId) || !myId || candidate.authorId !== myId);
};

/** The hearts that others send. */
export function IncomingReactions({ liveId }: { liveId: string }) {
  const getState = useGetState();
  const { isSelected } = useSwiperItem();
  const [flying, setFlying] = useState<readonly string[]>([]);
  const createdAt = useAppSelector(state => selectCandidate(state, liveId)?.createdAt);

  const launchIfDue = useEvent(() => {
    if (isSelected && flying.length < MAX_FLYING && selectIsDue(getState(), liveId)) {
      setFlying(keys => [...keys, makeUuid()]);
    }
  });
  useEffect(launchIfDue, [createdAt]);
  // All flights take the same time, so the one that ends is the oldest.
  const land = useEvent(() => setFlying(keys => keys.slice(1)));

  return isSelected ? (
    <View testID="incomingHearts" pointerEvents="none" style={styles.launchPad}>
      {flying.map(key => (
        <HeartPair key={key} isAnimating topInset={0} onFinish={land} />
      ))}
    </View>
  ) : null;
}

// Just below the screen, and left of the rail, which would hide them.
const styles = StyleSheet.create({
  launchPad: { position: 'absolute', right: 80, bottom: -40, width: 40, height: 40 },
});
