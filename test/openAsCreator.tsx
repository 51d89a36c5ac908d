import type { ReactElement } from 'react';
import { AppState } from 'react-native';
import { AppStateProvider } from '@/hooks/core/appState';
import { aCustomer } from '../service/builders/aCustomer';
import { openScreen } from './openScreen';

export const cleo = aCustomer({
  _id: 'cleo',
  email: 'cleo@mivo.test',
  isCreator: true,
  serverSetup: { isCreatorDashboardEnabled: true },
});

/** Draws a screen for the world's creator, in an app that is in front. */
export const openAsCreator = (view: ReactElement, options: Parameters<typeof openScreen>[1]) => {
  AppState.currentState = 'active';
  return openScreen(<AppStateProvider>{view}</AppStateProvider>, { signedInAs: cleo, ...options });
};
