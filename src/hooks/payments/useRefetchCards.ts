import { useActions } from '@/hooks/core/store';
import { auth } from '@/state/account/auth';
import { cards } from '@/state/payments/cards';

/** For after a card was saved. The customer's record says whether their card is authorised. */
export const useRefetchCards = () => {
  const [fetchCards, fetchUser] = useActions([cards.creators.fetch, auth.creators.fetch]);
  return () => {
    fetchCards();
    fetchUser();
  };
};
