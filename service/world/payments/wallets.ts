import type { PaymentCard } from '@/api/records/payments';
import { newId } from '../../builders/ids';
import { Refusal } from '../../http/refusal';
import type { Account } from '../accounts';
import type { Ledger } from '../orders/ledger';
import type { Orders } from '../orders/orders';
import { perCustomer } from '../perCustomer';

const BRANDS: Readonly<Record<string, string>> = {
  visa: 'VISA',
  mastercard: 'MASTERCARD',
  amex: 'AMERICAN EXPRESS',
  discover: 'DISCOVER',
  diners: 'DINERS CLUB',
};

/** The last digits of the test card whose bank refuses every charge. */
const ALWAYS_DECLINED = '0341';

/** The stand-in processor's tokens describe their card: "tok_visa_4242_6_30". */
const readToken = (token = '') => {
  const [, name = '', last4 = '', month, year] =
    /^tok_([a-z]+)_(\d{4})_(\d\d?)_(\d\d?)$/.exec(token) ?? [];
  const brand = Object.hasOwn(BRANDS, name) && BRANDS[name];
  if (!brand) {
    throw new Refusal(400, 'PS001', "Your card's number is invalid");
  }
  return { brand, last4, expMonth: Number(month), expYear: 2000 + Number(year) };
};

const readPostalCode = (postalCode = '') => {
  if (!/^\d{5}(-\d{4})?$/.test(postalCode)) {
    throw new Refusal(400, 'PS002', 'Please enter a valid zip code.');
  }
  return postalCode;
};

type Entered = { cardToken?: string; postalCode?: string };

/** The customers' saved cards. Whoever has cards has one default card. */
export const createWallets = (orders: Orders, ledger: Ledger) => {
  const cardsOf = perCustomer((): PaymentCard[] => []);

  const find = (account: Account, id = '') => {
    const card = cardsOf(account).find(({ _id }) => _id === id);
    if (!card) {
      throw new Refusal(404, 'PS404', 'There is no such card.');
    }
    return card;
  };
  const isInUse = (account: Account, id: string) =>
    orders.activeOf(account).some(({ source }) => source === id);
  const checkIsFree = (account: Account, id: string) => {
    if (isInUse(account, id)) {
      throw new Refusal(409, 'PS003', 'This card pays an active order.');
    }
  };
  const tellBank = ({ _id, last4 }: PaymentCard) =>
    last4 === ALWAYS_DECLINED ? ledger.declinedCards.add(_id) : ledger.declinedCards.delete(_id);

  const makeDefault = (account: Account, id: string | undefined) => {
    const chosen = find(account, id);
    for (const card of cardsOf(account)) {
      card.isDefault = card === chosen;
    }
    orders.retryWithCard(account, chosen._id);
  };

  return {
    find,
    makeDefault,
    list: (account: Account): PaymentCard[] =>
      cardsOf(account).map(card => ({ ...card, editable: !isInUse(account, card._id) })),
    defaultOf: (account: Account) => cardsOf(account).find(({ isDefault }) => isDefault),
    /** The new card becomes the default one. */
    add(account: Account, { cardToken, postalCode }: Entered, _id = newId('card')) {
      const { name, surname } = account.user;
      const card: PaymentCard = {
        ...readToken(cardToken),
        _id,
        sourceId: `source-${_id}`,
        postalCode: readPostalCode(postalCode),
        cardHolder: [name, surname].filter(Boolean).join(' ') || undefined,
      };
      cardsOf(account).push(card);
      tellBank(card);
      makeDefault(account, _id);
      account.user.isCardAuthorized = true;
      return card;
    },
    /** Without a token only the ZIP code changes, which is all that a card in use allows. */
    edit(account: Account, id: string, { cardToken, postalCode }: Entered) {
      const card = find(account, id);
      const changes = { postalCode: readPostalCode(postalCode) };
      if (cardToken !== undefined) {
        checkIsFree(account, id);
        tellBank(Object.assign(card, readToken(cardToken)));
      }
      Object.assign(card, changes);
    },
    /** A card that is gone already is no error: the app repeats a request whose answer was lost. */
    remove(account: Account, id: string) {
      const cards = cardsOf(account);
      const index = cards.findIndex(({ _id }) => _id === id);
      if (index < 0) {
        return;
      }
      checkIsFree(account, id);
      const [removed] = cards.splice(index, 1);
      if (removed?.isDefault && cards[0]) {
        makeDefault(account, cards[0]._id);
      }
      account.user.isCardAuthorized = cards.length > 0;
    },
  };
};

export type Wallets = ReturnType<typeof createWallets>;
