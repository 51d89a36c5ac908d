import type {
  QuizAnswer,
  QuizPreferencesAnswer,
  QuizQuestionRecord,
} from '@/api/records/onboarding';
import { Refusal } from '../../http/refusal';
import { type Route, readBody, route, signedIn } from '../../http/route';

const toAnswers = (labels: Readonly<Record<string, string>>) =>
  Object.entries(labels).map(([id, label]) => ({ id, label }));

/** A question's id is also its name. */
const QUESTIONS: readonly QuizQuestionRecord[] = [
  {
    id: 'mainSkinConcerns',
    label: 'What are your main skin concerns?',
    mandatory: false,
    multipleAllowed: true,
    answers: toAnswers({ dryness: 'Dryness', redness: 'Redness', fineLines: 'Fine lines' }),
    order: 2,
    repeatAfter: 35,
  },
  {
    id: 'occasion',
    label: 'What do you shop for most?',
    mandatory: true,
    multipleAllowed: false,
    answers: toAnswers({ everyday: 'Every day', work: 'Work', evenings: 'Evenings out' }),
    order: 1,
  },
];

const findQuestion = (name: string) => {
  const question = QUESTIONS.find(({ id }) => id === name);
  if (!question) {
    throw new Refusal(404, 'QZ404', 'There is no such question.');
  }
  return question;
};

export const quizRoutes: readonly Route[] = [
  route('GET /social/quiz/questions/v1', (call): QuizAnswer => {
    const given = call.world.quizAnswers(signedIn(call));
    return { data: QUESTIONS.filter(({ id }) => !given.get(id)?.length) };
  }),
  route('GET /social/quiz/questions/:name/v1', (call): QuizPreferencesAnswer => {
    const question = findQuestion(call.values.name);
    const userAnswersIds = call.world.quizAnswers(signedIn(call)).get(question.id) ?? [];
    return { data: { question, userAnswersIds } };
  }),
  route('POST /social/quiz/questions/:id/answers/v1', call => {
    const { id, answers, mandatory } = findQuestion(call.values.id);
    const chosen = [readBody<{ answersIds: string | string[] }>(call).answersIds ?? []].flat();
    const isOffered = (answerId: string) => answers.some(answer => answer.id === answerId);
    if (!chosen.every(isOffered) || (mandatory && chosen.length === 0)) {
      throw new Refusal(400, 'QZ001', 'Please choose one of the answers.');
    }
    call.world.quizAnswers(signedIn(call)).set(id, chosen);
    return {};
  }),
];
