import type { SelectedFilters } from '@/api/records/discover';
import { useNavigation, useNavigationParam } from '@/hooks/core/navigation';

export const useResultType = () => useNavigationParam('SearchBoxViewMore', 'type') ?? '';

/** The page's filters live in its route, and so end with it. */
export const useChosenFilters = () => {
  const { setParams } = useNavigation();
  const setFilters = (filters: SelectedFilters | undefined) => setParams({ filters });
  return [useNavigationParam('SearchBoxViewMore', 'filters'), setFilters] as const;
};
