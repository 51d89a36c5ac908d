import { fetchQuizPreferences } from '@/api/endpoints/onboarding';
import { type AppState, createFetchEpics, createFetchSlice } from '../kit';

const slice = createFetchSlice('quizPreferences', {
  createEpics: types => createFetchEpics({ types, endpoint: fetchQuizPreferences, reads: 'quiz' }),
});

const NO_ANSWERS: readonly string[] = [];

const selectQuestion = (state: AppState) => slice.selectors.selectData(state)?.data?.question;

const selectUserAnswerIds = (state: AppState) => {
  const ids = slice.selectors.selectData(state)?.data?.userAnswersIds;
  return ids ?? NO_ANSWERS;
};

/** One question of the quiz, and what the customer answered to it. */
export const quizPreferences = {
  ...slice,
  selectors: {
    ...slice.selectors,
    selectQuestion,
    selectUserAnswerIds,
    selectIsUnfetched: (state: AppState) =>
      !slice.selectors.selectData(state) && !slice.selectors.selectError(state),
    /** The Feed may still ask the question. */
    selectShowOnFeed: (state: AppState) => selectUserAnswerIds(state).length === 0,
    selectQuestionRepeatAfter: (state: AppState) => selectQuestion(state)?.repeatAfter,
  },
};
