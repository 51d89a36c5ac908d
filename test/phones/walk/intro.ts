import { aCustomer } from '../../../service/builders/aCustomer';
import { INTRO_WALL } from '../../intro';
import type { Step } from './basics';
import { signIn } from './signIn';

/** A guest's step: the intro's question can be reached in no other way. */
export const SIGN_IN_AT_THE_WALL: Step = {
  name: 'signing in at the wall leads to its question',
  // A preference chosen as a guest would answer the question.
  stored: { ...INTRO_WALL, '@state/app': {} },
  async run(session) {
    const { service, until, settle, getRoute } = session;
    const account = service.world.accounts.add(aCustomer({ feedPreference: undefined }));
    await signIn(session, 'SignInWithExistingButton', account);
    await until('the question', () => getRoute() === 'IntroFeedPreference');
    await settle();
  },
};
