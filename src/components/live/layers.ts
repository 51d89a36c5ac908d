// What lies over a show's picture: controls on the middle layer, whole overlays on the top one.

const middleLayer = 1;
const topLayer = 2;

export const middleLayerStyle = { zIndex: middleLayer } as const;
export const topLayerStyle = { zIndex: topLayer } as const;
