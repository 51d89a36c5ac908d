import type { CosmeticsPreference } from '@/api/records/social';
import { VALUES } from '@/config/cosmetics';
import { useNavigationParam } from '@/hooks/core/navigation';
import { useAction, useAppSelector, useGetState } from '@/hooks/core/store';
import { useCloseScreen } from '@/hooks/core/useCloseScreen';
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

type Route = 'EditCosmeticsPreferenceSelect' | 'FeedCosmeticsPreferencesSelect';

/** What a sheet that asks for one field of the preference shows and does, by its route's parameters. */
export function useCosmeticsQuestion(route: Route) {
  const field = useNavigationParam(route, 'field', '');
  const goBackOnSave = useNavigationParam(route, 'goBackOnSave');
  const close = useCloseScreen();
  const [preference, update] = useCosmeticsPreference();
  return {
    label: useNavigationParam(route, 'label'),
    options: Object.hasOwn(VALUES, field) ? (VALUES[field] ?? []) : [],
    chosen: new Map(Object.entries(preference)).get(field),
    pick: (option: string) => {
      update({ [field]: option });
      if (goBackOnSave) {
        close();
      }
    },
  };
}
