import type { Slice } from '../kit';
import { brand } from './brand';
import { productSizeless } from './productSizeless';

export const catalogueSlices: readonly Slice[] = [brand, productSizeless];
