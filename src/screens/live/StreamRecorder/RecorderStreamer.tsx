/*
 * Keeps the publisher in step with the store. Settings such as camera, flash and mute go down as
 * props, while start and stop are commands given through a ref when `isStreaming` changes. What
 * the publisher reports comes back through callbacks that write status, frame rate and
 * interruptions to the store. The channel's type decides which publisher is mounted and what its
 * start command receives.
 */
import { useEffect, useRef } from 'react';
import { StyleSheet } from 'react-native';
import { IS_ANDROID, IS_IOS } from '@/config/build';
import { MODAL_ANIMATION_DURATION } from '@/config/layout';
import { showRestrictedCameraAlert } from '@/hooks/camera/pickers';
import { useActions, useAppSelector, useSelectorFor } from '@/hooks/core/store';
import { useEvent } from '@/hooks/core/useEvent';
import { AppError, captureException } from '@/platform/errorReporting/report';
import { LiveStreamer } from '@/platform/publisher';
import type { PublisherHandle, PublisherProps } from '@/platform/publisher/types';
import { LiveStreamerZIXI, type ZixiTarget } from '@/platform/publisher/zixi';
import { CHANNEL_TYPE } from '@/state/live/constants';
import { live } from '@/state/live/live';
import { streamRecorder } from '@/state/live/streamRecorder';
import { useHasWaited } from './delays';
import { useLiveId } from './hostedShow';
import { useNoAudioNotice } from './microphone';

const { creators, selectors } = streamRecorder;

const RETRIES = { maxRetry: 60, retryTime: 2 };

/** On Android a camera that starts during the screen's transition makes it stutter. */
const useShouldRender = () => useHasWaited(MODAL_ANIMATION_DURATION) || IS_IOS;

/** Starts and stops the publisher as `isStreaming` says, also one that is mounted later. */
const useCommands = <Target,>(target: Target) => {
  const publisher = useRef<PublisherHandle<Target>>(null);
  const isStreaming = useAppSelector(selectors.selectIsStreaming);
  // `start` reads the target when it is called, and the effect depends on `isStreaming` alone. A
  // target that changes during a broadcast therefore does not start it a second time.
  const start = useEvent(() => publisher.current?.start(target));
  // The effect also runs on mount, after React has filled the ref. That is how a flag set before
  // the camera was there still leads to a start.
  useEffect(() => {
    if (isStreaming) {
      start();
    } else if (isStreaming === false) {
      // The comparison is with `false` because undefined means that no command is due: before the
      // first start, and after `onInterruption`, which calls `setIsStreaming()` without a value.
      publisher.current?.stop();
    }
  }, [isStreaming]);
  return publisher;
};

/**
 * The two wrappers below supply the ref themselves, so callers must not pass one.
 */
type ChannelProps = Omit<PublisherProps, 'ref'>;

const RtmpStreamer = (props: ChannelProps) => (
  <LiveStreamer
    {...props}
    ref={useCommands(useSelectorFor(live.selectors.selectStreamName, useLiveId()))}
  />
);

/**
 * Here the start command takes a configuration object, where the RTMP publisher takes the stream's
 * name.
 */
const ZixiStreamer = (props: ChannelProps) => {
  const target = useSelectorFor(live.selectors.selectZixiStreamConfig, useLiveId());
  return <LiveStreamerZIXI {...props} ref={useCommands<ZixiTarget>(target)} />;
};

/**
 * A type that is neither of the two, also undefined, renders nothing. A change of type mounts
 * another component, whose effect then gives the start command afresh if the flag is set.
 */
const ChannelStreamerView = ({ channelType, ...props }: ChannelProps & { channelType?: string }) =>
  channelType === CHANNEL_TYPE.zixi ? (
    <ZixiStreamer {...props} />
  ) : (
    channelType === CHANNEL_TYPE.rtmp && <RtmpStreamer {...props} />
  );

/** The camera, and the broadcast of it to the show's channel. */
export function RecorderStreamer() {
  const liveId = useLiveId();
  const src = useSelectorFor(live.selectors.selectIngestUrl, liveId);
  const streamName = useSelectorFor(live.selectors.selectStreamName, liveId);
  const options = useSelectorFor(live.selectors.selectStreamConfig, liveId);
  const channelType = useSelectorFor(live.selectors.selectChannelType, liveId);
  const camera = useAppSelector(selectors.selectCamera);
  const flash = useAppSelector(selectors.selectIsFlashMode);
  const muted = useAppSelector(selectors.selectIsMuted);
  const isFinished = useAppSelector(selectors.selectIsStreamFinished);
  const [setStreamStatus, setFps, setIsStreaming] = useActions([
    creators.setStreamStatus,
    creators.setFps,
    creators.setIsStreaming,
  ]);
  const showNoAudioNotice = useNoAudioNotice();
  const shouldRender = useShouldRender();
  // On Android the end of a show unmounts the publisher; elsewhere it stays mounted and is stopped
  // by the flag. Without an ingest URL there is nothing to mount yet. The return must stay below
  // the hooks.
  if ((IS_ANDROID && isFinished) || !shouldRender || !src) {
    return null;
  }

  const report = ({ error }: { error: unknown }) => {
    // Whoever knows the stream's name can publish to the channel. The error reporter masks the
    // field `streamName`, but not a text that quotes it.
    const text = streamName ? String(error).replaceAll(streamName, '***') : String(error);
    captureException(new AppError('onError', 'VideoStreamerError'), {
      extra: { options, error: text, streamName, liveId },
    });
  };
  return (
    <ChannelStreamerView
      {...RETRIES}
      channelType={channelType}
      src={src}
      camera={camera}
      flash={flash}
      muted={muted}
      options={options}
      onStatus={({ status }) => setStreamStatus(status)}
      onStreamStatus={({ currentFps }) => setFps(currentFps)}
      onInterruption={() => setIsStreaming()}
      onError={report}
      onRefused={device =>
        device === 'camera' ? showRestrictedCameraAlert() : showNoAudioNotice()
      }
      style={StyleSheet.absoluteFill}
    />
  );
}
