import type { CityAnswer, ConfigRecord, SizeMap } from '@/api/records/config';
import type { QuizAnswer, QuizPreferencesAnswer, QuizQuestionRecord } from '@/api/records/quiz';
import { Refusal } from '../../http/refusal';
import { type Route, route } from '../../http/route';

/** The US size of each European size of jeans. */
const JEANS = { 32: '24', 34: '26', 36: '28', 38: '30', 40: '32', 42: '34', 44: '36' };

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

export const configRoutes: readonly Route[] = [
  route('GET /api/v1/health/check', () => ({ status: 'ok' })),
  route(
    'GET /api/config',
    (): ConfigRecord => ({
      maxClosetItemCountForOrder: 12,
      inviteCredits: 30,
      minMobileVersion: '1.0.0',
      shareOptions: { isSaveVideoEnabled: true },
      liveShowStatistics: { progressInterval: 5000 },
      liveStreaming: { protocolSelectionEnabled: false },
    }),
  ),
  route(
    'GET /api/config/size-map',
    (): SizeMap => ({
      eu: { jeansSize: JEANS },
      us: { jeansSize: Object.fromEntries(Object.entries(JEANS).map(([eu, us]) => [us, eu])) },
    }),
  ),
  route('GET /api/city/:zip', (call): CityAnswer => {
    if (!/^\d{5}$/.test(call.values.zip) || call.values.zip === '00000') {
      throw new Refusal(404, 'CI404', 'There is no such ZIP code.');
    }
    return { address: { city: 'Los Angeles', state: 'CA' } };
  }),

  route('GET /social/quiz/questions/v1', (): QuizAnswer => ({ data: [] })),
  route(
    'GET /social/quiz/questions/:name/v1',
    (): QuizPreferencesAnswer => ({
      data: { question: SKIN_QUESTION, userAnswersIds: [] },
    }),
  ),
  route('POST /social/quiz/questions/:id/answers/v1', () => ({})),

  route('POST /api/analytics/product/seen/v2', () => ({})),
  route('POST /api/analytics/brand/seen/v1', () => ({})),
  route('POST /api/analytics/collection/seen/v1', () => ({})),
];
