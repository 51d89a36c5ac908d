import { useEffect, useRef } from 'react';
import { LayoutAnimation } from 'react-native';
import type { LiveChannelType } from '@/api/records/live';
import { useNavigation } from '@/hooks/core/navigation';
import { useActions, useAppSelector, useSelectorFor } from '@/hooks/core/store';
import { useSocket } from '@/hooks/shell/socket';
import { auth } from '@/state/account/auth';
import { CHANNEL_TYPE } from '@/state/live/constants';
import { livePublish, liveUpdate } from '@/state/live/hostRequests';
import { streamWizard } from '@/state/live/streamWizard';

export const { rtmp: RTMP, zixi: ZIXI } = CHANNEL_TYPE;

/** For a host who is offered no choice. */
export const useDefaultChannel = () =>
  useAppSelector(auth.selectors.selectStreamerZixiEnabled) ? ZIXI : RTMP;

/** Saves a show's items, publishes it and opens its recorder. `title` renames it on the way. */
export const useGoLive = (liveId: string, title?: string) => {
  const { navigate } = useNavigation();
  const { isConnected } = useSocket();
  const products = useSelectorFor(streamWizard.selectors.selectProductsToStream, liveId);
  const isUpdating = useAppSelector(liveUpdate.selectors.selectLoading);
  const isPublishing = useAppSelector(livePublish.selectors.selectLoading);
  const [update, publish, resetWizard] = useActions([
    liveUpdate.creators.fetch,
    livePublish.creators.fetch,
    streamWizard.creators.reset,
  ]);

  const isMounted = useRef(false);
  useEffect(() => {
    isMounted.current = true;
    return () => {
      isMounted.current = false;
    };
  }, []);
  /** A host who has left meanwhile is not taken on air. */
  const andThen = (next: () => void) => ({
    showErrorNotification: true,
    onSuccess: () => isMounted.current && next(),
  });

  const openRecorder = () => {
    navigate('SocialBottomNavigator');
    navigate({
      routeName: 'StreamRecorder',
      key: `${liveId}StreamRecorder`,
      params: { liveId, liveFirstStart: true },
    });
    resetWizard();
  };
  const start = (channelType: LiveChannelType) => {
    LayoutAnimation.easeInEaseOut();
    // `onSuccess` runs before a request stops loading, so the loader has no gap between the two.
    update({
      data: { products, liveId, ...(title && { title }) },
      ...andThen(() => publish({ data: { liveId, channelType }, ...andThen(openRecorder) })),
    });
  };

  const isLoading = !!(isUpdating || isPublishing);
  return [start, isLoading, isLoading || !isConnected || products.length === 0] as const;
};
