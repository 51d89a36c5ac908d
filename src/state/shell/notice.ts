import { stateActionType } from '../kit';

/** A short message that is shown over whatever is on screen, and fades by itself. */
export type Notice = {
  title?: string;
  body?: string;
  icon?: 'FAILED' | 'LOCKED' | 'UPDATE' | 'EMAIL';
  image?: { uri: string };
  /** The customer pressed the close button. */
  onPress?: () => void;
  /** The customer pressed the notice itself. */
  onNotificationPress?: () => void;
  /** Milliseconds until it fades; 3000 when absent. */
  slideOutTime?: number;
};

const SHOW = stateActionType('notifications', 'show');

export const showNotice = (notice: Notice) => ({ type: SHOW, payload: notice });
