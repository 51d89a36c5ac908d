import { isEquals } from '@/utils/equality';
import { mergeMapsOfRecords, setDataImmutable } from './immutable';

test.each([
  [{ a: [1, { b: null }] }, { a: [1, { b: null }] }, true],
  [{ a: 1 }, { a: 1, b: undefined }, false],
  [{ a: undefined }, { b: undefined }, false],
  [[], {}, false],
  [[1, 2], [1], false],
  [new Date(1), new Date(1), true],
  [new Date(1), new Date(2), false],
  [new Date(1), {}, false],
  [new Blob(['a']), new Blob(['b']), false],
])('%p and %p: equal %p', (a, b, expected) => {
  expect(isEquals(a, b)).toBe(expected);
  expect(isEquals(b, a)).toBe(expected);
});

test('a new answer keeps the objects in which nothing changed', () => {
  const old = { list: [{ id: 1 }, { id: 2 }], meta: { total: 2 }, at: new Date(1), gone: true };
  const next = setDataImmutable(old, {
    list: [{ id: 1 }, { id: 3 }],
    meta: { total: 2 },
    at: new Date(2),
  });
  expect(next).toEqual({ list: [{ id: 1 }, { id: 3 }], meta: { total: 2 }, at: new Date(2) });
  expect(next.list[0]).toBe(old.list[0]);
  expect(next.meta).toBe(old.meta);
  expect(setDataImmutable(old, { ...old, list: [{ id: 1 }, { id: 2 }] })).toBe(old);
});

test('records are laid over a table, which stays the same when they say nothing new', () => {
  const table = { ann: { name: 'Ann', posts: ['p'] }, bea: { name: 'Bea', posts: [] } };
  expect(mergeMapsOfRecords(table, { ann: { posts: ['p'] } })).toBe(table);
  const next = mergeMapsOfRecords(table, { ann: { name: 'Anna' }, cem: { name: 'Cem' } });
  expect(next).toEqual({
    ann: { name: 'Anna', posts: ['p'] },
    bea: { name: 'Bea', posts: [] },
    cem: { name: 'Cem' },
  });
  expect(next.bea).toBe(table.bea);
  expect(next.ann?.posts).toBe(table.ann.posts);
});
