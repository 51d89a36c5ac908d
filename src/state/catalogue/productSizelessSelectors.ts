import { weakMapMemoize } from 'reselect';
import { multi } from '../discover/constants';
import { getBrandId, getBrandName } from '../entities/readProduct';
import type { ProductSizeless } from '../entities/records';
import type { AppState } from '../kit';
import { user } from '../social/user';

type Sku = string | null | undefined;
type BaseSelectors = { selectItem: (state: AppState, sku: Sku) => ProductSizeless | undefined };

const NO_FAMILY: ProductSizeless = {};
const NONE: readonly string[] = [];

const toList = (list: readonly string[] | undefined) => list ?? NONE;

/** Gives the same array for the same entries, so that views of it are not drawn again. */
const listOf = weakMapMemoize(<Entry>(...entries: Entry[]): readonly Entry[] => entries);

const makeFrom =
  ({ selectItem }: BaseSelectors) =>
  <Result>(read: (family: ProductSizeless, state: AppState) => Result) =>
  (state: AppState, sku: Sku) =>
    read(selectItem(state, sku) ?? NO_FAMILY, state);

/** How the app reads a product in one colour. */
export const createProductSelectors = (base: BaseSelectors) => {
  const from = makeFrom(base);
  const selectPostsSample = from(({ postsSample }) => toList(postsSample));
  const selectSiblings = from(({ relatedItems }) => toList(relatedItems));
  const selectRelatedProductsIdsToPrefetch = from(({ relatedItems }, state) =>
    listOf(
      ...toList(relatedItems).flatMap(sku => {
        const sibling = base.selectItem(state, sku);
        return sibling?.id && !sibling.relatedItems ? [sibling.id] : [];
      }),
    ),
  );

  return {
    /** Null for "multi" with a hex value of its own: the swatch then shows that colour. */
    selectColor: from(({ color, colorHex }) =>
      color === multi && colorHex !== '#FFFFFF' ? null : color,
    ),
    selectColorType: from(({ color }) => color),
    selectColorHex: from(({ colorHex }) => colorHex),
    selectBrandId: from(getBrandId),
    selectBrandName: from(family => getBrandName(family)),
    selectSizes: from(({ sizes }) => toList(sizes)),
    selectIsProductFetched: from(({ sizes }) => !!sizes),
    selectPostsSample,
    selectHasPostsSample: from(({ postsSample }) => toList(postsSample).length > 0),
    /** The gallery's slides: the SKU stands for the product's picture, the rest are posts. */
    selectCarouselData: (state: AppState, sku: Sku) =>
      listOf(sku ?? '', ...selectPostsSample(state, sku)),
    selectCarouselDataLength: from(({ postsSample }) => 1 + toList(postsSample).length),
    selectBoughtNumber: from(({ hasBoughtNo }) => hasBoughtNo ?? 0),
    selectBoughtUsersSamples: from(({ boughtUserSamples }) => toList(boughtUserSamples)),
    selectHasBoughtUsersSamples: from(
      ({ boughtUserSamples }) => toList(boughtUserSamples).length > 0,
    ),
    selectBoughtUsersNames: from(({ boughtUserSamples }, state) =>
      listOf(
        ...toList(boughtUserSamples).map(id => user.selectors.selectItem(state, id)?.username),
      ),
    ),
    selectHasColors: from(({ relatedItems }) => toList(relatedItems).length > 0),
    /** Every colour of the product, in an order that is the same from each of them. */
    selectColorsSkus: (state: AppState, sku: Sku) =>
      listOf(...[...new Set([...selectSiblings(state, sku), ...(sku ? [sku] : [])])].sort()),
    /** The size that stands for the whole family, as when its colour is chosen. */
    selectProductId: from(({ id }) => id),
    selectRelatedProductsIdsToPrefetch,
    selectShouldPrefetchRelatedProducts: (state: AppState, sku: Sku) =>
      selectRelatedProductsIdsToPrefetch(state, sku).length > 0,
  };
};

/** How the app reads a product's information. */
export const createInfoSelectors = (base: BaseSelectors) => {
  const from = makeFrom(base);
  const text = <Field extends keyof ProductSizeless>(field: Field) => from(family => family[field]);
  return {
    selectTags: from(({ tags }) => toList(tags)),
    selectHasTags: from(({ tags }) => toList(tags).length > 0),
    selectAbout: text('about'),
    selectHairType: from(({ hairType }) => toList(hairType).join(', ')),
    selectSkinType: from(({ skinType }) => toList(skinType).join(', ')),
    selectCoverage: text('coverage'),
    selectFinish: text('finish'),
    selectFormulation: text('formulation'),
    selectKeyBenefits: text('keyBenefits'),
    selectSkincareConcerns: text('skincareConcerns'),
    selectHighlightedIngredients: text('highlightedIngredients'),
    selectOther: text('other'),
    selectMaterial: text('material'),
    selectIngredients: text('ingredients'),
    selectInstructions: text('instructions'),
    selectHasInfo: from(({ hasProductInfo }) => hasProductInfo),
    /** There are other colours. Lists tell this before the colours themselves are known. */
    selectHasRelatedItems: from(({ hasRelatedItems }) => hasRelatedItems),
  };
};
