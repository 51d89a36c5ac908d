import { ScreenGradient } from '@/ui/ScreenGradient/ScreenGradient';
import { useProductSectionMargin } from './layout';

/** Keeps what stands at the foot of a page readable. */
export const PostBottomGradient = ({ inUserProfile }: { inUserProfile: boolean }) => (
  <ScreenGradient height={useProductSectionMargin(inUserProfile)} />
);
