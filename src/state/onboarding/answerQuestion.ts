import { answerQuestion as sendAnswer } from '@/api/endpoints/onboarding';
import { createFetchEpics, createFetchSlice } from '../kit';

export const answerQuestion = createFetchSlice('answerQuestion', {
  createEpics: types =>
    createFetchEpics({
      types,
      endpoint: sendAnswer,
      changes: ({ questionId }) => `quiz/${questionId}`,
      replaces: ['answerQuestion'],
    }),
});
