import { auth } from '../account/auth';
import { type AppState, createLocalSlice } from '../kit';

export const MODE = { photo: 'photo', video: 'video', live: 'live' } as const;
export type ShareMode = keyof typeof MODE;

// Photo posts are offered to nobody.
const ALL_SHARE_MODES: readonly ShareMode[] = [MODE.video, MODE.live];
const SHARE_MODES_WITHOUT_LIVE: readonly ShareMode[] = [MODE.video];

const initialState: { activeShareMode: ShareMode } = { activeShareMode: MODE.video };

const slice = createLocalSlice('shareMode', {
  initialState,
  actions: { setActiveShareMode: (_, activeShareMode: ShareMode) => ({ activeShareMode }) },
  selectors: {
    selectActiveShareMode: ({ activeShareMode }) => activeShareMode,
    selectIsVideoMode: ({ activeShareMode }) => activeShareMode === MODE.video,
    selectIsLiveMode: ({ activeShareMode }) => activeShareMode === MODE.live,
  },
});

const selectAvailableShareModes = (state: AppState) =>
  auth.selectors.selectStreamingEnabled(state) ? ALL_SHARE_MODES : SHARE_MODES_WITHOUT_LIVE;

/** What the Share tab's camera is for: a video review or a live show. */
export const shareMode = {
  ...slice,
  selectors: {
    ...slice.selectors,
    selectAvailableShareModes,
    selectShareModesCount: (state: AppState) => selectAvailableShareModes(state).length,
  },
};
