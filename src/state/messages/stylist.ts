import { fetchStylist } from '@/api/endpoints/messages';
import { type AppState, makeApiDuck } from '../kit';

const duck = makeApiDuck('stylist', { endpoint: fetchStylist });

const selectText = (field: 'name' | 'picture') => (state: AppState) =>
  duck.selectors.selectData(state)?.user?.[field] ?? '';

/** Who advises the customer. */
export const stylist = {
  ...duck,
  selectors: {
    ...duck.selectors,
    selectStylistName: selectText('name'),
    selectStylistPicture: selectText('picture'),
  },
};
