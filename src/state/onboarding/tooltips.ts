import { feed } from '../feed/feed';
import { type AppState, createLocalSlice } from '../kit';

const _product = 'product';
const _brand = 'brand';
const _cart = 'cart';
const _credits = 'credits';
const _userProfile = 'userProfile';

/** The order in which they take their turns. Each shows a part of the Feed's page. */
const TOOLTIPS = [_product, _brand, _cart, _credits, _userProfile] as const;
type Tooltip = (typeof TOOLTIPS)[number];

/** Looks for which a tooltip stays the current one. */
const VIEWS = 3;

const slice = createLocalSlice('tooltips', {
  initialState: { tooltipIndex: 0, viewCount: 0 },
  persisted: {},
  actions: {
    setTooltipViewed: ({ tooltipIndex, viewCount = 0 }) =>
      viewCount + 1 >= VIEWS
        ? { tooltipIndex: tooltipIndex + 1, viewCount: 0 }
        : { viewCount: viewCount + 1 },
    /** It stays until the next look, which then brings the next tooltip. */
    dismissTooltip: () => ({ viewCount: VIEWS }),
  },
  selectors: {
    selectCurrent: ({ tooltipIndex }): Tooltip | undefined => TOOLTIPS[tooltipIndex],
  },
});

const selectIsShown = (tooltip: Tooltip) => (state: AppState, postId: string) =>
  slice.selectors.selectCurrent(state) === tooltip &&
  feed.selectors.selectIsSelectedOnFeed(state, postId);

/** Five hints on the Feed's page, one at a time, once in an account's life on this phone. */
export const tooltips = {
  ...slice,
  selectors: {
    ...slice.selectors,
    selectShowProductTooltipOnFeed: selectIsShown(_product),
    selectShowBrandTooltipOnFeed: selectIsShown(_brand),
    selectShowCartTooltipOnFeed: selectIsShown(_cart),
    selectShowCreditsTooltipOnFeed: selectIsShown(_credits),
    selectShowUserProfileTooltipOnFeed: selectIsShown(_userProfile),
  },
};
