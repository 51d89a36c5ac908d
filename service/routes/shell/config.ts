import type { ConfigRecord } from '@/api/records/shell';
import { type Route, route } from '../../http/route';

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
];
