import type { CosmeticsPreference } from '@/api/records/social';
import { useAction, useAppSelector, useGetState } from '@/hooks/core/store';
import { auth } from '@/state/account/auth';
import { updateCosmeticsPreference } from '@/state/account/updateCosmeticsPreference';
import type { AppState } from '@/state/kit';
import { pendingCosmetics } from '@/state/onboarding/pendingCosmetics';

const selectLatest = (state: AppState) =>
  pendingCosmetics.selectors.selectPreference(state) ??
  auth.selectors.selectCosmeticsPreference(state);

/**
 * The preference as the customer last chose it, and what changes it. A change shows at once and is
 * taken back if it fails. It replaces the request before it, and so carries that one's change too.
 */
export function useCosmeticsPreference() {
  const getState = useGetState();
  const send = useAction(updateCosmeticsPreference.creators.fetch);
  const update = (change: CosmeticsPreference) =>
    send({ data: { ...selectLatest(getState()), ...change } });
  return [useAppSelector(selectLatest), update] as const;
}
