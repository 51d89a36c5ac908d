import { memo, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useVideoPause } from '@/components/posts/VideoPlayer/useVideoPause';
import { VideoView } from '@/components/posts/VideoPlayer/VideoView';
import { captureException } from '@/platform/errorReporting/report';
import type { VideoHandle } from '@/platform/video';
import { VideoThumbnails } from '@/platform/videoTools/VideoThumbnails';
import { DarkThemeProvider } from '@/theme/theme';
import { StretchLoaderPlaceholder } from '@/ui/ShimmerLoader/LoaderPlaceholder';
import { ShimmerLoader } from '@/ui/ShimmerLoader/ShimmerLoader';
import {
  MILLISECONDS_IN_SECOND,
  type Selection,
  TRIMMER_HEIGHT,
  TRIMMER_WIDTH,
} from './Trimmer/geometry';
import { Trimmer } from './Trimmer/Trimmer';

const SIZE = { width: TRIMMER_WIDTH, height: TRIMMER_HEIGHT };

/** The clip's frames. Until they are drawn, a placeholder pushes them out of sight. */
const Thumbnails = memo(({ uri }: { uri: string }) => {
  const [isLoading, setLoading] = useState(true);
  return (
    // In the light theme the placeholder would be as white as the handles.
    <DarkThemeProvider>
      <ShimmerLoader isLoading={isLoading} style={styles.strip}>
        <StretchLoaderPlaceholder {...SIZE} marginBottom={0} />
        <VideoThumbnails {...SIZE} src={uri} onLoad={() => setLoading(false)} />
      </ShimmerLoader>
    </DarkThemeProvider>
  );
});

type Props = {
  uri: string;
  duration: number;
  audioChannel: boolean;
  /** From the bottom of the screen to the trimmer. */
  bottom: number;
  onChange: (selection: Selection) => void;
};

/** The clip, playing the selected part over and over, under the trimmer. */
export function TrimmingEditor({ uri, duration, audioChannel, bottom, onChange }: Props) {
  const player = useRef<VideoHandle>(null);
  const [isDragging, setDragging] = useState(false);
  const [paused] = useVideoPause(!isDragging);
  return (
    <>
      <VideoView
        source={{ uri }}
        videoRef={player}
        paused={paused}
        muted={!audioChannel}
        // A player that has reached its end stays there, also after the trimmer's seek.
        repeat
        resizeMode="cover"
        onError={captureException}
      />
      <View style={[styles.trimmer, { bottom }]}>
        <Trimmer
          videoLength={duration * MILLISECONDS_IN_SECOND}
          seek={seconds => player.current?.seek(seconds)}
          onDragStart={() => setDragging(true)}
          onDragEnd={() => setDragging(false)}
          onChange={onChange}
        >
          <Thumbnails uri={uri} />
        </Trimmer>
      </View>
    </>
  );
}

const styles = StyleSheet.create({
  trimmer: { position: 'absolute', alignSelf: 'center' },
  strip: { ...SIZE, flexDirection: 'row', overflow: 'hidden' },
});
