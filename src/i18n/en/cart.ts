/**
 * Holds the English texts for the cart, the wishlist, kept items and the choice of a quantity.
 * `texts` spreads this object, so its outer names begin the keys: 'virtualCloset.listHeaderInfo.1'
 * finds 'Next day shipping'. `as const` keeps the exact strings, from which the key types read the
 * placeholders; renaming {{maxItems}} in `limitTitle` therefore changes what callers must pass. An
 * entry with `one` and `other`, such as 'listTitle-cart', counts as a single text with plural
 * forms and needs a `count`. The line breaks inside texts are what `reflow` turns into spaces on
 * small phones.
 */
export const cart = {
  virtualCloset: {
    soldOut: 'Sold Out',
    size: 'Size:',
    chooseSize: 'Choose size',
    quantity: 'Quantity:',
    title: 'My Cart',
    cart: 'Your Cart',
    wish: 'Wishlist',
    owned: 'Kept Items',
    listHeaderTitle: 'All orders come in one box',
    listHeaderInfo: {
      '0': 'Free Shipping & Returns',
      '1': 'Next day shipping',
      '2': 'Get 30% off on all orders by voting',
    },
    startCheckout: 'Go to Checkout',
    clearCart: 'Clear Cart',
    clearCartInfo: "Are you sure you want to clear your Cart? This action can't be undone.",
    addItems: 'Add items to your cart',
    'listTitle-cart': {
      one: '{{count}} item in your next order',
      other: '{{count}} items in your next order',
    },
    limitTitle: 'Pick your top {{maxItems}} items',
    limitInfo:
      'We have a limit of {{maxItems}} items per order.\nPlease remove some items or move them\nto Wishlist and try to checkout again.',
    wishlist: {
      emptyTitle: 'Your Wishlist is empty',
      emptyText:
        'Swipe the items in Your Cart to the right or tap\nMove to Wishlist to add them to your Wishlist and\nkeep track of all the items you want.',
    },
    keptItems: {
      emptyTitle: 'No kept items yet',
      emptyText:
        'Add items below by tapping Add to Cart, then\norder a MivoBox! When you get the box, the items\nthat you will decide to keep will appear here!',
    },
    emptyCart: {
      title1: ' Click on ',
      title2: ' to add item to Cart',
    },
    aboutRewards: 'About the rewards discount',
    returnsFree: 'Returns are always free.',
  },
  selectQuantity: {
    title: 'Select Quantity',
  },
  itemQuantityError: {
    titleOutOfStock: 'There is no more inventory\n(last piece).',
    titleDefault: "You can't add the same item to the Cart more than {{quantity}} times.",
    confirm: 'OK',
  },
  notEnoughQuantity: {
    confirm: 'Confirm',
    cancel: 'Cancel',
    title: 'Quantity',
    subtitle:
      'Item is not available in the requested quantity but you can add to Cart as many as we have in stock.',
  },
} as const;
