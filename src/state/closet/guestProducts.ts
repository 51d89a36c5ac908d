import type { SourceFrame } from '@/api/records/post';
import { actionType, createLocalSlice } from '../kit';

type Frames = readonly SourceFrame[];
type Line = { productId: string; quantity: number; source: Frames };
/** `noBadge`: the Cart tab's badge does not count it. */
type Add = Omit<Line, 'source'> & { source?: Frames; noBadge?: boolean };
type State = { data: Readonly<Record<string, Line>> };

const isSame = (a: SourceFrame, b: SourceFrame) =>
  a.sourceId === b.sourceId && a.sourceType === b.sourceType;

const joinFrames = (...lists: Frames[]) => {
  const all = lists.flat();
  return all.filter((frame, place) => all.findIndex(other => isSame(other, frame)) === place);
};

const initialState: State = { data: {} };

/** A guest's cart. It lives on the phone, and moves into the account at sign-in. */
export const guestProducts = createLocalSlice('guestProducts', {
  initialState,
  persisted: {},
  actions: {
    add: ({ data }, { productId, quantity, source = [] }: Add) => {
      const frames = joinFrames(data[productId]?.source ?? [], source);
      return { data: { ...data, [productId]: { productId, quantity, source: frames } } };
    },
    remove: ({ data }, { productId }: { productId: string }) => {
      const { [productId]: removed, ...others } = data;
      return removed && { data: others };
    },
  },
  reactions: { [actionType('setGuestVirtualCloset', 'setData')]: () => initialState },
  selectors: {
    selectQuantity: ({ data }, productId: string) => data[productId]?.quantity ?? 0,
  },
});
