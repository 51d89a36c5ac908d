import { weakMapMemoize } from 'reselect';
import type { ProductSizeId } from '@/api/records/catalogue';
import type { LiveShowId } from '@/api/records/live';
import type { MediaFile } from '@/platform/formFile/types';
import { createLocalSlice, type ResultAction } from '../kit';
import { liveCreate } from './hostRequests';

type State = {
  /** The index of the current page in `getSteps`. */
  step: number;
  liveRoomName: string | null;
  /** The poster with which the show was created. */
  thumbnail: MediaFile | null;
  dateTime: Date | null;
  /** In the order chosen. */
  items: readonly ProductSizeId[];
  /** Where the host was when the poster was sent. */
  posterStep: number | undefined;
  /** The show that this run of the wizard has created. */
  createdId: LiveShowId | undefined;
  /** The show that `items` was filled for, if that is not the wizard's own. */
  itemsOf: LiveShowId | undefined;
  /** The host chose to schedule the show rather than stream now. */
  scheduled: boolean;
  /** The host left the wizard to take the poster with the camera. */
  openCamera: boolean;
  extraPadding: boolean;
};

const initialState: State = {
  step: 0,
  liveRoomName: null,
  thumbnail: null,
  dateTime: null,
  items: [],
  posterStep: undefined,
  createdId: undefined,
  itemsOf: undefined,
  scheduled: false,
  openCamera: false,
  extraPadding: false,
};

const toProducts = weakMapMemoize((items: State['items']) => items.map(id => ({ id })));

const getOwner = ({ createdId }: State, liveId: LiveShowId) =>
  liveId === createdId ? undefined : liveId;

/** One show's items never go to another. */
const selectHoldsItemsOf = (state: State, liveId: LiveShowId) =>
  getOwner(state, liveId) === state.itemsOf;

/** What the host has entered for a new show. It outlives the wizard, which resumes where it was. */
export const streamWizard = createLocalSlice('streamWizard', {
  initialState,
  actions: {
    setStep: (_, step: number) => ({ step }),
    setNextStep: ({ step }) => ({ step: step + 1 }),
    resetStep: () => ({ step: 0 }),
    setLiveroomName: ({ step }, liveRoomName: string) => ({ liveRoomName, step: step + 1 }),
    setDateTime: ({ step }, dateTime: Date) => ({ dateTime, step: step + 1 }),
    setScheduled: ({ step }, scheduled: boolean) => ({ scheduled, step: step + 1 }),
    editItemsOf: (state, liveId: LiveShowId) =>
      selectHoldsItemsOf(state, liveId)
        ? undefined
        : { items: initialState.items, itemsOf: getOwner(state, liveId) },
    addItemToStream: ({ items }, id: ProductSizeId) => ({ items: [...items, id] }),
    setItemsToStream: (_, items: readonly ProductSizeId[]) => ({ items }),
    removeItemFromStream: ({ items }, id: ProductSizeId) => ({
      items: items.filter(item => item !== id),
    }),
    setOpenCamera: (_, openCamera: boolean) => ({ openCamera, extraPadding: false }),
    setExtraPadding: (_, extraPadding: boolean) => ({ extraPadding }),
    reset: () => initialState,
  },
  reactions: {
    [liveCreate.types.FETCH]: ({ step }) => ({ posterStep: step }),
    [liveCreate.types.SET_DATA]: (
      { step, posterStep },
      { request, payload }: ResultAction<LiveShowId, { photo: MediaFile }>,
    ) => ({
      thumbnail: request.payload.photo,
      createdId: payload.data,
      // Whoever has gone back or closed the wizard meanwhile is not moved.
      step: step === posterStep ? step + 1 : step,
    }),
  },
  selectors: {
    selectStep: ({ step }) => step,
    selectLiveroomName: ({ liveRoomName }) => liveRoomName,
    selectThumbnail: ({ thumbnail }) => thumbnail,
    selectDateTime: ({ dateTime }) => dateTime,
    selectScheduled: ({ scheduled }) => scheduled,
    selectOpenCamera: ({ openCamera }) => openCamera,
    selectExtraPadding: ({ extraPadding }) => extraPadding,
    selectItems: ({ items }) => items,
    selectItemsLength: ({ items }) => items.length,
    selectIsLastItem: ({ items }) => items.length === 1,
    selectHasItems: ({ items }) => items.length > 0,
    selectIsTagged: ({ items }, id: ProductSizeId) => items.includes(id),
    selectHoldsItemsOf,
    selectProductsToStream: (state, liveId: LiveShowId) =>
      toProducts(selectHoldsItemsOf(state, liveId) ? state.items : initialState.items),
    /** The name, for the show that it was typed for. */
    selectNameOf: ({ createdId, liveRoomName }, liveId: LiveShowId) =>
      (liveId === createdId && liveRoomName) || undefined,
  },
});
