import { useAppSelector } from '@/hooks/core/store';
import { auth } from '@/state/account/auth';
import type { AppState } from '@/state/kit';

/** Whether a first answer is still to come. Only creators ask, so nobody else waits. */
export const useIsAwaited = (selectUnfetched: (state: AppState) => boolean) =>
  useAppSelector(state => !!auth.selectors.selectIsCreator(state) && selectUnfetched(state));
