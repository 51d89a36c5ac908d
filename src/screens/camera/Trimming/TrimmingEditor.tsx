import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useVideoPause } from '@/components/posts/VideoPlayer/useVideoPause';
import { VideoView } from '@/components/posts/VideoPlayer/VideoView';
import { captureException } from '@/platform/errorReporting/report';
import type { VideoHandle } from '@/platform/video';
import { Thumbnails } from './Thumbnails';
import { MILLISECONDS_IN_SECOND, type Selection } from './Trimmer/geometry';
import { Trimmer } from './Trimmer/Trimmer';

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

const styles = StyleSheet.create({ trimmer: { position: 'absolute', alignSelf: 'center' } });
