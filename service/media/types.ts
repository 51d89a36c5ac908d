/** Files are named relative to this folder. */
type Picture = { file: string; width: number; height: number };
export type MediaPerson = { id: string; firstName: string; userName: string; portrait: Picture };
export type MediaBrand = {
  id: string;
  name: string;
  colour: string;
  mark: Picture;
  banner: Picture;
};
export type MediaColour = { name: string; hex: string };
/** A product in one colour. */
export type MediaProduct = {
  id: string;
  /** The same for all colours of a product. */
  styleId: string;
  name: string;
  brandId: string;
  colourName: string;
  /** The picture's mean colour. */
  colour: string;
  /** US dollars. */
  price: number;
  picture: Picture;
};
export type MediaLook = {
  id: string;
  personId: string;
  productIds: readonly string[];
  /** The picture's mean colour, to show until the poster is there. */
  colour: string;
  /** The exact first frame of the clip. */
  poster: Picture;
  video: Picture & { seconds: number; bytes: number };
};
export type MediaCollection = {
  id: string;
  title: string;
  productIds: readonly string[];
  cover: Picture;
};
export type MediaDepartment = { id: string; picture: Picture; colour: string };
