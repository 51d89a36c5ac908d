import { getConfig } from '@/api/endpoints/shell';
import { type AppState, makeApiDuck } from '../kit';

const duck = makeApiDuck('config', { endpoint: getConfig });

/** Asks for the server's settings. Most of them live on in the `app` slice. */
export const config = {
  ...duck,
  selectors: {
    ...duck.selectors,
    selectLiveStreamingProtocolSelectionEnabled: (state: AppState) =>
      duck.selectors.selectData(state)?.liveStreaming?.protocolSelectionEnabled,
  },
};
