import { BOTTOM_SECTION_POSITION } from '@/config/capture';
import { useLayout } from '@/hooks/core/layout';

/** How far the controls at the bottom rise, so that the phone's own buttons don't cover them. */
export const useControlsLift = () => Math.max(0, useLayout().bottomInset - BOTTOM_SECTION_POSITION);
