import type { ConfigRecord, SizeMap } from '@/api/records/shell';
import { type Route, route } from '../../http/route';

/** The US size of each European size of jeans. */
const JEANS = { 32: '24', 34: '26', 36: '28', 38: '30', 40: '32', 42: '34', 44: '36' };

export const configRoutes: readonly Route[] = [
  route('GET /api/v1/health/check', () => ({ status: 'ok' })),
  route(
    'GET /api/config',
    (): ConfigRecord => ({
      maxClosetItemCountForOrder: 12,
      inviteCredits: 30,
      minMobileVersion: '1.0.0',
      isManageVideoAudioChannelEnabled: true,
      shareOptions: { isSaveVideoEnabled: true },
      liveShowStatistics: { progressInterval: 5 },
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
];
