import { Share } from 'react-native';
import type { ShareText } from './types';

export const shareText: ShareText = async message => {
  const { action, activityType } = await Share.share({ message });
  return action === Share.dismissedAction
    ? { kind: 'cancelled' }
    : { kind: 'shared', channel: activityType ?? undefined };
};
