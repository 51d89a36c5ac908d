/*
 * Opens the terms or the privacy page in the `WebView` screen, in the variant that `useTheme`
 * picks, and tells analytics whether the customer was signed in.
 */
import { Config } from '@/config/build';
import { useNavigation } from '@/hooks/core/navigation';
import { useAppSelector } from '@/hooks/core/store';
import { trackPrivacy, trackTermsTapped } from '@/hooks/shell/tracking';
import { auth } from '@/state/account/auth';
import { useTheme } from '@/theme/theme';

type Track = typeof trackPrivacy;

/** Opens a page of the service's web site, and tells analytics. */
export const useOpenWebPage = (name: string, track: Track, context: string) => {
  const { navigate } = useNavigation();
  const isAuthenticated = useAppSelector(auth.selectors.selectIsAuthenticated);
  return () => {
    track({ context, isAuthenticated });
    // Nothing is put between base and name, so `Config.web` has to end in a slash; 'terms-static'
    // adds `terms-static?mobile=true` to it.
    navigate('WebView', { source: { uri: `${Config.web}${name}?mobile=true` } });
  };
};

export const useOpenTerms = (context: string) =>
  useOpenWebPage(useTheme('terms-static', 'terms-static-dark'), trackTermsTapped, context);

export const useOpenPrivacy = (context: string) =>
  useOpenWebPage(useTheme('privacy-static', 'privacy-static-dark'), trackPrivacy, context);
