import { useImperativeHandle } from 'react';
import { View } from 'react-native';
import { useCurrentRef } from '../useCurrentRef';
import { reportGivingUp } from './failure';
import type { PublisherProps } from './types';

export type ZixiTarget = { ip?: string; port?: number; streamId?: string };

/** No library publishes ZIXI, so every start on such a channel fails. */
export function LiveStreamerZIXI({ ref, style, ...events }: PublisherProps<ZixiTarget>) {
  const latest = useCurrentRef(events);
  useImperativeHandle(
    ref,
    () => ({
      start: () => reportGivingUp(latest.current, 'This app has no ZIXI publisher'),
      stop: () => {},
    }),
    [],
  );
  return <View style={style} />;
}
