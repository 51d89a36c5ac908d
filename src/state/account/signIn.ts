import { Config, IS_DEV_BUILD } from '@/config/build';
import { isEquals } from '@/utils/equality';
import { createLocalSlice } from '../kit';

/** The steps of the sign-in, in the order in which they lie beside one another. */
export const STEPS = { START: 'START', LOGIN: 'LOGIN', REGISTER: 'REGISTER' } as const;
export const STEPS_ORDER = [STEPS.START, STEPS.LOGIN, STEPS.REGISTER] as const;
export type Step = (typeof STEPS_ORDER)[number];

/** Under the names that the token request gives them. */
type Login = { client_id: string; client_secret: string };

type State = Login & { step: Step };

const initialState: State = {
  step: STEPS.START,
  client_id: IS_DEV_BUILD ? Config.DEV_SIGN_IN_EMAIL : '',
  client_secret: IS_DEV_BUILD ? Config.DEV_SIGN_IN_PASSWORD : '',
};

/** How far a guest has come with signing in. */
export const signIn = createLocalSlice('signIn', {
  initialState,
  actions: {
    setStep: (_, step: Step) => ({ step }),
    /** There is no such account yet: what was typed goes on to the registration. */
    setRegistration: (_, { client_id = '', client_secret = '' }: Partial<Login>) => ({
      step: STEPS.REGISTER,
      client_id,
      client_secret,
    }),
    setEmail: (_, client_id: string) => ({ client_id }),
    reset: () => initialState,
  },
  selectors: {
    selectStep: ({ step }) => step,
    selectEmail: ({ client_id }) => client_id,
    selectPassword: ({ client_secret }) => client_secret,
    selectIsInitial: state => isEquals(state, initialState),
  },
});
