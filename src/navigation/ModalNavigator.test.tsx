import { NavigationContainer } from '@react-navigation/native';
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { useState } from 'react';
import { Pressable, Text } from 'react-native';
import { Provider } from 'react-redux';
import { allSlices } from '@/state/allSlices';
import { SIGN_OUT } from '@/state/kit';
import { gates } from '@/state/shell/gates';
import { type ModalRequest, modal, type OverlayProps } from '@/state/shell/modal';
import { createAppStore } from '@/state/store';
import { ACCESSIBILITY } from '@/theme/ids';
import { memoryStorage } from '~/test/memoryStorage';
import { ModalContainer, ModalNavigator } from './ModalNavigator';

let closeLatest: OverlayProps['onClosePress'];

function MockScreen({ params, onClosePress }: OverlayProps) {
  const [count, setCount] = useState(0);
  closeLatest = onClosePress;
  return (
    <>
      <Text>{JSON.stringify(params)}</Text>
      <Pressable testID="count" onPress={() => setCount(count + 1)}>
        <Text>counted {count}</Text>
      </Pressable>
      <Pressable testID="cancel" onPress={onClosePress} />
    </>
  );
}
jest.mock('./modals', () => ({ MODALS: { Report: MockScreen, ClearCart: MockScreen } }));

const open = () => {
  const store = createAppStore({ slices: allSlices, storage: memoryStorage() });
  store.dispatch(gates.creators.setIsSplashVisible(false));
  render(
    <Provider store={store}>
      <NavigationContainer>
        <ModalNavigator />
      </NavigationContainer>
    </Provider>,
  );
  return {
    store,
    ask: (request: ModalRequest) => act(() => void store.dispatch(modal.creators.open(request))),
    getName: () => modal.selectors.selectModalName(store.getState()),
  };
};

const fade = () => act(() => new Promise(resolve => setTimeout(resolve, 400)));

test('a card closes by what its opener allows', async () => {
  const { ask, getName } = open();
  ask({ routeName: 'ClearCart', params: { showCloseButton: false } });
  fireEvent.press(screen.getByTestId('ModalBackdrop', { includeHiddenElements: true }));
  await fade();
  expect(screen.queryByTestId(ACCESSIBILITY.PromptCloseButton)).toBeNull();
  expect(getName()).toBe('ClearCart');
  fireEvent.press(screen.getByTestId('cancel'));
  await fade();
  expect(getName()).toBeUndefined();

  ask({ routeName: 'Report', params: { dismissable: true } });
  fireEvent.press(screen.getByTestId('ModalBackdrop', { includeHiddenElements: true }));
  await fade();
  expect(getName()).toBeUndefined();
});

test('a card that is asked for while the last one fades stays', async () => {
  const { ask, getName } = open();
  ask({ routeName: 'Report' });
  fireEvent.press(screen.getByTestId(ACCESSIBILITY.PromptCloseButton));
  fireEvent.press(screen.getByTestId(ACCESSIBILITY.PromptCloseButton));
  ask({ routeName: 'ClearCart' });
  await fade();
  expect(getName()).toBe('ClearCart');
});

test('the same card, asked for again, starts afresh; signing out takes it away', () => {
  const { ask, store } = open();
  const request: ModalRequest = { routeName: 'Report', params: { postId: 'p1' } };
  ask(request);
  fireEvent.press(screen.getByTestId('count'));
  expect(screen.getByText('counted 1')).toBeTruthy();
  ask(request);
  expect(screen.getByText('counted 0')).toBeTruthy();
  act(() => void store.dispatch({ type: SIGN_OUT }));
  expect(screen.queryByTestId('count')).toBeNull();
});

test('a card whose `isOpen` turns false fades, and then says that it closed', async () => {
  const request: ModalRequest = { routeName: 'ClearCart' };
  const onClosed = jest.fn();
  const card = (isOpen: boolean) => (
    <NavigationContainer>
      <ModalContainer isOpen={isOpen} request={request} Screen={MockScreen} onClosed={onClosed} />
    </NavigationContainer>
  );
  render(card(false));
  screen.rerender(card(true));
  await fade();
  expect(onClosed).not.toHaveBeenCalled();
  screen.rerender(card(false));
  await waitFor(() => expect(onClosed.mock.calls).toEqual([[request]]), { timeout: 10_000 });
});

test('a card whose work ends after a newer one took its place does not fade that one', async () => {
  const onClosed = jest.fn();
  const card = (routeName: 'Report' | 'ClearCart') => (
    <NavigationContainer>
      <ModalContainer isOpen request={{ routeName }} Screen={MockScreen} onClosed={onClosed} />
    </NavigationContainer>
  );
  render(card('Report'));
  const closeReplaced = closeLatest;
  screen.rerender(card('ClearCart'));
  act(() => closeReplaced?.());
  await fade();
  expect(onClosed).not.toHaveBeenCalled();
});
