import { memo, useState } from 'react';
import { StyleSheet } from 'react-native';
import { VideoThumbnails } from '@/platform/videoTools/VideoThumbnails';
import { DarkThemeProvider } from '@/theme/theme';
import { StretchLoaderPlaceholder } from '@/ui/ShimmerLoader/LoaderPlaceholder';
import { ShimmerLoader } from '@/ui/ShimmerLoader/ShimmerLoader';
import { TRIMMER_HEIGHT, TRIMMER_WIDTH } from './Trimmer/geometry';

const SIZE = { width: TRIMMER_WIDTH, height: TRIMMER_HEIGHT };

/** The clip's frames. Until they are drawn, a placeholder pushes them out of sight. */
export const Thumbnails = memo(({ uri }: { uri: string }) => {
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

const styles = StyleSheet.create({
  strip: { ...SIZE, flexDirection: 'row', overflow: 'hidden' },
});
