import { createSelector, weakMapMemoize } from 'reselect';
import { formatAmount } from '@/utils/money';
import type { ClosetItem } from '../entities/records';
import { closetItemSchema } from '../entities/schemas';
import { type AppState, createTableSlice } from '../kit';

type ClosetId = string | null | undefined;

const NO_ITEM: ClosetItem = {};

const table = createTableSlice('closetItem', { schema: closetItemSchema });

const from =
  <Result>(read: (item: ClosetItem) => Result) =>
  (state: AppState, id: ClosetId) =>
    read(table.selectors.selectItem(state, id) ?? NO_ITEM);

const getPostIds = weakMapMemoize((photo: string | undefined, video: string | undefined) =>
  [photo, video].flatMap(id => (id ? [id] : [])),
);

/** The photo's and the video's share of up-votes, each weighed by its number of votes. */
const getLikesPercentage = (item: ClosetItem) => {
  const photoVotes = item.count ?? 0;
  const videoVotes = item.videoCount ?? 0;
  const likes =
    photoVotes * (item.likesPercentage ?? 0) + videoVotes * (item.videoLikesPercentage ?? 0);
  return likes && likes / (photoVotes + videoVotes);
};

/** Ids without a record are left out. */
const selectItemsByIds = createSelector(
  [table.selectors.selectData, (_state: AppState, ids: readonly string[]) => ids],
  (items, ids) => ids.flatMap(id => items?.[id] ?? []),
);

/** Every line of a cart, a wish list or an order that the app has received. */
export const closetItem = {
  ...table,
  selectors: {
    ...table.selectors,
    selectProductId: from(({ productId }) => productId),
    selectSizelessSku: from(({ sizelessSku }) => sizelessSku),
    selectImage: from(({ imageUrl, image }) => imageUrl || image),
    selectBlurHash: from(({ blurHash }) => blurHash),
    selectDescription: from(({ description }) => description),
    selectBrand: from(({ brand, brandName }) => brand || brandName),
    selectSize: from(({ size, volumeValue, volumeUnit }) =>
      volumeValue ? `${volumeValue}${volumeUnit ?? ''}` : size,
    ),
    selectQuantity: from(({ quantity }) => quantity),
    /** An item that names no quantity is there once. */
    selectUnits: from(({ quantity }) => quantity ?? 1),
    selectKeptQuantity: from(({ keptQuantity }) => keptQuantity ?? 0),
    /** Of an item that was kept. The server may leave out how many units it was ordered in, or kept. */
    selectUnitsKept: from(({ keptQuantity, quantity }) => keptQuantity ?? quantity),
    selectPrice: from(({ price }) => formatAmount(price)),
    selectPriceRaw: from(({ price }) => price),
    // A special price of 0 is none.
    selectSpecialPrice: from(({ specialPrice }) => formatAmount(specialPrice || null)),

    /** The customer's photo of the item, then their video. */
    selectPostIds: from(({ postId, videoPostId }) => getPostIds(postId, videoPostId)),
    selectVotesCount: from(({ count, videoCount }) => (count ?? 0) + (videoCount ?? 0)),
    selectUpCount: from(({ likes, videoLikes }) => (likes ?? 0) + (videoLikes ?? 0)),
    selectDownCount: from(({ dislikes, videoDislikes }) => (dislikes ?? 0) + (videoDislikes ?? 0)),
    selectLikesPercentage: from(getLikesPercentage),

    selectItemsByIds,
    selectItemsToStream: createSelector(selectItemsByIds, items =>
      items.flatMap(({ item, productId }) => item ?? productId ?? []),
    ),
    selectTotalPriceByIds: (state: AppState, ids: readonly string[]) =>
      selectItemsByIds(state, ids).reduce(
        (sum, { quantity, specialPrice, price }) =>
          sum + (quantity ?? 1) * (specialPrice || price || 0),
        0,
      ),
  },
};
