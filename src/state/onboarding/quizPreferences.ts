import { fetchQuizPreferences } from '@/api/endpoints/quiz';
import { type AppState, createFetchEpics, createFetchSlice } from '../kit';

const slice = createFetchSlice('quizPreferences', {
  createEpics: types => createFetchEpics({ types, endpoint: fetchQuizPreferences }),
});

/** One question of the quiz, and what the customer answered to it. */
export const quizPreferences = {
  ...slice,
  selectors: {
    ...slice.selectors,
    selectIsUnfetched: (state: AppState) =>
      !slice.selectors.selectData(state) && !slice.selectors.selectError(state),
    /** The Feed may still ask the question. */
    selectShowOnFeed: (state: AppState) =>
      !slice.selectors.selectData(state)?.data?.userAnswersIds?.length,
    selectQuestionRepeatAfter: (state: AppState) =>
      slice.selectors.selectData(state)?.data?.question?.repeatAfter,
  },
};
