import { flag, list, listOrEmpty, needed, number, or, record, text } from '../shape';

export type QuizQuestionRecord = {
  id: string;
  label: string;
  /** An answer is required. */
  mandatory?: boolean;
  multipleAllowed?: boolean;
  answers: { id: string; label: string }[];
  order?: number;
  /** The question comes back after every so many looks in the feed. */
  repeatAfter?: number;
  showAfter?: number;
};

export type QuizAnswer = { data: QuizQuestionRecord[] };

export type QuizPreferencesAnswer = {
  data: { question: QuizQuestionRecord; userAnswersIds?: string[] };
};

export const quizQuestion = record<QuizQuestionRecord>({
  id: needed(text),
  label: or(text, ''),
  mandatory: flag,
  multipleAllowed: flag,
  answers: listOrEmpty(record({ id: needed(text), label: or(text, '') })),
  order: number,
  repeatAfter: number,
  showAfter: number,
});

export const quizPreferences = record<QuizPreferencesAnswer['data']>({
  question: needed(quizQuestion),
  userAnswersIds: list(text),
});
