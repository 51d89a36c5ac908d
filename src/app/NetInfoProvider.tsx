import { type ReactNode, useEffect, useState } from 'react';
import { HighSpeedNetworkContext, NetInfoContext } from '@/hooks/network';
import { networkInfo } from '@/platform/network';
import type { NetworkRecord } from '@/platform/network/types';

const getIsHighSpeed = ({ type, details }: NetworkRecord) =>
  type === 'wifi' || (type === 'cellular' && details?.cellularGeneration === '4g');

export function NetInfoProvider({ children }: { children?: ReactNode }) {
  const [record, setRecord] = useState<NetworkRecord>({});
  useEffect(() => networkInfo.subscribe(setRecord), []);
  return (
    <NetInfoContext value={record}>
      <HighSpeedNetworkContext value={getIsHighSpeed(record)}>{children}</HighSpeedNetworkContext>
    </NetInfoContext>
  );
}
