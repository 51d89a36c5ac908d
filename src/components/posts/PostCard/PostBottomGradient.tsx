import { ScreenGradient } from '@/ui/ScreenGradient/ScreenGradient';
import { useProductSectionMargin } from './layout';

/** Keeps what stands at the foot of a page readable. */
export function PostBottomGradient({ inUserProfile }: { inUserProfile: boolean }) {
  return <ScreenGradient height={useProductSectionMargin(inUserProfile)} />;
}
