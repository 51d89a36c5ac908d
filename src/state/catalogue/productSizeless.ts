import { productSizelessSchema } from '../entities/schemas';
import { type AppState, createTableSlice } from '../kit';

const table = createTableSlice('productSizeless', { schema: productSizelessSchema });

type Sku = string | null | undefined;

/** Every product that the app has received, by its `sizelessSku`. */
export const productSizeless = {
  ...table,
  selectors: {
    ...table.selectors,
    selectBrandId: (state: AppState, sku: Sku) => {
      const product = table.selectors.selectItem(state, sku);
      return product?.itemBrand || product?.brandId;
    },
    selectBrandName: (state: AppState, sku: Sku) => {
      const product = table.selectors.selectItem(state, sku);
      return product?.brand || product?.brandName;
    },
  },
};
