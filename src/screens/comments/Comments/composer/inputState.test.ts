import {
  appendMentionSign,
  type CommentInputState,
  concatText,
  convertNodesToText,
  findEdit,
  INITIAL_INPUT_STATE,
  insertMention,
  type PickedMention,
} from './inputState';

const mockBuild = { IS_ANDROID: true };
jest.mock('@/config/build', () => ({
  get IS_ANDROID() {
    return mockBuild.IS_ANDROID;
  },
}));

const ann: PickedMention = { id: 'u7', name: 'Ann Lee ', dataType: 'user' };
const bo: PickedMention = { id: 'u8', username: 'bo', dataType: 'user' };

/** A text is typed letter by letter at the end, a function edits the whole, a person is picked. */
type Step = string | ((text: string) => string) | PickedMention;

const edit = (state: CommentInputState, text: string) =>
  concatText(findEdit(state.text, text), state);

const compose = (...steps: Step[]) =>
  steps.reduce<CommentInputState>((state, step) => {
    if (typeof step === 'string') {
      return [...step].reduce((typed, letter) => edit(typed, typed.text + letter), state);
    }
    return typeof step === 'function'
      ? edit(state, step(state.text))
      : (insertMention(step, state) ?? state);
  }, INITIAL_INPUT_STATE);

const backspace = (text: string) => text.slice(0, -1);
const prepend = (start: string) => (text: string) => start + text;

describe.each([
  ['Android', true],
  ['iOS', false],
])('on %s', (_, isAndroid) => {
  beforeEach(() => {
    mockBuild.IS_ANDROID = isAndroid;
  });

  test.each<[string, Step[], string, string]>([
    ['a pick replaces the word', ['Hi @ann', ann], 'Hi @Ann Lee ', 'Hi @u7 '],
    ['a reply deletes nothing', ['a', ann], 'a@Ann Lee ', 'a@u7 '],
    ['a reply after a backspace', ['ab', backspace, ann], 'a@Ann Lee ', 'a@u7 '],
    ['two replies', [ann, bo], '@Ann Lee @bo ', '@u7 @u8 '],
    ['what follows the word stays', ['@ann,'], '@ann,', '@ann,'],
    ['an edit in front moves a mention', ['x ', ann, prepend('oh')], 'ohx @Ann Lee ', 'ohx @u7 '],
    [
      'a pick in front keeps the order',
      ['x ', ann, prepend(' '), bo],
      ' @box @Ann Lee  ',
      ' @u8x @u7  ',
    ],
    ['a touched mention is plain text', [ann, backspace, backspace], '@Ann Le', '@Ann Le'],
    ['nobody without a name', ['a', { id: 'u9', dataType: 'user' }], 'a', 'a'],
  ])('%s', (_name, steps, shown, sent) => {
    const { text, textInputNodes } = compose(...steps);
    expect(text).toBe(shown);
    expect(textInputNodes.map(({ value }) => value).join('')).toBe(shown);
    expect(convertNodesToText(textInputNodes)).toBe(sent);
  });

  test.each<[Step[], string | undefined]>([
    [['@ann'], '@ann'],
    [['@anna', backspace], '@ann'],
    [['mail@ann'], undefined],
    [['@ann and'], undefined],
    [['@an @bo', text => text.replace('@an', '@ann')], undefined],
  ])('after %j the active mention is %s', (steps, value) => {
    expect(compose(...steps).activeMention?.value).toBe(value);
  });

  test('the "@" button starts a word of its own, once', () => {
    expect(appendMentionSign(INITIAL_INPUT_STATE).text).toBe('@');
    expect(appendMentionSign(compose('hi ')).text).toBe('hi @');
    expect(appendMentionSign(appendMentionSign(compose('hi'))).text).toBe('hi @');
  });

  test('the limit counts a mention as its id', () => {
    const full = compose(prepend('x'.repeat(495)), ' ', ann);
    expect(convertNodesToText(full.textInputNodes)).toHaveLength(500);
    expect(edit(full, `${full.text}!`)).toBe(full);
    expect(insertMention(bo, full)).toBeNull();
  });
});
