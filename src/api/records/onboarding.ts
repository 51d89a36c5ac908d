import { flag, list, listOrEmpty, needed, number, or, record, text, type ValueOf } from '../shape';

export const quizQuestion = record({
  id: needed(text),
  label: or(text, ''),
  /** An answer is required. */
  mandatory: flag,
  multipleAllowed: flag,
  answers: listOrEmpty(record({ id: needed(text), label: or(text, '') })),
  order: number,
  /** The question comes back after every so many looks in the feed. */
  repeatAfter: number,
  showAfter: number,
});
export type QuizQuestionRecord = ValueOf<typeof quizQuestion>;

export type QuizAnswer = { data: QuizQuestionRecord[] };

export const quizPreferences = record({
  question: needed(quizQuestion),
  userAnswersIds: list(text),
});
export type QuizPreferencesAnswer = { data: ValueOf<typeof quizPreferences> };
