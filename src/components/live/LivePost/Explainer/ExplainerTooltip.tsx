import type { ReactNode } from 'react';
import { Pressable, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Shape } from '@/platform/shape';
import { COLORS } from '@/theme/colors';
import { WindowPortal } from '@/ui/WindowPortal/WindowPortal';

const ARROW = { width: 47, height: 13 };
/** A peak that points down, with shoulders that merge into the box above it. */
const ARROW_PATH = 'M0 0H47C34 0 29 13 23.5 13C18 13 13 0 0 0Z';
const ARROW_INSET = 8;

/** From the tooltip's right edge to the tip of its arrow. */
export const TIP_OFFSET = ARROW_INSET + ARROW.width / 2;

type Props = { onClose: () => void; style: StyleProp<ViewStyle>; children: ReactNode };

/** A box with an arrow at its bottom right. A tap anywhere on it closes it. */
export function ExplainerTooltip({ onClose, style, children }: Props) {
  return (
    <WindowPortal useView>
      <View pointerEvents="box-none" style={[styles.tooltip, style]}>
        <Pressable role="button" onPress={onClose} style={styles.box}>
          {children}
        </Pressable>
        <View style={styles.arrow}>
          <Shape
            {...ARROW}
            path={ARROW_PATH}
            canvas={[0, 0, ARROW.width, ARROW.height]}
            fill={COLORS.primary}
          />
        </View>
      </View>
    </WindowPortal>
  );
}

const styles = StyleSheet.create({
  tooltip: { position: 'absolute' },
  box: { padding: 16, borderRadius: 12, backgroundColor: COLORS.primary },
  arrow: { alignSelf: 'flex-end', marginTop: -0.5, marginRight: ARROW_INSET },
});
