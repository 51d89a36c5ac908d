import type { ShapeProps } from './types';

/** The browser draws outlines by itself. */
export const Shape = ({ path, canvas, width, height, fill }: ShapeProps) => (
  <svg width={width} height={height} viewBox={canvas.join(' ')} aria-hidden="true">
    <path d={path} fill={fill} fillRule="evenodd" />
  </svg>
);
