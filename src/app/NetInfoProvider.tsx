import { type ReactNode, useEffect, useState } from 'react';
import { HighSpeedNetworkContext, NetInfoContext } from '@/hooks/core/network';
import { networkInfo } from '@/platform/network';
import type { NetworkRecord } from '@/platform/network/types';

const UNKNOWN: NetworkRecord = {};

/** Until the device has said anything, the network counts as fast. */
const getIsHighSpeed = (record: NetworkRecord) =>
  record === UNKNOWN ||
  record.type === 'wifi' ||
  (record.type === 'cellular' && record.details?.cellularGeneration === '4g');

export function NetInfoProvider({ children }: { children?: ReactNode }) {
  const [record, setRecord] = useState(UNKNOWN);
  useEffect(() => networkInfo.subscribe(setRecord), []);
  return (
    <NetInfoContext value={record}>
      <HighSpeedNetworkContext value={getIsHighSpeed(record)}>{children}</HighSpeedNetworkContext>
    </NetInfoContext>
  );
}
