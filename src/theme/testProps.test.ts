import { Platform } from 'react-native';
import { createTruthMapUsingArrayOfKeys, testProps, titleToTestId } from './testProps';

test('the id is a label only for a test driver on Android', () => {
  const isTesting = jest.spyOn(Platform, 'isTesting', 'get').mockReturnValue(false);
  expect(testProps('FeedTab')).toEqual({ testID: 'FeedTab' });
  isTesting.mockReturnValue(true);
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
