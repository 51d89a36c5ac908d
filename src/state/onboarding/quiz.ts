import { createSelector } from 'reselect';
import { fetchQuiz } from '@/api/endpoints/onboarding';
import { type AppState, createFetchEpics, createFetchSlice } from '../kit';

const slice = createFetchSlice('quiz', {
  createEpics: types => createFetchEpics({ types, endpoint: fetchQuiz, reads: 'quiz' }),
});
const { selectData, selectError } = slice.selectors;

const selectQuestions = createSelector(
  (state: AppState) => selectData(state)?.data,
  (questions = []) => [...questions].sort((a, b) => (a.order ?? 0) - (b.order ?? 0)),
);
const selectFeedQuestion = (state: AppState) => selectQuestions(state).at(0);

/** The questions whose answers tune the Feed, in the order in which they are asked. */
export const quiz = {
  ...slice,
  selectors: {
    ...slice.selectors,
    selectQuestions,
    selectIsUnfetched: (state: AppState) => !selectData(state) && !selectError(state),
    selectHasQuestions: (state: AppState) => selectQuestions(state).length > 0,
    selectFeedQuestion,
    selectFeedQuestionRepeatAfter: (state: AppState) => selectFeedQuestion(state)?.repeatAfter,
    selectFeedQuestionShowAfter: (state: AppState) => selectFeedQuestion(state)?.showAfter,
  },
};
