import { useLayout } from '@/hooks/core/layout';
import { ScreenGradient } from '@/ui/ScreenGradient/ScreenGradient';

/** Twice the header, whose last line would else stand where the shade has faded out. */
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
