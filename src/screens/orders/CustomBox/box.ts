import { useNavigationParam } from '@/hooks/core/navigation';
import { useSelectorFor } from '@/hooks/core/store';
import type { AppState } from '@/state/kit';

export const HOW_I_WEAR_IT = 'howIWearIt';
export const WHAT_IS_INSIDE = 'whatIsInside';

/** Without the phone's top inset, which is added to it. */
export const COVER_HEIGHT = 240;

/** Missing while a link's share name is being looked up. */
export const useBoxId = () => useNavigationParam('CustomBox', 'boxId');

export const useCategory = () => useNavigationParam('CustomBox', 'category') ?? HOW_I_WEAR_IT;

/** Reads the screen's box. */
export const useBox = <Value>(
  select: (state: AppState, boxId: string | null | undefined) => Value,
) => {
  const boxId = useBoxId();
  return useSelectorFor(select, boxId);
};
