import { Component, type ErrorInfo, type ReactNode, useEffect, useState } from 'react';
import { Provider } from 'react-redux';
import { AppStateProvider } from '@/hooks/core/appState';
import { KeyboardHeightProvider, LayoutProvider } from '@/hooks/core/layout';
import { NavigationRoot } from '@/navigation/NavigationRoot';
import { captureException } from '@/platform/errorReporting/report';
import { GestureRoot } from '@/platform/gestures';
import { SafeAreaProvider } from '@/platform/safeArea';
import { KeychainGate } from './KeychainGate';
import { NetworkProvider } from './NetworkProvider';
import { prepareFonts } from './prepareFonts';
import { AppThemeProvider, NetInfoProvider, RefreshProvider } from './providers';
import { SocketProvider } from './SocketProvider';
import { App } from './services/App';
import { Frame, Notices } from './shellParts';
import { SplashController } from './splash/SplashController';
import { store } from './store';

/** Reports an error thrown while rendering. Renders nothing from then on. */
class ErrorBoundary extends Component<{ children?: ReactNode }, { isBroken: boolean }> {
  override state = { isBroken: false };

  static getDerivedStateFromError() {
    return { isBroken: true };
  }

  override componentDidCatch(error: Error, { componentStack }: ErrorInfo) {
    captureException(error, { extra: { componentStack } });
  }

  override render() {
    return this.state.isBroken ? null : this.props.children;
  }
}

/** A restore that takes longer than this many milliseconds is reported. */
const TOO_LONG = 2000;

let isRestored = false;
let isReady = false;
const restored = store.restored.then(() => {
  isRestored = true;
});
/** Starts at module load, so that the first render need not wait for it. */
const ready = restored.then(prepareFonts).then(() => {
  isReady = true;
});

/** Renders nothing until the persisted state is restored. */
function RestoreGate({ children }: { children: ReactNode }) {
  const [isOpen, setIsOpen] = useState(isReady);
  useEffect(() => {
    setTimeout(() => {
      if (!isRestored) {
        captureException('persistor not bootstraped at 2s', { extra: { state: { isRestored } } });
      }
    }, TOO_LONG);
    void ready.then(() => setIsOpen(true));
  }, []);
  return isOpen ? children : null;
}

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
