/*
 * Opens the screen on a prepared box and its owner, unfolds two sections and checks their texts.
 * At the end it compares the complete list of tracked events.
 */
import { fireEvent } from '@testing-library/react-native';
import { track } from '@/platform/analytics/track';
import { customBox } from '@/state/orders/customBox';
import { user } from '@/state/social/user';
import { openScreen } from '~/test/openScreen';
import HowItWorks from '.';

jest.mock('@/platform/analytics/track');

test("a section tells the box's facts, and only its opening is counted", async () => {
  const { getByText, queryByText } = await openScreen(<HowItWorks />, {
    route: 'HowItWorks',
    params: { boxId: 'box', userId: 'mira' },
    // The box and the user are put in the store before the screen opens, under the same ids as in
    // the params.
    before: ({ store }) => {
      const box = { items: ['a', 'b', 'c'], totalPrice: 120, sizes: ['S', 'M'], wasOrdered: true };
      store.dispatch(customBox.creators.updateData({ box }));
      store.dispatch(user.creators.updateData({ mira: { username: 'mira', gender: 'female' } }));
    },
  });
  getByText('mira');
  // A folded answer is not rendered at all, so its text can't be found.
  expect(queryByText(/3 items/)).toBeNull();
  fireEvent.press(getByText('How much will I pay?'));
  getByText(/whole box \(3 items\) for \$120\.00\.$/);
  // This second press folds the section and must not be tracked.
  fireEvent.press(getByText('How much will I pay?'));
  fireEvent.press(getByText('Can I choose different sizes?'));
  getByText("This box is currently available in women's sizes S, M");
  const facts = { boxId: 'box', status: 'added' };
  // Comparing all calls at once also checks their order and that nothing else was counted.
  expect(jest.mocked(track).mock.calls).toEqual([
    ['how_it_works_loaded', facts],
    ['how_it_works_section_tapped', { ...facts, section: 'howMuchPay' }],
    ['how_it_works_section_tapped', { ...facts, section: 'sizesChoose' }],
  ]);
});
