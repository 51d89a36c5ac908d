/** In a browser a picture also has its `file`, without which a form can't send it. */
export type Picture = { uri: string; width: number; height: number; file?: Blob };

/** What to keep of a picture, in its own pixels. */
export type CropRectangle = {
  offset: { x: number; y: number };
  size: { width: number; height: number };
};

export type Edits = {
  crop?: CropRectangle;
  /** A wider picture is scaled down to this, after the crop. */
  maxWidth?: number;
  /** From 0 to 1. */
  quality?: number;
  includeBase64?: boolean;
};

/** Writes an upright JPEG, whatever the source's format. The source stays. */
export type EditImage = (uri: string, edits: Edits) => Promise<Picture & { data?: string }>;
