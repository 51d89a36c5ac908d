import { useCallback, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useMountEffect } from '@/hooks/core/lifecycle';
import { isBrokenGoogleBot } from '@/platform/device';
import { VideoSurface, type VideoSurfaceProps } from '@/platform/video';
import { RemoteImage } from '@/ui/RemoteImage/RemoteImage';
import { ThumbImage } from '@/ui/RemoteImage/ThumbImage';

export type VideoViewProps = Omit<VideoSurfaceProps, 'uri' | 'ref' | 'onPlaybackChanged'> & {
  source?: { uri: string };
  videoRef?: VideoSurfaceProps['ref'];
  onPlayback?: VideoSurfaceProps['onPlaybackChanged'];
  /** Covers the video until its first frame is drawn. */
  poster?: string;
  blurHash?: string;
};

export function VideoView({
  source,
  videoRef,
  poster,
  blurHash,
  onLoad,
  onPlayback,
  ...props
}: VideoViewProps) {
  const uri = source?.uri;
  const [isCovered, setCovered] = useState(!!poster);
  useEffect(() => {
    // Without its video the page shows the still again.
    if (!uri && poster) {
      setCovered(true);
    }
  }, [uri, poster]);
  const load = useCallback(() => {
    setCovered(false);
    onLoad?.();
  }, [onLoad]);

  useMountEffect(() => {
    if (isBrokenGoogleBot) {
      onLoad?.();
    }
  });
  if (isBrokenGoogleBot) {
    return <ThumbImage url={poster} withoutExtension style={styles.fill} />;
  }
  return (
    <View style={styles.fill}>
      {uri && (
        <VideoSurface
          {...props}
          ref={videoRef}
          uri={uri}
          onLoad={load}
          onPlaybackChanged={onPlayback}
        />
      )}
      {isCovered && (
        <RemoteImage
          url={poster}
          blurHash={blurHash}
          withoutExtension
          priority="high"
          style={styles.fill}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  fill: { position: 'absolute', top: 0, left: 0, width: '100%', height: '100%' },
});
