import type { CityAnswer, ConfigRecord, SizeMap } from '../records/config';
import { flag, number, record, table, text } from './shape';

export const config = record<ConfigRecord>({
  isManageVideoAudioChannelEnabled: flag,
  isPhoneVerificationForOrderRequired: flag,
  maxClosetItemCountForOrder: number,
  inviteCredits: number,
  minMobileVersion: text,
  howClosetWorksPostHash: text,
  shareOptions: record({ isSaveVideoEnabled: flag }),
  liveShowStatistics: record({ progressInterval: number }),
  liveStreaming: record({ protocolSelectionEnabled: flag }),
});

export const sizeMap = record<SizeMap>({
  eu: record({ jeansSize: table(text) }),
  us: record({ jeansSize: table(text) }),
});

export const cityAnswer = record<CityAnswer>({ address: record({ city: text, state: text }) });
