import type { QuizAnswer, QuizPreferencesAnswer, QuizQuestionRecord } from '@/api/records/quiz';
import { type Route, route } from '../../http/route';

const SKIN_QUESTION: QuizQuestionRecord = {
  id: 'mainSkinConcerns',
  label: 'What are your main skin concerns?',
  mandatory: false,
  multipleAllowed: true,
  answers: [
    { id: 'dryness', label: 'Dryness' },
    { id: 'redness', label: 'Redness' },
    { id: 'fineLines', label: 'Fine lines' },
  ],
};

export const quizRoutes: readonly Route[] = [
  route('GET /social/quiz/questions/v1', (): QuizAnswer => ({ data: [] })),
  route(
    'GET /social/quiz/questions/:name/v1',
    (): QuizPreferencesAnswer => ({
      data: { question: SKIN_QUESTION, userAnswersIds: [] },
    }),
  ),
  route('POST /social/quiz/questions/:id/answers/v1', () => ({})),
];
