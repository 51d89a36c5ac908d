import { flag, number, record, table, text } from '../shape';

/** What the server sets for every app. Fields that an answer lacks keep their last value. */
export type ConfigRecord = {
  isManageVideoAudioChannelEnabled?: boolean;
  /** The most items in one order. */
  maxClosetItemCountForOrder?: number;
  isPhoneVerificationForOrderRequired?: boolean;
  /** The oldest version of the app that the server still accepts. */
  minMobileVersion?: string;
  /** Dollars for an invitation. */
  inviteCredits?: number;
  shareOptions?: { isSaveVideoEnabled?: boolean };
  /** The post that explains the closet. */
  howClosetWorksPostHash?: string;
  /** Seconds between two samples of a show's playback. */
  liveShowStatistics?: { progressInterval?: number };
  /** Whether a host may choose between RTMP and ZIXI. */
  liveStreaming?: { protocolSelectionEnabled?: boolean };
};

/** Jeans sizes from one system to the other. */
export type SizeMap = {
  eu?: { jeansSize?: Record<string, string> };
  us?: { jeansSize?: Record<string, string> };
};

/** Where a ZIP code lies. */
export type CityAnswer = { address?: { city?: string; state?: string } };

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
