import { api, path } from '../client';
import { inData, listInData } from '../records/common';
import { quizPreferences, quizQuestion } from '../records/onboarding';

export const fetchQuiz = () =>
  api.expecting(listInData(quizQuestion)).get('social/quiz/questions/v1');

/** One question, and what the customer answered to it. */
export const fetchQuizPreferences = ({ questionName }: { questionName: string }) =>
  api.expecting(inData(quizPreferences)).get(path`social/quiz/questions/${questionName}/v1`);

export const answerQuestion = ({
  questionId,
  ...answer
}: {
  questionId: string;
  /** One id for a single choice. */
  answersIds: string | readonly string[];
}) => api.post(path`social/quiz/questions/${questionId}/answers/v1`, answer);
