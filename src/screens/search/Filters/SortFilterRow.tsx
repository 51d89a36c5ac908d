import { type RefObject, useEffect, useRef } from 'react';
import type { ScrollViewInstance } from 'react-native';
import {
  FilterPillLine,
  FilterPillPlaceholders,
  FilterRowSection,
} from '@/components/search/filters/FilterPill';
import { screenWidth } from '@/config/screen';
import { useAction, useAppSelector } from '@/hooks/core/store';
import { useAreOptionsLoading, useOptions } from '@/hooks/search/filterOptions';
import { t } from '@/i18n/t';
import { explainers, FILTERS_SORT } from '@/state/onboarding/explainers';
import { searchFilters } from '@/state/search/searchFilters';
import { ShimmerLoader } from '@/ui/ShimmerLoader/ShimmerLoader';
import { FilterItemPill } from './rows';

/** Milliseconds before the hint begins. */
const START_DELAY = 300;
/** Milliseconds before the sorts are scrolled aside, and before they are scrolled back. */
const STEP_DELAY = 600;

/** Once on each phone, scrolls the sorts aside and back to show that there are more. */
export const useSortScrollHint = (
  line: RefObject<Pick<ScrollViewInstance, 'scrollTo'> | null>,
  isShown: boolean,
) => {
  const wasSeen = useAppSelector(explainers.selectors.selectWasFiltersSortIntroSeen);
  const setIsVisible = useAction(explainers.creators.setIsVisible);
  const isArmed = isShown && !wasSeen;
  useEffect(() => {
    if (!isArmed) {
      return;
    }
    let isRunning = false;
    const end = () => {
      if (isRunning) {
        isRunning = false;
        setIsVisible({ type: FILTERS_SORT, isSeen: true });
      }
    };
    const timers = [
      setTimeout(() => {
        isRunning = true;
      }, START_DELAY),
      setTimeout(() => line.current?.scrollTo({ x: screenWidth }), START_DELAY + STEP_DELAY),
      setTimeout(
        () => {
          line.current?.scrollTo({ x: 0 });
          end();
        },
        START_DELAY + 2 * STEP_DELAY,
      ),
    ];
    // A hint that was cut short counts as seen.
    return () => {
      timers.forEach(clearTimeout);
      end();
    };
  }, [isArmed, line]);
};

export function SortFilterRow() {
  const sorts = useOptions(searchFilters.selectors.selectSort);
  const isLoading = useAreOptionsLoading() && sorts.length === 0;
  const line = useRef<ScrollViewInstance>(null);
  useSortScrollHint(line, !isLoading);
  return (
    <FilterRowSection title={t('filters.sort')}>
      <ShimmerLoader isLoading={isLoading}>
        <FilterPillLine ref={line}>
          {isLoading && <FilterPillPlaceholders count={3} />}
          {sorts.map(item => (
            <FilterItemPill key={item.label} type="sort" item={item} />
          ))}
        </FilterPillLine>
      </ShimmerLoader>
    </FilterRowSection>
  );
}
