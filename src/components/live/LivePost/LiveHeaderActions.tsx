/*
 * Draws the round buttons of a show's header and picks them by the show's state in the store.
 * `LiveHeaderActions` reads flags by live id and mounts the buttons that apply; each button then
 * gets its own actions from hooks and reports nothing back. The player is reached through
 * `playerRef`, which is empty until a player fills it. Share, delete, invite and mute close the
 * keyboard before they act; the skip buttons, drawn for recordings, leave it alone.
 */
import { Keyboard, StyleSheet, View } from 'react-native';
import { SpeakerIcon, SpeakerMutedIcon } from '@/components/posts/SpeakerIcon/SpeakerIcon';
import { useNavigation } from '@/hooks/core/navigation';
import { useSend } from '@/hooks/core/send';
import { useAction, useAppSelector, useSelectorFor } from '@/hooks/core/store';
import { useDebounceCallback } from '@/hooks/core/timing';
import { useShareShow } from '@/hooks/live/useShareShow';
import { t } from '@/i18n/t';
import { showActionSheet } from '@/platform/actionSheet';
import { auth } from '@/state/account/auth';
import type { AppState } from '@/state/kit';
import { liveDelete } from '@/state/live/hostRequests';
import { live } from '@/state/live/live';
import { JUMP_BACKWARD, JUMP_FORWARD, videoAnimation2 } from '@/state/posts/videoAnimation2';
import { app } from '@/state/shell/app';
import { createOverlayIcon, RoundOverlayButton } from '../overlay/RoundOverlayButton';
import type { PlayerProps } from './LivePlayer';

const SIZE = 32;

const ShareIcon = createOverlayIcon('shareArrow', 20);

function LiveShareButton(show: { liveId: string; isVod?: boolean; isMy?: boolean }) {
  const open = useShareShow(show.liveId, show);
  const share = () => {
    Keyboard.dismiss();
    open();
  };
  return (
    <RoundOverlayButton
      size={SIZE}
      Icon={ShareIcon}
      accessibilityLabel={t('liveControls.share')}
      onPress={share}
    />
  );
}

/**
 * The sheet reports a choice by its place in this list, so `DELETE` and `CANCEL` must follow its
 * order: 0 is delete, 1 is cancel.
 */
const SHEET_OPTIONS = [t('postPreview.deletePost'), t('postPreview.cancel')];
const DELETE = 0;
const CANCEL = 1;

const DotsIcon = createOverlayIcon('dots', 24);

const DeleteLiveButton = ({ liveId }: { liveId: string }) => {
  const { goBack } = useNavigation();
  const userId = useAppSelector(auth.selectors.selectUserId) ?? '';
  const send = useSend(liveDelete.creators.fetch);
  const deleteLive = async () => {
    const { kind } = await send({
      data: { liveId, userId },
      successNotification: { title: t('stream.deleted') },
      showErrorNotification: true,
    });
    // A failed request keeps the page open, with an error notification; going back has to wait for
    // a deletion that went through.
    if (kind === 'done') {
      goBack();
    }
  };
  const ask = () => {
    Keyboard.dismiss();
    showActionSheet(
      { options: SHEET_OPTIONS, cancelButtonIndex: CANCEL, destructiveButtonIndex: DELETE },
      index => {
        if (index === DELETE) {
          void deleteLive();
        }
      },
    );
  };
  return (
    <RoundOverlayButton
      size={SIZE}
      Icon={DotsIcon}
      accessibilityLabel={t('stream.deleteStream')}
      onPress={ask}
    />
  );
};

const InviteIcon = createOverlayIcon('inviteFriend', 20);

const InviteToStreamButton = (params: { liveId: string; isVod: boolean; isMy: boolean }) => {
  const { navigate } = useNavigation();
  const open = () => {
    Keyboard.dismiss();
    // The key holds the live id: s1 gives `s1InviteToStream`, so the invite screens of two shows
    // have different keys.
    navigate({ routeName: 'InviteToStream', key: `${params.liveId}InviteToStream`, params });
  };
  return (
    <RoundOverlayButton
      size={SIZE}
      Icon={InviteIcon}
      accessibilityLabel={t('liveControls.invite')}
      onPress={open}
    />
  );
};

/**
 * Kept outside `LiveMuteButton` so that its identity holds between renders; a component made
 * inside would be mounted anew each time.
 */
const MutedIcon = ({ size }: { size?: number }) => (
  <View style={styles.muted}>
    <SpeakerMutedIcon size={size} />
  </View>
);

/** Mutes every video in the app, not only this show. */
const LiveMuteButton = () => {
  const isMuted = useAppSelector(app.selectors.selectMuted);
  const toggle = useAction(app.creators.mivoMuted);
  return (
    <RoundOverlayButton
      size={SIZE}
      Icon={isMuted ? MutedIcon : SpeakerIcon}
      iconSize={18}
      accessibilityLabel={t(isMuted ? 'liveControls.unmute' : 'liveControls.mute')}
      onPress={() => {
        Keyboard.dismiss();
        // No value is passed: the store works out the new state, so an outdated `isMuted` here
        // can't set the wrong one.
        toggle();
      }}
    />
  );
};

/**
 * The sign of `seconds` is the direction, since `seekBy` takes a relative step: from 40, forward
 * leads to 55 and back to 25.
 */
const SKIPS = {
  [JUMP_FORWARD]: {
    seconds: 15,
    Icon: createOverlayIcon('skipForward', 22),
    label: t('liveControls.skipForward'),
  },
  [JUMP_BACKWARD]: {
    seconds: -15,
    Icon: createOverlayIcon('skipBack', 22),
    label: t('liveControls.skipBack'),
  },
};

const SkipButton = ({
  liveId,
  playerRef,
  action,
}: PlayerProps & { action: keyof typeof SKIPS }) => {
  const { seconds, Icon, label } = SKIPS[action];
  const setJumped = useAction(videoAnimation2.creators.setJumped);
  // Of several quick taps the first counts and the rest are dropped: three in a row move the
  // player by 15, not 45. Without a mounted player the jump is still put in the store, but nothing
  // moves.
  const skip = useDebounceCallback(() => {
    setJumped({ action, id: liveId });
    playerRef.current?.seekBy(seconds);
  });
  return <RoundOverlayButton size={SIZE} Icon={Icon} accessibilityLabel={label} onPress={skip} />;
};

const { selectors } = live;

/**
 * The record must be in the store before the rest is asked. The other three checks are negations,
 * so a show that is not loaded yet could pass them.
 */
const selectHasButtons = (state: AppState, liveId: string) =>
  !!selectors.selectItem(state, liveId) &&
  !selectors.selectStreamStatus(state, liveId) &&
  !selectors.selectStreamNotActive(state, liveId) &&
  !selectors.selectIsScheduled(state, liveId);

/** The column of buttons at the header's right. A show that is still to come can only be shared. */
export function LiveHeaderActions({ liveId, playerRef }: PlayerProps) {
  const hasButtons = useSelectorFor(selectHasButtons, liveId);
  const isScheduled = useSelectorFor(selectors.selectShowCountdown, liveId);
  const isOffline = useSelectorFor(selectors.selectStreamStatus, liveId);
  const isMy = useSelectorFor(selectors.selectIsMyLive, liveId);
  const isVod = useSelectorFor(selectors.selectIsVod, liveId);
  // `selectHasButtons` is false for several reasons, so the countdown is asked for separately:
  // with it and without `isOffline` the share button remains, otherwise nothing is drawn.
  if (!hasButtons) {
    return isScheduled && !isOffline ? <LiveShareButton liveId={liveId} isMy={isMy} /> : null;
  }
  return (
    <>
      {isMy && isVod && <DeleteLiveButton liveId={liveId} />}
      <LiveShareButton liveId={liveId} isVod={isVod} isMy={isMy} />
      <InviteToStreamButton liveId={liveId} isVod={isVod} isMy={isMy} />
      <LiveMuteButton />
      {isVod && <SkipButton liveId={liveId} playerRef={playerRef} action={JUMP_FORWARD} />}
      {isVod && <SkipButton liveId={liveId} playerRef={playerRef} action={JUMP_BACKWARD} />}
    </>
  );
}

const styles = StyleSheet.create({
  muted: { opacity: 0.3 },
});
