import { createSelector } from 'reselect';
import { deleteUserCard, fetchUserCards, setUserCardAsPrimary } from '@/api/endpoints/payments';
import type { PaymentCard } from '@/api/records/payment';
import { formatExpiration } from '@/utils/cardExpiration';
import {
  type AppState,
  actionType,
  batch,
  createFetchEpics,
  createFetchSlice,
  type Epic,
  type FetchAction,
  makeRefusedEpic,
  type ResultAction,
} from '../kit';
import { CARD_GRADIENTS, findByBrand } from './cardGradients';

type Answer = { data: PaymentCard[] };
type State = { data?: Answer | null };

const NO_CARDS: readonly PaymentCard[] = [];

const changeCards = ({ data }: State, change: (cards: PaymentCard[]) => PaymentCard[]) =>
  data ? { data: { ...data, data: change(data.data) } } : undefined;

const markDefault = (state: State, id: string | undefined) =>
  changeCards(state, list => list.map(card => ({ ...card, isDefault: card._id === id })));

const slice = createFetchSlice('cards', {
  createEpics: types => createFetchEpics({ types, endpoint: fetchUserCards, switchMap: true }),
  extendReducer: () => ({
    [actionType('deleteCard', 'setData')]: (state: State, { request }: ResultAction) =>
      changeCards(state, list => list.filter(({ _id }) => _id !== request.payload)),
    [actionType('setPrimaryCard', 'fetch')]: (
      state: State,
      { payload }: FetchAction<{ source: string }>,
    ) => markDefault(state, payload?.data.source),
    // Once more: a list that arrived meanwhile has brought the old default back.
    [actionType('setPrimaryCard', 'setData')]: (
      state: State,
      { request }: ResultAction<unknown, { source: string }>,
    ) => markDefault(state, request.payload.source),
  }),
});

const { selectData, selectError } = slice.selectors;

const selectCards = (state: AppState) => selectData(state)?.data ?? NO_CARDS;

type CardId = string | undefined;

const selectCard = (state: AppState, id: CardId): PaymentCard | undefined =>
  selectCards(state).find(({ _id }) => _id === id);
const selectCardBrand = (state: AppState, id: CardId) => selectCard(state, id)?.brand;
const selectCardLast4 = (state: AppState, id: CardId) => selectCard(state, id)?.last4;

/** The cards that the customer has saved. */
export const cards = {
  ...slice,
  selectors: {
    ...slice.selectors,
    selectCards,
    selectCardsIds: createSelector(selectCards, list => list.map(({ _id }) => _id)),
    selectCard,
    selectCardBrand,
    selectCardLast4,
    selectHiddenCardNo: (state: AppState, id: CardId) => {
      const last4 = selectCardLast4(state, id);
      return last4 ? `**** ${last4}` : '';
    },
    selectCardGradientProps: (state: AppState, id: CardId) =>
      findByBrand(CARD_GRADIENTS, selectCardBrand(state, id)),
    selectCardEditable: (state: AppState, id: CardId) => selectCard(state, id)?.editable,
    /** What the form that edits the card starts with. */
    selectInitialValues: createSelector(selectCard, card => ({
      number: '',
      expiration: formatExpiration({
        expMonth: card?.expMonth,
        expYear: card?.expYear,
      }),
      cvc: '',
      zipCode: card?.postalCode ?? '',
    })),
    selectHasCards: (state: AppState) => selectCards(state).length > 0,
    selectDefaultCardId: (state: AppState) =>
      selectCards(state).find(({ isDefault }) => isDefault)?._id,
    selectIsUnfetched: (state: AppState) => !selectData(state) && !selectError(state),
  },
};

/** A list that is still on its way when a change has been made may be from before it. */
const makeOutdatedListEpic = (types: { SET_DATA: string }): Epic => ({
  type: batch(types.SET_DATA, []).type,
  run: (_action, { dispatch, getState }) => {
    if (slice.selectors.selectLoading(getState())) {
      dispatch(slice.creators.fetch());
    }
  },
});

const deletion = createFetchSlice('deleteCard', {
  createEpics: types => createFetchEpics({ types, endpoint: deleteUserCard }),
  getGroupKey: id => id,
});

export const deleteCard = {
  ...deletion,
  epics: [...deletion.epics, makeOutdatedListEpic(deletion.types)],
};

const primary = createFetchSlice('setPrimaryCard', {
  createEpics: types => createFetchEpics({ types, endpoint: setUserCardAsPrimary }),
});

/**
 * Makes a card the default. It shows as such at once, so after a failure the cards are fetched again:
 * the app must not show one card while the server charges another.
 */
export const setPrimaryCard = {
  ...primary,
  epics: [
    ...primary.epics,
    makeOutdatedListEpic(primary.types),
    makeRefusedEpic(primary.types, () => [slice.creators.fetch(undefined, { retry: true })]),
  ],
};
