import { MODAL_ANIMATION_DURATION } from '@/config/layout';
import { useMountEffect } from '@/hooks/core/lifecycle';
import { useNavigation, useRouteParams } from '@/hooks/core/navigation';
import { useAction, useAppSelector, useGetState, useSelectorFor } from '@/hooks/core/store';
import { useDebounceCallback } from '@/hooks/core/timing';
import {
  getSharedPost,
  useTrackPostShared,
  useTrackProfileShared,
} from '@/hooks/posts/trackShared';
import { useNotification } from '@/hooks/shell/notices';
import { t } from '@/i18n/t';
import { ACTION_NAMES } from '@/platform/analytics/events';
import { ACTION_CHOICES } from '@/platform/analytics/eventValues';
import { track } from '@/platform/analytics/track';
import { copyText } from '@/platform/clipboard';
import { shareText } from '@/platform/share';
import type { RouteParams } from '@/routes/params';
import { auth } from '@/state/account/auth';
import { liveNotifyShared } from '@/state/live/liveNotifyShared';
import { post } from '@/state/posts/post';
import { app } from '@/state/shell/app';
import { modal } from '@/state/shell/modal';
import {
  OPTION_COPY,
  OPTION_REPORT,
  OPTION_SAVE,
  OPTION_SHARE,
  ShareMediaView,
  type ShareOption,
} from './ShareMediaView';
import { useSaveVideo } from './useSaveVideo';

type Shared = NonNullable<RouteParams<'ShareMedia'>>;

/** Tracks that the sheet opened. Returns a function that tracks its closing without a choice. */
const useTrackShareMediaLoaded = ({ context, postId }: Shared) => {
  useMountEffect(() => track(ACTION_NAMES.SHARE_MEDIA_LOADED, { context, postId }));
  return () => track(ACTION_NAMES.SHARE_MEDIA_CLOSED, { context, postId });
};

const useTrackShareOptionPressed = ({ context, postId }: Shared) => {
  const getState = useGetState();
  return (option: ShareOption) => {
    const state = getState();
    track(ACTION_NAMES.SHARE_MEDIA_OPTION_PRESSED, {
      context,
      option,
      ...getSharedPost(state, postId),
      postedByMe: post.selectors.selectIsMyPost(state, postId),
      isAuthenticated: auth.selectors.selectIsAuthenticated(state),
    });
  };
};

/** The options for what is shared, in the order in which they stand. */
const useOptions = ({ postId, userId, liveId }: Shared): readonly ShareOption[] => {
  const isSaveEnabled = useAppSelector(app.selectors.selectIsSaveVideoEnabled);
  const isImage = useSelectorFor(post.selectors.selectIsImagePost, postId);
  const when = (isOffered: unknown, option: ShareOption) => (isOffered ? [option] : []);
  return [
    ...when(postId || userId || liveId, OPTION_REPORT),
    ...when(isSaveEnabled && postId && !isImage, OPTION_SAVE),
    OPTION_COPY,
    OPTION_SHARE,
  ];
};

/** Tells somebody else's running show that it was shared. */
const useNotifyLive = ({ liveId, isMy, isVod }: Shared) => {
  const isSignedIn = useAppSelector(auth.selectors.selectIsAuthenticated);
  const notify = useAction(liveNotifyShared.creators.fetch);
  return () => {
    if (isSignedIn && liveId && !isMy && !isVod) {
      notify({ data: { fittingRoomId: liveId } });
    }
  };
};

const useReport = ({ postId, userId, liveId }: Shared) => {
  const open = useAction(modal.creators.open);
  const type = postId ? 'post' : userId ? 'user' : 'live';
  return () =>
    open({ routeName: 'Report', params: { type, postId, userId, liveId, dismissable: true } });
};

/** The sheet through which a post, a profile or a live show is shared. */
export default function ShareMedia() {
  const shared = (useRouteParams() ?? {}) as Shared;
  const { message = '', postId, userId, context } = shared;
  const { goBack } = useNavigation();
  const { show } = useNotification();
  const notifyLive = useNotifyLive(shared);

  const trackClosed = useTrackShareMediaLoaded(shared);
  const trackOption = useTrackShareOptionPressed(shared);
  const trackPost = useTrackPostShared(postId);
  const trackProfile = useTrackProfileShared(userId, context, ACTION_CHOICES.INTERACTION.TAP);
  const trackShared = postId ? trackPost : trackProfile;

  const copy = async () => {
    notifyLive();
    await copyText(message);
    show({ title: t('shareModal.linkCopied') });
  };
  const share = async () => {
    const outcome = await shareText(message);
    switch (outcome.kind) {
      case 'cancelled':
        return;
      case 'copied':
        trackShared('Copy');
        show({ title: t('shareModal.linkCopied') });
        break;
      case 'shared':
        trackShared(outcome.channel);
        show({ title: t('shareModal.linkShared') });
    }
    notifyLive();
  };
  const orSayThatItFailed = (run: () => Promise<void>) => () =>
    run().catch(() => show({ title: t('defaultError') }));

  const actions: Record<ShareOption, () => void> = {
    report: useReport(shared),
    save: useSaveVideo(postId),
    copy: orSayThatItFailed(copy),
    // The system's sheet can only open once this one is gone.
    share: () => void setTimeout(orSayThatItFailed(share), MODAL_ANIMATION_DURATION),
  };
  const choose = useDebounceCallback((option: ShareOption) => {
    goBack();
    trackOption(option);
    actions[option]();
  });

  return (
    <ShareMediaView
      message={message}
      options={useOptions(shared)}
      onPress={choose}
      onClose={trackClosed}
    />
  );
}
