/*
 * Changes or deletes the signed-in customer. Most routes pick fields from the request and hand
 * them to `changeProfile`; a new picture is kept in the uploads first, so that the profile can
 * name it.
 */
import type { AuthUserRecord, SizesBody } from '@/api/records/account';
import type { CosmeticsPreference } from '@/api/records/social';
import { Refusal } from '../../http/refusal';
import { type Route, readBody, route, signedIn } from '../../http/route';
import { removeAccount } from '../../world/removeAccount';
import { changeProfile } from './changeProfile';

/** A form sends only the entries that it shows: the others stay. */
const layOver = <Entry extends { name: string }>(known?: Entry[] | null, sent: Entry[] = []) => [
  ...sent,
  ...(known ?? []).filter(({ name }) => !sent.some(entry => entry.name === name)),
];

export const editProfileRoutes: readonly Route[] = [
  route('DELETE /api/user/me', call => {
    const account = signedIn(call);
    // This has to come before the removal: a customer with an active order keeps the account.
    if (call.world.orders.activeOf(account).length > 0) {
      throw new Refusal(409, 'DU001', 'You have an active order.');
    }
    removeAccount(call.world, account);
    return {};
  }),

  route('POST /api/user/picture', async call => {
    const { photo } = readBody<{ photo: File }>(call);
    if (!photo) {
      throw new Refusal(400, 'US001', 'The picture did not arrive.');
    }
    const picture = await call.world.uploads.keep(photo);
    // The blur hash describes the old picture, so it goes when the picture changes.
    changeProfile(call, { picture, blurHash: null });
    return { data: { picture } };
  }),
  route('DELETE /api/user/picture', call => changeProfile(call, { picture: null, blurHash: null })),

  route('PUT /api/user/gender/v1', call =>
    changeProfile(call, { gender: readBody<AuthUserRecord>(call).gender }),
  ),
  route('PUT /api/customer/user-profile/cosmetics-preference/v1', call =>
    changeProfile(call, { cosmeticsPreference: readBody<CosmeticsPreference>(call) }),
  ),
  route('PUT /api/customer/user-profile/measurements/v2', call => {
    const { user } = signedIn(call);
    const sent = readBody<SizesBody>(call);
    // The merged lists must come after `...sent`, or the partial ones would replace them. With
    // tops and shoes known and only shoes sent, the result is the sent shoes, then the known tops.
    return changeProfile(call, {
      ...sent,
      clothingSizes: layOver(user.clothingSizes, sent.clothingSizes),
      measurements: layOver(user.measurements, sent.measurements),
    });
  }),
];
