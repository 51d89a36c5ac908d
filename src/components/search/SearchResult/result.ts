import { Keyboard } from 'react-native';
import type { SearchInsights } from '@/api/records/common';
import { type CartSource, ITEM_SOURCE } from '@/hooks/catalogue/cartSource';
import { useTrack } from '@/hooks/catalogue/useTrack';
import { useNavigation } from '@/hooks/core/navigation';

export type ResultProps = { id: string; wide?: boolean };

/** Tells analytics that a product came into the cart from the search box or a page behind it. */
export const searchSource: CartSource = [{ sourceType: ITEM_SOURCE.SEARCH }];

/** Navigates to a result, and tells the search service of the click. */
export const useOpenResult = (insights: SearchInsights | null | undefined) => {
  const { navigate } = useNavigation();
  const trackClick = useTrack(insights);
  const open: typeof navigate = (...route) => {
    trackClick();
    // An open keyboard would cover a result that opens as a sheet.
    Keyboard.dismiss();
    navigate(...route);
  };
  return open;
};
