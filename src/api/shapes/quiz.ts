import type { QuizPreferencesAnswer, QuizQuestionRecord } from '../records/quiz';
import { flag, list, listOrEmpty, needed, number, or, record, text } from './shape';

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
