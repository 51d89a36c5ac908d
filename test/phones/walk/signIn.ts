import type { Account } from '../../../service/world/accounts';
import type { Session } from './session';

/** Signs in with e-mail and password, from the button that leads to their form. */
export const signIn = async (session: Session, way: string, { user, password }: Account) => {
  const { phone, service, until, settle } = session;
  const find = async (testID: string) => {
    await until(testID, () => phone.find(testID));
    await settle();
    return until(testID, () => phone.find(testID));
  };
  const earlier = service.requests.length;
  phone.press(await find(way));
  phone.type(await find('SignInEmail'), user.email);
  phone.type(await find('SignInPassword'), password);
  await until('the check of the address', () =>
    service.requests.slice(earlier).some(request => JSON.stringify(request).includes(user.email)),
  );
  phone.press(await find('SignInButton'));
};
