import { VALUES } from '@/config/cosmetics';
import { useNavigationParam } from '@/hooks/core/navigation';
import { useCloseScreen } from '@/hooks/core/useCloseScreen';
import { useCosmeticsPreference } from './useCosmeticsPreference';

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
