/** Every picture's place in service/media and its size: what is drawn and what is listed agree. */

export type Format = { file: string; width: number; height: number };

const format =
  (name: (id: string) => string, width: number, height: number) =>
  (id: string): Format => ({ file: name(id), width, height });

export const formats = {
  clip: format(id => `looks/${id}.mp4`, 540, 960),
  poster: format(id => `looks/${id}.webp`, 540, 960),
  packshot: format(id => `products/${id}.webp`, 720, 720),
  portrait: format(id => `people/${id}.webp`, 240, 240),
  mark: format(id => `brands/${id}.webp`, 200, 200),
  banner: format(id => `brands/${id}-banner.webp`, 1080, 480),
  cover: format(id => `collections/${id}.webp`, 1080, 600),
  department: format(id => `departments/${id}.webp`, 560, 480),
  wideDepartment: format(id => `departments/${id}.webp`, 1080, 440),
};
