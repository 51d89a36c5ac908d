import { act, fireEvent } from '@testing-library/react-native';
import type { PostRecord } from '@/api/records/posts';
import { post } from '@/state/posts/post';
import { aPost } from '~/service/builders/aPost';
import { aProduct } from '~/service/builders/aProduct';
import { openScreen } from '~/test/openScreen';
import { eventually } from '~/test/startApp';
import { ProductTag } from './ProductTag';

const openTag = async (look: Partial<PostRecord>) => {
  const app = await openScreen(<ProductTag postId="look" />);
  app.service.answer('GET /api/v2/post/:id', aPost({ _id: 'look', ...look }));
  act(() => app.store.dispatch(post.creators.fetch({ data: 'look' })));
  await eventually(() =>
    expect(post.selectors.selectItem(app.store.getState(), 'look')).toBeDefined(),
  );
  return app;
};

test.each([
  [5, '15%'],
  [40, '40%'],
  [95, '80%'],
] as const)('a tag at %d percent of the height stands at %s', async (y, top) => {
  const { getByTestId } = await openTag({ tag: { x: 50, y } });
  expect(getByTestId('ProductWhiteTag')).toHaveStyle({ left: '50%', top });
});

test('it opens the product once, however often it is pressed', async () => {
  const item = aProduct({ _id: 'dress', sizelessSku: 'dresses' });
  const { getByTestId, opened } = await openTag({ tag: { x: 50, y: 40 }, item });
  fireEvent.press(getByTestId('ProductWhiteTag'));
  fireEvent.press(getByTestId('ProductWhiteTag'));
  expect(opened).toMatchObject([
    {
      name: 'Product',
      params: { postId: 'look', productId: 'dress', sizelessSku: 'dresses', origin: 'public' },
    },
  ]);
});

test('without a product, or without a tag, there is none', async () => {
  const { queryByTestId, unmount } = await openTag({ tag: { x: 1, y: 20 }, item: undefined });
  expect(queryByTestId('ProductWhiteTag')).toBeNull();
  unmount();
  const untagged = await openTag({});
  expect(untagged.queryByTestId('ProductWhiteTag')).toBeNull();
});
