import { arch, boutique, gallery, living, metro } from './indoors';
import { cafe, greenhouse, night, rooftop, sea, stairs, street } from './outdoors';
import type { Backdrop } from './stage';

export const backdrops = {
  apricotArch: arch({ wall: '#f2cfae', niche: '#e89f7a', floor: '#f3dcc2', leaf: '#5e8a63' }),
  lilacArch: arch({ wall: '#d9cdea', niche: '#f0b7a0', floor: '#e7dcee', leaf: '#4f7f78' }),
  morningStreet: street(['#f0c9a2', '#e8a88e', '#f3e2c4', '#c9d4c0'], '#d9cfc4', true),
  blueStreet: street(['#a9c3cf', '#e9d3ae', '#d99a86', '#b9c7a8'], '#cfc8c8', true),
  rosyStreet: street(['#ecb4a4', '#f4dfc0', '#c4cfd8', '#e6c290'], '#dccabc', false),
  cafe,
  rooftop,
  greenhouse,
  sea,
  night,
  stairs,
  metro,
  creamGallery: gallery({
    wall: '#efe6da',
    floor: '#c9a98a',
    art: ['#f4d9b8', '#e2603f', '#23566b', '#f0a93f'],
  }),
  sageGallery: gallery({
    wall: '#cdd8cb',
    floor: '#b79676',
    art: ['#f6ead6', '#e99a8a', '#7c4b6b', '#3f7f74'],
  }),
  blueLiving: living({ wall: '#b9cdd3', sofa: '#c9694c', floor: '#c99f7a', rug: '#f0cf9a' }),
  plumBoutique: boutique({
    wall: '#e7c3bd',
    floor: '#d9b49a',
    rail: ['#7c3f58', '#f0d9b5', '#c9573f', '#3f6b66', '#e8a94f', '#f4ece0', '#54679a'],
  }),
} satisfies Record<string, Backdrop>;

export type BackdropName = keyof typeof backdrops;

/** Rooms whose wall is close enough to show a person's shadow. */
export const walls: ReadonlySet<BackdropName> = new Set([
  'apricotArch',
  'lilacArch',
  'creamGallery',
  'sageGallery',
  'metro',
  'plumBoutique',
]);

/** Where the light is neither white nor warm, it colours people too. */
export const tints: Partial<Record<BackdropName, { shade: string; glow: string }>> = {
  rooftop: { shade: '#3b1a5c', glow: '#ffc78f' },
  night: { shade: '#160d40', glow: '#ff9cc4' },
  sea: { shade: '#1d3560', glow: '#fff3cf' },
  greenhouse: { shade: '#1f3a3f', glow: '#fdffdc' },
  stairs: { shade: '#5a1f3a', glow: '#fff0c8' },
};
