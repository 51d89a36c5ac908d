import { StyleSheet, View } from 'react-native';
import { useLayout } from '@/hooks/core/layout';
import { COLORS } from '@/theme/colors';
import { BackButton } from '@/ui/BackButton/BackButton';
import { topLayerStyle } from '../layers';
import { ITEM_SIZE } from '../layout';
import { LiveHeaderActions } from './LiveHeaderActions';
import type { PlayerProps } from './LivePlayer';
import { LiveStreamerTitle } from './LiveStreamerTitle';

/** Lies over every overlay, so that each of them has this way back. */
export function LiveHeader({ liveId, playerRef }: PlayerProps) {
  return (
    <View pointerEvents="box-none" style={[styles.header, { top: useLayout().topInset + 10 }]}>
      <View pointerEvents="box-none" style={styles.line}>
        <BackButton fill={COLORS.white} style={styles.back} />
        <LiveStreamerTitle liveId={liveId} />
      </View>
      <View pointerEvents="box-none" style={styles.actions}>
        <LiveHeaderActions liveId={liveId} playerRef={playerRef} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  header: {
    ...topLayerStyle,
    position: 'absolute',
    right: 0,
    left: 0,
    flexDirection: 'row',
    gap: 16,
    paddingHorizontal: 16,
  },
  line: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: 20, height: ITEM_SIZE },
  // A ground of its own: a planned show's poster may be as light as the arrow.
  back: { margin: -6, padding: 6, borderRadius: 16, backgroundColor: COLORS.grayTransparent },
  actions: { paddingTop: 12 },
});
