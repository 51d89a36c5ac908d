import { useAppSelector } from '@/hooks/core/store';
import { auth } from '@/state/account/auth';

/** The customer's credits, or what a guest's votes have earned so far. */
export const useGetTotalCredits = () => useAppSelector(auth.selectors.selectTotalCredits);
