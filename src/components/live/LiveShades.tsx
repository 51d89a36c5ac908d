import { useLayout } from '@/hooks/core/layout';
import { ScreenGradient } from '@/ui/ScreenGradient/ScreenGradient';

/** Twice the header's height: the lower half of the shade is too faint for its last line. */
const TOP_HEIGHT = 140;

/** Darkens a show's picture behind the white texts of its header and its chat. */
export function LiveShades() {
  const { topInset, screenHeight } = useLayout();
  return (
    <>
      <ScreenGradient top height={topInset + TOP_HEIGHT} />
      <ScreenGradient height={0.45 * screenHeight} />
    </>
  );
}
