import type { Slice } from '../kit';
import { productSize } from './productSize';

export const closetSlices: readonly Slice[] = [productSize];
