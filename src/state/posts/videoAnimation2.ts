import { video } from '../feed/video';
import { type Action, createLocalSlice } from '../kit';
import { liveViewActivities } from '../live/liveViewActivities';

export const JUMP_FORWARD = 'jumpForward';
export const JUMP_BACKWARD = 'jumpBackward';

type Jump = typeof JUMP_FORWARD | typeof JUMP_BACKWARD;
type State = { jumped: Readonly<Record<string, Jump | null>> | null };

const setJumped = ({ jumped }: State, id: string | undefined, action: Jump | null) =>
  id && (jumped?.[id] ?? null) !== action ? { jumped: { ...jumped, [id]: action } } : undefined;

const clearJump = (state: State, { payload }: Action<{ progressKey?: string }>) =>
  setJumped(state, payload?.progressKey, null);

/** The videos in which the viewer has just jumped, until their players have moved on. */
export const videoAnimation2 = createLocalSlice('videoAnimation2', {
  initialState: { jumped: null } as State,
  actions: {
    setJumped: (state, { id, action }: { id: string; action: Jump | null }) =>
      setJumped(state, id, action),
  },
  reactions: {
    [video.types.SET_PROGRESS]: clearJump,
    [liveViewActivities.types.SET_LOADING_ENDED]: clearJump,
  },
  selectors: {
    selectJumped: ({ jumped }, progressKey: string) => jumped?.[progressKey] ?? null,
  },
});
