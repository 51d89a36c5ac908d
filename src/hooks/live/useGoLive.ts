import { LayoutAnimation } from 'react-native';
import type { LiveChannelType } from '@/api/records/live';
import { useNavigation } from '@/hooks/core/navigation';
import { useSend } from '@/hooks/core/send';
import { useAction, useAppSelector, useSelectorFor } from '@/hooks/core/store';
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
  const update = useSend(liveUpdate.creators.fetch);
  const publish = useSend(livePublish.creators.fetch);
  const resetWizard = useAction(streamWizard.creators.reset);

  const openRecorder = () => {
    navigate('SocialBottomNavigator');
    navigate({
      routeName: 'StreamRecorder',
      key: `${liveId}StreamRecorder`,
      params: { liveId, liveFirstStart: true },
    });
    resetWizard();
  };
  /** A host who has left meanwhile is not taken on air. */
  const start = async (channelType: LiveChannelType) => {
    LayoutAnimation.easeInEaseOut();
    const show = { products, liveId, ...(title && { title }) };
    const updated = await update({ data: show, showErrorNotification: true });
    if (updated.kind !== 'done') {
      return;
    }
    const published = await publish({
      data: { liveId, channelType },
      showErrorNotification: true,
    });
    if (published.kind === 'done') {
      openRecorder();
    }
  };

  const isLoading = !!(isUpdating || isPublishing);
  return [start, isLoading, isLoading || !isConnected || products.length === 0] as const;
};
