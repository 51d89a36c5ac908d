import { flag, number, record, table, text, type ValueOf } from '../shape';

/** What the server sets for every app. Fields that an answer lacks keep their last value. */
export const config = record({
  isManageVideoAudioChannelEnabled: flag,
  /** The most items in one order. */
  maxClosetItemCountForOrder: number,
  isPhoneVerificationForOrderRequired: flag,
  /** The oldest version of the app that the server still accepts. */
  minMobileVersion: text,
  /** Dollars for an invitation. */
  inviteCredits: number,
  shareOptions: record({ isSaveVideoEnabled: flag }),
  /** The post that explains the closet. */
  howClosetWorksPostHash: text,
  /** Seconds between two samples of a show's playback. */
  liveShowStatistics: record({ progressInterval: number }),
  /** Whether a host may choose between RTMP and ZIXI. */
  liveStreaming: record({ protocolSelectionEnabled: flag }),
});
export type ConfigRecord = ValueOf<typeof config>;

const sizes = record({ jeansSize: table(text) });

/** Jeans sizes from one system to the other. */
export const sizeMap = record({ eu: sizes, us: sizes });
export type SizeMap = ValueOf<typeof sizeMap>;

/** Where a ZIP code lies. */
export const cityAnswer = record({ address: record({ city: text, state: text }) });
export type CityAnswer = ValueOf<typeof cityAnswer>;
