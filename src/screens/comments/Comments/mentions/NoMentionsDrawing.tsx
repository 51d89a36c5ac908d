import { StyleSheet, View } from 'react-native';
import { Shape } from '@/platform/shape';
import { COLORS } from '@/theme/colors';
import { useTheme } from '@/theme/theme';

const SIZE = { width: 200, height: 96 };
const CANVAS = [0, 0, SIZE.width, SIZE.height] as const;

const ring = (x: number, y: number, radius: number) =>
  `M${x - radius} ${y}a${radius} ${radius} 0 1 0 ${2 * radius} 0a${radius} ${radius} 0 1 0 ${-2 * radius} 0z`;

const BUBBLE =
  'M62 4h64a22 22 0 0 1 22 22v20a22 22 0 0 1-22 22H78L58 84l2-16a22 22 0 0 1-20-22V26A22 22 0 0 1 62 4z';
const DOTS = [72, 90, 108].map(x => ring(x, 36, 4.5)).join('');
const HANDLE = 'M149 72.5l3.5-3.5 15 15a2.5 2.5 0 0 1-3.5 3.5z';
const MAGNIFIER = ring(138, 58, 19) + ring(138, 58, 14.5) + HANDLE;

/** A speech bubble under a magnifier. */
export function NoMentionsDrawing() {
  return (
    <View aria-hidden>
      <Shape
        {...SIZE}
        canvas={CANVAS}
        path={BUBBLE + DOTS}
        fill={useTheme(COLORS.grey2, COLORS.grey15)}
      />
      <View style={StyleSheet.absoluteFill}>
        <Shape {...SIZE} canvas={CANVAS} path={MAGNIFIER} fill={COLORS.primary} />
      </View>
    </View>
  );
}
