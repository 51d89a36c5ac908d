import { IS_IOS } from '@/config/build';
import { useNavigation } from '@/hooks/core/navigation';
import { useAppSelector } from '@/hooks/core/store';
import type { PageScroll } from '@/platform/pager';
import { auth } from '@/state/account/auth';

/** Pulled down beyond its first page, the deck opens the search. Only iOS lets it be pulled there. */
export const useFeedPullToSearch = (position: number) => {
  const { navigate } = useNavigation();
  const isSignedIn = useAppSelector(auth.selectors.selectIsAuthenticated);
  return IS_IOS && position === 0 && isSignedIn
    ? (scroll: PageScroll) => {
        if (scroll.position === -1 && scroll.offset < 0.95) {
          navigate('SearchBox');
        }
      }
    : undefined;
};
