export type ShapeProps = {
  /** The outline, in the SVG path language. Where it crosses itself, holes stay open. */
  path: string;
  /** Left, top, width and height of the canvas that the outline is drawn on. */
  canvas: readonly [number, number, number, number];
  width: number;
  height: number;
  fill: string;
};
