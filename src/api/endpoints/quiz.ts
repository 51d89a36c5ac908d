import { api, path } from '../client';
import type { Done } from '../records/common';
import type { QuizAnswer, QuizPreferencesAnswer } from '../records/quiz';

export const fetchQuiz = () => api.get<QuizAnswer>('social/quiz/questions/v1');

/** One question, and what the customer answered to it. */
export const fetchQuizPreferences = ({ questionName }: { questionName: string }) =>
  api.get<QuizPreferencesAnswer>(path`social/quiz/questions/${questionName}/v1`);

export const answerQuestion = ({
  questionId,
  ...answer
}: {
  questionId: string;
  /** One id for a single choice. */
  answersIds: string | readonly string[];
}) => api.post<Done>(path`social/quiz/questions/${questionId}/answers/v1`, answer);
