import { getRandomNumber } from '@/utils/randomNumber';
import { type Action, createLocalSlice, stateActionType } from '../kit';

type State = {
  introState: 'SHOW_SIGNUP' | 'COMPLETED';
  /** This installation's side of the split. The one stored at the first start holds for good. */
  randomNumber: number;
};

const initialState: State = { introState: 'SHOW_SIGNUP', randomNumber: getRandomNumber(0, 100) };

const hasWall = ({ randomNumber }: State) => randomNumber < 50;
const showsSignup = (state: State) => state.introState === 'SHOW_SIGNUP' && hasWall(state);

/** An A/B test: half of all installations must sign in before they see anything else. */
export const intro = createLocalSlice('intro', {
  initialState,
  persisted: {},
  dontResetOnLogoutSuccess: true,
  actions: {
    setIntroCompleted: (): Partial<State> => ({ introState: 'COMPLETED' }),
  },
  reactions: {
    // Who signs out stays in the tabs, and meets the wall again at the next start.
    [stateActionType('keychain', 'setKeychain')]: (
      _,
      { payload }: Action<{ email?: string | null }>,
    ): Partial<State> => ({ introState: payload?.email ? 'COMPLETED' : 'SHOW_SIGNUP' }),
  },
  selectors: {
    selectRegistrationWallEnabled: hasWall,
    selectShowSignup: showsSignup,
    selectIntroCompleted: state => !showsSignup(state),
  },
});
