import { useTheme } from '@/theme/theme';
import { useOpenWebPage } from '../account/signIn/legalPages';
import { trackTermsTapped } from '../shell/tracking';

/** Opens the page that says how credits are earned and used. */
export const useOpenCreditsTerms = (context: string) =>
  useOpenWebPage(useTheme('credits-mobile-light', 'credits-mobile'), trackTermsTapped, context);
