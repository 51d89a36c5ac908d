import type { Slice } from '../kit';
import { collection } from './collection';
import { color } from './color';

export const discoverSlices: readonly Slice[] = [collection, color];
