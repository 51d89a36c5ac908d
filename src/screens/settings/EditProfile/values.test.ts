import { makeSchema, normalize, pickInitialData, toProfileChange, toValues } from './values';

test('the handles stand at the top of the form, and go back under `social`', () => {
  const values = pickInitialData({
    name: 'Ann',
    gender: 'female',
    phoneNumber: '+1 202 555 0143',
    social: { instagram: 'ann' },
  });
  expect(values).toEqual({
    name: 'Ann',
    phoneNumber: '+1 202 555 0143',
    instagram: 'ann',
    tikTok: '',
  });
  expect(normalize(values)).toEqual({
    name: 'Ann',
    phoneNumber: '2025550143',
    social: { instagram: 'ann', tikTok: '' },
  });
  expect(normalize({ name: 'Ann' })).toStrictEqual({ name: 'Ann' });
});

test.each([
  ['Ann', 'Ann Lee ', { name: 'Ann Lee' }],
  ['Ann Lee', 'Ann Lee ', {}],
  ['Ann', 'Ann ', {}],
  // The server has it so, and the customer has not touched it.
  ['Ann ', 'Ann ', {}],
])(
  'of the name "%s", edited to "%s", the blank at the end is no change',
  (stored, name, change) => {
    const user = { name: stored, username: 'annie' };
    const values = { ...toValues(user), name };
    expect(makeSchema(toValues(user))?.name?.(name, values)).toBeUndefined();
    const { social: _, ...sent } = toProfileChange(values, user);
    expect(sent).toEqual(change);
  },
);

test('a blank behind a handle is neither refused nor saved', () => {
  const user = { username: 'annie', social: { instagram: 'ann' } };
  const values = { ...toValues(user), instagram: 'ann ', tikTok: 'ann_lee ' };
  const rules = makeSchema(toValues(user));
  expect(rules?.instagram?.(values.instagram, values)).toBeUndefined();
  expect(rules?.tikTok?.(values.tikTok, values)).toBeUndefined();
  expect(toProfileChange(values, user)).toEqual({
    social: { instagram: 'ann', tikTok: 'ann_lee' },
  });
});
