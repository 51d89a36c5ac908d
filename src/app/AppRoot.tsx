import { Provider } from 'react-redux';
import { AppStateProvider } from '@/hooks/core/appState';
import { KeyboardHeightProvider, LayoutProvider } from '@/hooks/core/layout';
import { NavigationRoot } from '@/navigation/NavigationRoot';
import { GestureRoot } from '@/platform/gestures';
import { SafeAreaProvider } from '@/platform/safeArea';
import { AppThemeProvider } from './AppThemeProvider';
import { ErrorBoundary } from './ErrorBoundary';
import { KeychainGate } from './KeychainGate';
import { NetInfoProvider } from './NetInfoProvider';
import { NetworkProvider } from './NetworkProvider';
import { RefreshProvider } from './RefreshProvider';
import { RestoreGate } from './RestoreGate';
import { SocketProvider } from './SocketProvider';
import { App } from './services/App';
import { Frame, Notices } from './shellParts';
import { SplashController } from './splash/SplashController';
import { store } from './store';

/** The root component. A refresh remounts everything below the refresh provider. */
export function AppRoot() {
  return (
    <ErrorBoundary>
      <Provider store={store}>
        <RestoreGate>
          <KeychainGate>
            <NetworkProvider>
              <GestureRoot>
                <SafeAreaProvider>
                  <AppThemeProvider>
                    <LayoutProvider>
                      <RefreshProvider>
                        <AppStateProvider>
                          <SocketProvider>
                            <NetInfoProvider>
                              <KeyboardHeightProvider>
                                <NavigationRoot>
                                  <App />
                                  <Frame />
                                  <SplashController />
                                  <Notices />
                                </NavigationRoot>
                              </KeyboardHeightProvider>
                            </NetInfoProvider>
                          </SocketProvider>
                        </AppStateProvider>
                      </RefreshProvider>
                    </LayoutProvider>
                  </AppThemeProvider>
                </SafeAreaProvider>
              </GestureRoot>
            </NetworkProvider>
          </KeychainGate>
        </RestoreGate>
      </Provider>
    </ErrorBoundary>
  );
}
