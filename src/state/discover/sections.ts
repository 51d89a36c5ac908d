import type { NumberedPage } from '@/api/records/common';
import type { DiscoverQuery, ShopSlider } from '@/api/records/discover';
import { isRecord } from '@/utils/equality';
import { actionType, type ResultAction } from '../kit';
import { setDataImmutable } from '../kit/immutable';
import { getGroupKey } from './query';

/** A page of a search, or the slider that stands for its first page, with ids for its items. */
export type SearchPage = Partial<NumberedPage<string> & Omit<ShopSlider, 'data' | 'meta'>>;

/** One row of the shop or of a brand's page. Its items are in the search of its type, under `key`. */
export type ShopSection = Pick<SearchPage, 'label' | 'type' | 'componentType' | 'sort'> & {
  key: string;
  query: DiscoverQuery;
};

/** A slider in a list of several types: `id` holds the slider itself. */
export type SliderEntry = { id?: unknown; schema?: string } | null;

export const toSlider = (entry: SliderEntry): SearchPage => (isRecord(entry?.id) ? entry.id : {});

export const getSliderQuery = ({ sort, order, filters }: SearchPage): DiscoverQuery => ({
  sort,
  order,
  ...filters,
});

export const calculateUniqueSectionKey = (slider: SearchPage = {}) =>
  getGroupKey(getSliderQuery(slider));

export const getSections = (entries: readonly SliderEntry[]): ShopSection[] =>
  entries.map(toSlider).map(slider => ({
    label: slider.label || slider.name,
    query: getSliderQuery(slider),
    key: calculateUniqueSectionKey(slider),
    type: slider.type,
    componentType: slider.componentType,
    sort: slider.sort,
  }));

type SearchState<Page> = { data?: Readonly<Record<string, Page>> | null };
type SlidersAction<Member> = ResultAction<{ data?: Member[] } | null | undefined>;

/** A reducer that files sliders under their keys, each in the place of what was there. */
const updateSectionsBy =
  <Member>(getSliders: (members: Member[]) => SearchPage[]) =>
  <Page extends SearchPage>({ data }: SearchState<Page>, { payload }: SlidersAction<Member>) => {
    const pages = { ...data };
    for (const slider of getSliders(payload.data?.data ?? [])) {
      Object.assign(pages, { [calculateUniqueSectionKey(slider)]: slider });
    }
    return { data: setDataImmutable(data, pages) };
  };

/** Lets a search take the sliders of its type as first pages, so that rows and lists open filled. */
export const createReducersWhichPopulateDataFromShopSlidersBy = (type: ShopSlider['type']) => {
  const fromMixedList = updateSectionsBy((entries: SliderEntry[]) =>
    entries.filter(entry => entry?.schema === type).map(toSlider),
  );
  const fromPlainList = updateSectionsBy((sliders: SearchPage[]) =>
    sliders.filter(slider => slider.type === type),
  );
  return {
    [actionType('brand/trends', 'setData')]: fromMixedList,
    [actionType('departmentSliders', 'setData')]: fromMixedList,
    [actionType('discover/brandSliders', 'setData')]: fromPlainList,
    [actionType('discover/brandTrendingSliders', 'setData')]: fromPlainList,
  };
};
