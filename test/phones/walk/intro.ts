import { aCustomer } from '../../../service/builders/aCustomer';
import { INTRO_WALL } from '../../intro';
import type { Step } from './basics';

/** A guest's step: the intro's question can be reached in no other way. */
export const SIGN_IN_AT_THE_WALL: Step = {
  name: 'signing in at the wall leads to its question',
  // A preference chosen as a guest would answer the question.
  stored: { ...INTRO_WALL, '@state/app': {} },
  async run({ phone, service, until, settle, getRoute }) {
    const { user, password } = service.world.accounts.add(aCustomer({ feedPreference: undefined }));
    const find = async (testID: string) => {
      await until(testID, () => phone.find(testID));
      await settle();
      return until(testID, () => phone.find(testID));
    };
    phone.press(await find('SignInWithExistingButton'));
    phone.type(await find('SignInEmail'), user.email);
    phone.type(await find('SignInPassword'), password);
    await until('the check of the address', () =>
      service.requests.some(request => JSON.stringify(request).includes(user.email)),
    );
    phone.press(await find('SignInButton'));
    await until('the question', () => getRoute() === 'IntroFeedPreference');
    await settle();
  },
};
