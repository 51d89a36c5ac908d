import { useAction, useAppSelector } from '@/hooks/core/store';
import { useEvent } from '@/hooks/core/useEvent';
import { useLoad } from '@/hooks/core/useTryAgain';
import { JEAN_EU_UNIT, JEAN_US_UNIT } from '@/state/account/measurements';
import { sizeMap } from '@/state/onboarding/sizeMap';

const { selectHasData, selectJeansSizeOptions, selectJeansSizeEUmap, selectJeansSizeUSmap } =
  sizeMap.selectors;

export type JeansUnit = typeof JEAN_EU_UNIT | typeof JEAN_US_UNIT;
type Unit = JeansUnit | null | undefined;

export function useFetchSizeMap() {
  const hasData = useAppSelector(selectHasData);
  const fetch = useAction(sizeMap.creators.fetch);
  const load = () => {
    if (!hasData) {
      fetch();
    }
  };
  useLoad(load, [hasData], useAppSelector(sizeMap.selectors.selectHasFailedToLoad));
}

/** The sizes of each system, what takes chosen ones to another system, and whether both are known. */
export function useJeansSizeOptions() {
  useFetchSizeMap();
  const maps = {
    [JEAN_EU_UNIT]: useAppSelector(selectJeansSizeEUmap),
    [JEAN_US_UNIT]: useAppSelector(selectJeansSizeUSmap),
  };
  // A size that the other system lacks is dropped.
  const convert = useEvent((to: Unit, from: Unit, sizes: readonly string[]) =>
    to && from && to !== from ? sizes.flatMap(size => maps[from]?.[size] ?? []) : sizes,
  );
  return [useAppSelector(selectJeansSizeOptions), convert, useAppSelector(selectHasData)] as const;
}
