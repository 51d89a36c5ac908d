import { useLayout } from '@/hooks/core/layout';
import { Shape } from '@/platform/shape';
import { COLORS } from '@/theme/colors';
import { WindowPortal } from '@/ui/WindowPortal/WindowPortal';

type Props = { x: number; y: number; size: number };

/** Dims the screen but for a circle around a point. Every touch goes through to the page. */
export function ExplainerSpotlight({ x, y, size }: Props) {
  const { screenWidth: width, screenHeight: height } = useLayout();
  const r = size / 2;
  const screen = `M0 0H${width}V${height}H0Z`;
  const hole = `M${x - r} ${y}a${r} ${r} 0 1 0 ${size} 0a${r} ${r} 0 1 0 ${-size} 0Z`;
  return (
    <WindowPortal useView untouchable>
      <Shape
        path={screen + hole}
        canvas={[0, 0, width, height]}
        width={width}
        height={height}
        fill={COLORS.snackbarColor}
      />
    </WindowPortal>
  );
}
