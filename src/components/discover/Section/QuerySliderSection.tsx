import { type ComponentType, useMemo } from 'react';
import type { DiscoverQuery } from '@/api/records/discover';
import { useFirstAnswer } from '@/hooks/discover/useFirstAnswer';
import { DEFAULT_LIMIT } from '@/state/discover/constants';
import { getGroupKey } from '@/state/discover/query';
import { SEARCHES } from '@/state/discover/searches';
import type { SectionHeaderProps } from './DiscoverSectionHeader';
import { ShopSectionSlider } from './ShopSectionSlider';

type Props = {
  type: 'product' | 'post';
  label?: string;
  /** Memoize it: the row is drawn again whenever this is another object. */
  query: DiscoverQuery;
  SectionHeader?: ComponentType<SectionHeaderProps>;
};

const FIRST_PAGE = { page: 1, limit: DEFAULT_LIMIT, order: 'desc' };

/** A row that asks for the first page of its own search. */
export function QuerySliderSection({ type, label, query, SectionHeader }: Props) {
  const section = useMemo(
    () => ({ key: getGroupKey(query), type, label, query }),
    [type, label, query],
  );
  const isLoading = useFirstAnswer(SEARCHES[type], { ...FIRST_PAGE, ...query }, section.key);
  return <ShopSectionSlider {...{ section, isLoading, SectionHeader }} />;
}
