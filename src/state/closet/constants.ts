// Fields of the cart's requests, and parameters of the routes that lead to them.
export const _productId = 'productId';
export const _sizelessSku = 'sizelessSku';
/** @public */
export const _quantity = 'quantity';
export const _context = 'context';

/** The server's codes for a line that it refuses. */
export const PRODUCT_QUANTITY_ERROR = 'CRT008';
export const PRODUCT_OUT_OF_STOCK_ERROR = 'CRT003';
