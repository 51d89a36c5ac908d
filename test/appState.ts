import { act } from '@testing-library/react-native';
import { AppState, type AppStateStatus } from 'react-native';

/** Sends the app to the background, or back. Its screens need an `AppStateProvider` around them. */
export const setAppState = (state: AppStateStatus) =>
  act(() => {
    for (const [event, listener] of jest.mocked(AppState.addEventListener).mock.calls) {
      if (event === 'change') {
        listener(state);
      }
    }
  });
