import { Platform } from 'react-native';
import { createTruthMapUsingArrayOfKeys, testProps, titleToTestId } from './testProps';

test('only Android gets the id as a label', () => {
  expect(testProps('FeedTab')).toEqual({
    accessible: true,
    accessibilityLabel: 'FeedTab',
    testID: 'FeedTab',
  });
  jest.replaceProperty(Platform, 'OS', 'ios');
  expect(testProps('FeedTab')).toEqual({ testID: 'FeedTab' });
});

test('a title loses all its white space', () => {
  expect(titleToTestId(' New \t in\n\nShoes ')).toBe('NewinShoes');
});

test('a truth map knows its keys and nothing that objects inherit', () => {
  const routes = createTruthMapUsingArrayOfKeys(['Feed', 'Shop', 'Feed']);
  expect(Object.keys(routes)).toEqual(['Feed', 'Shop']);
  expect([routes['Shop'], routes['Cart'], routes['constructor']]).toEqual([
    true,
    undefined,
    undefined,
  ]);
});
