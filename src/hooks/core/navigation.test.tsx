import { NavigationRouteContext } from '@react-navigation/native';
import { renderHook } from '@testing-library/react-native';
import { createElement } from 'react';
import { getCurrentRoute } from '@/routes/service';
import { useRabbitHoleKey } from './navigation';

test('the route in front is found however deep it lies', () => {
  const feed = { name: 'Feed', params: { hash: 'a' } };
  const tabs = { name: 'Tabs', state: { index: 0, routes: [feed, { name: 'More' }] } };
  const main = { name: 'mainNavigator', index: 1, routes: [{ name: 'Brand' }, tabs] };
  expect(getCurrentRoute({ index: 0, routes: [main, { name: 'Product' }] })).toBe(feed);
  // A state that React Navigation has not rehydrated yet has no index: its last route is in front.
  expect(getCurrentRoute({ routes: [main, { name: 'Product' }] })).toEqual({ name: 'Product' });
  expect(getCurrentRoute(undefined)).toBeUndefined();
  expect(getCurrentRoute({})).toBeUndefined();
});

test('screens opened from each other get keys of their own', () => {
  const keys = ['a', 'a', 'b', 'a'].map(id => {
    const route = { key: 'k', name: 'Product', params: { productId: id } };
    const { result, unmount } = renderHook(useRabbitHoleKey, {
      wrapper: ({ children }) => createElement(NavigationRouteContext, { value: route }, children),
    });
    unmount();
    return result.current;
  });
  expect(keys).toEqual(['dynamic_key-1', 'dynamic_key-1', 'dynamic_key-2', 'dynamic_key-3']);
});
