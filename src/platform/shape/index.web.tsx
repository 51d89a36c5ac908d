import type { ShapeProps } from './types';

/** The browser draws outlines by itself. */
export function Shape({ path, canvas, width, height, fill }: ShapeProps) {
  return (
    <svg width={width} height={height} viewBox={canvas.join(' ')} aria-hidden="true">
      <path d={path} fill={fill} fillRule="evenodd" />
    </svg>
  );
}
