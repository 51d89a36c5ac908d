import Svg, { Path } from 'react-native-svg';
import type { ShapeProps } from './types';

/** One filled outline, sharp at any size. */
export function Shape({ path, canvas, width, height, fill }: ShapeProps) {
  return (
    <Svg width={width} height={height} viewBox={canvas.join(' ')}>
      <Path d={path} fill={fill} fillRule="evenodd" />
    </Svg>
  );
}
