import { fireEvent, render } from '@testing-library/react-native';
import { track } from '@/platform/analytics/track';
import { noticeOf } from '~/test/notice';
import { startApp } from '~/test/startApp';
import ReportModal from '.';

jest.mock('@/platform/analytics/track');

test('a report closes the card, reaches analytics and thanks before the opener acts on it', async () => {
  const { store, wrapper } = await startApp();
  const steps: unknown[] = [];
  jest.mocked(track).mockImplementation((...event) => steps.push(event));
  const thanks = () => noticeOf(store)?.title;
  const { getByText } = render(
    <ReportModal
      params={{
        type: 'comment',
        postId: 'look',
        commentId: 'c1',
        replyTo: undefined,
        onSelect: reason => steps.push([reason, thanks()]),
      }}
      onClosePress={() => steps.push('closed')}
    />,
    { wrapper },
  );
  getByText('Report this Comment');
  fireEvent.press(getByText('It’s Inappropriate'));
  expect(steps).toEqual([
    'closed',
    [
      'content_reported',
      { type: 'comment', postId: 'look', commentId: 'c1', option: 'inappropriate' },
    ],
    ['inappropriate', expect.stringContaining('Thank you for your report')],
  ]);
});
