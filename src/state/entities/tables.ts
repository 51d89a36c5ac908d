/** The slice that keeps each kind of record. With null, only the records inside it are stored. */
export const TABLES = {
  post: 'post',
  user: 'user',
  productSize: 'productSize',
  productSizeless: 'productSizeless',
  followRequest: 'followRequest',
  brand: 'brand',
  customBox: 'customBox',
  authUser: 'auth',
  closetItem: 'closetItem',
  guestClosetItem: null,
  comment: 'comments',
  color: 'color',
  collection: 'collection',
  liveGroup: 'liveGroup',
  order: 'order',
} as const;

export type Kind = keyof typeof TABLES;
