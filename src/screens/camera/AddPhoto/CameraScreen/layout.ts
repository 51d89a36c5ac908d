import { useControlsLift } from '@/hooks/camera/useControlsLift';
import { useLayout } from '@/hooks/core/layout';
import { BUTTON_SIZES } from '@/ui/Button/looks';

export const SWITCHER_HEIGHT = 56;
export const SWITCHER_BOTTOM = 170;
/** From the middle of the side buttons down to "Kept items". */
export const KEPT_ITEMS_OFFSET = 52;

/** Where the middle of the side buttons is. On a small screen it rises, to keep clear of the modes. */
export const useSideControlsMiddle = () => {
  const { screenHeight } = useLayout();
  const switcherTop = screenHeight - useControlsLift() - SWITCHER_BOTTOM - SWITCHER_HEIGHT;
  return Math.min(screenHeight / 2, switcherTop - BUTTON_SIZES.medium.height - KEPT_ITEMS_OFFSET);
};
