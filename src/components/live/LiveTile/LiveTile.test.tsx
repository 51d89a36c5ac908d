import { fireEvent, screen } from '@testing-library/react-native';
import type { ReactElement } from 'react';
import { Text } from 'react-native';
import { useLiveStatus } from '@/hooks/live/useLiveStatus';
import type { Post } from '@/state/entities/records';
import { post } from '@/state/posts/post';
import { aCustomer } from '~/service/builders/aCustomer';
import { openScreen } from '~/test/openScreen';
import { LiveTile } from './LiveTile';

const open = (view: ReactElement, show: Post) =>
  openScreen(view, {
    signedInAs: aCustomer({ _id: 'me', streamingEnabled: true }),
    before: ({ store }) => store.dispatch(post.creators.updateData({ s1: show })),
  });

const lists = { liveGroupId: 'g', shopGroupKey: 'k' };

test.each([
  ['StreamRecorder', { user: 'me', externalMediaStatus: 'transmission' }, lists],
  ['LiveGroupPreview', { user: 'me', externalMediaStatus: 'ready' }, lists],
  ['LiveGroupPreview', { user: 'me', publishStatus: 'scheduled' as const }, lists],
  ['LiveSearchPreview', { user: 'other' }, { shopGroupKey: 'k' }],
  ['StreamViewer', { user: 'other' }, {}],
])('two taps open %s once', async (name, show, list) => {
  const { opened } = await open(<LiveTile liveId="s1" {...list} />, show);
  fireEvent.press(screen.getByRole('button'));
  fireEvent.press(screen.getByRole('button'));
  expect(opened).toMatchObject([
    { name, params: { ...list, liveId: 's1', postId: 's1', routeKey: `s1${name}` } },
  ]);
});

const inHours = (hours: number) => new Date(Date.now() + hours * 3_600_000).toISOString();

const Status = () => <Text testID="status">[{useLiveStatus('s1')[1]}]</Text>;

test.each([
  ['LIVE', { status: 1, publishedAt: inHours(-2) }],
  ['2 hours ago', { publishedAt: inHours(-2) }],
  ['in 3 days', { publishedAt: inHours(-2), scheduledOn: inHours(73) }],
  [
    '5 hours ago',
    { publishedAt: inHours(-5), scheduledOn: inHours(73), externalMediaStatus: 'ready' },
  ],
  ['', { publishedAt: 'soon' }],
])('the status reads "%s"', async (label, show) => {
  await open(<Status />, show);
  expect(screen.getByTestId('status')).toHaveTextContent(`[${label}]`);
});
