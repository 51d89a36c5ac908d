import { darker, type Fabric, lighter } from '../ink/paint';

/** Clothes are cut on the rig's torso and limbs, so they sit on every build and turn with it. */

export type Neckline = 'crew' | 'wrap' | 'straps' | 'boat' | 'turtle' | 'shirt' | 'camp' | 'square';
/** `length` 0.5 ends at the elbow, 1 at the wrist; `wide` is the ease at the hem. */
export type Sleeve = { length: number; wide: number; puff?: number; cuff?: boolean };

export type Top = {
  kind: 'top';
  fabric: Fabric;
  neck: Neckline;
  /** Height of the hem: 540 is the waist, 480 the hip. */
  hem: number;
  ease: number;
  sleeve?: Sleeve;
  buttons?: boolean;
  pocket?: boolean;
};
export type Skirt = {
  kind: 'skirt';
  fabric: Fabric;
  hem: number;
  /** Half the width at the hem. */
  flare: number;
  pleats?: number;
  slit?: boolean;
  belt?: string;
};
type Dress = {
  kind: 'dress';
  top: Omit<Top, 'kind' | 'hem' | 'fabric'>;
  skirt: Omit<Skirt, 'kind' | 'fabric'>;
  fabric: Fabric;
};
export type Trousers = {
  kind: 'trousers';
  fabric: Fabric;
  thigh: number;
  knee: number;
  hem: number;
  crease?: boolean;
  seams?: string;
  belt?: string;
};
export type Coat = {
  kind: 'coat';
  fabric: Fabric;
  lining: string;
  hem: number;
  ease: number;
  flare: number;
  /** How far the fronts stand open, in degrees from the middle. */
  open: number;
  lapel: number;
  collar: 'notch' | 'rib';
  sleeve: Sleeve;
  pockets?: boolean;
  buttons?: string;
};
export type Garment = Top | Skirt | Dress | Trousers | Coat;

/** The height at which skirts and trousers are held. */
export const WAIST = 548;

export const shadeOf = (fabric: Fabric) => darker(fabric.colour, 0.5);
export const folds = (fabric: Fabric, paths: readonly string[], alpha = 0.3) =>
  `<path d="${paths.join('')}" fill="${shadeOf(fabric)}" opacity="${alpha}"/>`;
export const lights = (fabric: Fabric, paths: readonly string[]) =>
  `<path d="${paths.join('')}" fill="${lighter(fabric.colour, 0.75)}" opacity="${0.16 + (fabric.sheen ?? 0) * 0.4}"/>`;
