import { Image } from 'expo-image';
import { createVideoPlayer, type VideoThumbnail } from 'expo-video';
import { useEffect, useState } from 'react';
import { PixelRatio, StyleSheet, View } from 'react-native';
import { captureException } from '../errorReporting/report';
import { useCurrentRef } from '../useCurrentRef';
import { VideoTools } from '.';
import { getFrameTimes } from './frames';
import type { VideoThumbnailsProps } from './types';

const readFrames = async (uri: string, width: number, height: number) => {
  const { duration } = await VideoTools.getVideoMetadata(uri);
  const player = createVideoPlayer(null);
  try {
    // On iOS `replaceAsync` ends before the player has the clip, and an empty player gives no frames.
    const hasClip = new Promise(done =>
      player.addListener('sourceChange', ({ source }) => source && done(source)),
    );
    await Promise.all([player.replaceAsync(uri), hasClip]);
    return await player.generateThumbnailsAsync(getFrameTimes(duration, width, height), {
      // A tall frame is cropped to its middle, and must still be sharp.
      maxHeight: PixelRatio.getPixelSizeForLayoutSize(2 * height),
    });
  } finally {
    player.release();
  }
};

export function VideoThumbnails({ src, width, height, onLoad }: VideoThumbnailsProps) {
  const [frames, setFrames] = useState<readonly VideoThumbnail[]>([]);
  const latest = useCurrentRef(onLoad);
  useEffect(() => {
    readFrames(src, width, height)
      .then(setFrames, captureException)
      .finally(() => latest.current?.());
  }, [src, width, height]);
  return (
    <View style={[styles.strip, { width, height }]}>
      {frames.map(frame => (
        <Image key={frame.requestedTime} source={frame} contentFit="cover" style={styles.frame} />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({ strip: { flexDirection: 'row' }, frame: { flex: 1 } });
