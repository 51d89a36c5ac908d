/*
 * Redeems a gift card code for cash on the signed-in customer's account, once per code and
 * customer.
 */
import { Refusal } from '../../http/refusal';
import { type Route, route, signedIn } from '../../http/route';
import { addCash } from '../../world/credits/addCash';

/** Each of these codes is worth so many dollars, once for each customer. */
const GIFT_CARDS: Readonly<Record<string, number>> = { GIFT10: 10, GIFT25: 25 };

export const giftCardRoutes: readonly Route[] = [
  route('POST /api/v2/gift/redeem/:code', call => {
    const account = signedIn(call);
    // Capitals make one code of every spelling, both for the lookup and for the set of used codes.
    const code = call.values.code.toUpperCase();
    const credits = GIFT_CARDS[code];
    const used = call.world.giftCards(account);
    if (!credits || used.has(code)) {
      throw new Refusal(400, 'GC001', 'This gift card is not valid.');
    }
    // The code is marked in the same run as the cash is added, with no wait between them for
    // another request.
    used.add(code);
    addCash(account, credits);
    return { credits };
  }),
];
