import { createSelector } from 'reselect';
import { getConfigSizeMap } from '@/api/endpoints/shell';
import { type AppState, makeApiDuck } from '../kit';

const duck = makeApiDuck('config/sizeMap', {
  endpoint: getConfigSizeMap,
  dontResetOnLogoutSuccess: true,
});
const { selectData } = duck.selectors;

const NO_SIZES: Readonly<Record<string, string>> = {};

/** Each size of one system, with what it is called in the other. */
const selectJeansMap = (unit: 'eu' | 'us') => (state: AppState) =>
  selectData(state)?.[unit]?.jeansSize ?? NO_SIZES;
const selectJeansSizeEUmap = selectJeansMap('eu');
const selectJeansSizeUSmap = selectJeansMap('us');

const toOptions = (sizes: string[], toEuSize: (size: string) => unknown) =>
  sizes
    .sort((a, b) => Number(toEuSize(a)) - Number(toEuSize(b)))
    .map(size => ({ value: size, label: size }));

/** The jeans sizes that there are, in the European and the US system. */
export const sizeMap = {
  ...duck,
  selectors: {
    ...duck.selectors,
    selectJeansSizeEUmap,
    selectJeansSizeUSmap,
    /** From small to large. */
    selectJeansSizeOptions: createSelector(
      [selectJeansSizeEUmap, selectJeansSizeUSmap],
      (eu, us) => ({
        eu: toOptions(Object.keys(eu), size => size),
        us: toOptions(Object.keys(us), size => us[size]),
      }),
    ),
    selectHasData: (state: AppState) => !!selectData(state)?.eu && !!selectData(state)?.us,
  },
};
