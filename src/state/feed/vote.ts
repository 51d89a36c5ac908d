import { createLocalSlice } from '../kit';
import { SWIPE_DIRECTIONS, VOTE_ACTION, VOTE_TYPE, type VotePayload } from './votes';

type State = { [Field in keyof VotePayload]?: VotePayload[Field] | null };

const getType = ({ direction }: State) => (direction ? VOTE_TYPE[direction] : undefined);

/** The latest vote or skip, from whichever deck. */
export const vote = createLocalSlice('vote', {
  initialState: { direction: null, id: null, interaction: null, access: null } as State,
  actions: {
    /** A skip never takes the place of a vote on the same look. */
    vote: (held, payload: VotePayload) =>
      payload.id === held.id && payload.direction === SWIPE_DIRECTIONS.TOP ? undefined : payload,
  },
  selectors: {
    selectId: ({ id }) => id,
    selectAccess: ({ access }) => access,
    selectType: getType,
    selectActionName: state => {
      const type = getType(state);
      return type && VOTE_ACTION[type];
    },
    selectInteraction: ({ interaction }) => interaction,
    selectIsSkip: ({ direction }) => direction === SWIPE_DIRECTIONS.TOP,
  },
});
