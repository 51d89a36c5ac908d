import { Config } from '@/config/build';
import { useNavigation } from '@/hooks/core/navigation';
import { useAppSelector } from '@/hooks/core/store';
import { trackPrivacy, trackTermsTapped } from '@/hooks/shell/tracking';
import { auth } from '@/state/account/auth';
import { useTheme } from '@/theme/theme';

type Track = typeof trackPrivacy;

const useOpenPage = (page: string, track: Track, context: string) => {
  const { navigate } = useNavigation();
  const isAuthenticated = useAppSelector(auth.selectors.selectIsAuthenticated);
  const name = useTheme(page, `${page}-dark`);
  return () => {
    track({ context, isAuthenticated });
    navigate('WebView', { source: { uri: `${Config.web}${name}?mobile=true` } });
  };
};

export const useOpenTerms = (context: string) =>
  useOpenPage('terms-static', trackTermsTapped, context);

export const useOpenPrivacy = (context: string) =>
  useOpenPage('privacy-static', trackPrivacy, context);
