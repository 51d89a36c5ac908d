import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { IncomingReactions } from '@/components/live/Hearts/IncomingReactions';
import { LiveShades } from '@/components/live/LiveShades';
import { middleLayerStyle } from '@/components/live/layers';
import { COLORS } from '@/theme/colors';
import { DarkThemeProvider } from '@/theme/theme';
import { ScreenHeader } from '@/ui/ScreenHeader/ScreenHeader';
import { RecorderOverlays } from './overlays/RecorderOverlays';
import { RecorderBottomPanel } from './RecorderBottomPanel';
import { RecorderControls } from './RecorderControls';
import { RecorderHeaderLeft, RecorderTitle } from './RecorderHeader';
import { RecorderStreamer } from './RecorderStreamer';
import { StartButtons } from './StartButtons';

export const StreamRecorderView = memo(({ liveId }: { liveId: string }) => (
  <DarkThemeProvider>
    <View style={styles.screen}>
      <ScreenHeader
        headerTransparent
        title={<RecorderTitle />}
        headerLeft={RecorderHeaderLeft}
        headerStyle={middleLayerStyle}
      >
        <RecorderStreamer />
        <LiveShades />
        <IncomingReactions liveId={liveId} />
        <StartButtons />
        <RecorderBottomPanel />
      </ScreenHeader>
      <RecorderControls />
      <RecorderOverlays />
    </View>
  </DarkThemeProvider>
));

const styles = StyleSheet.create({
  screen: { flex: 1, overflow: 'hidden', backgroundColor: COLORS.black },
});
