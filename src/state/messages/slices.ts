import type { Slice } from '../kit';
import { badge } from './badge';
import { chat } from './chat';
import { chatOutbox } from './chatOutbox';
import { markChatRead } from './markChatRead';
import { notificationCenter } from './notificationCenter';
import {
  notificationCenterMarkAllAsRead,
  notificationCenterMarkAsRead,
  notificationCenterMarkAsReadByHash,
} from './notificationMarks';
import { stylist } from './stylist';
import { uploadChatImage } from './uploadChatImage';

export const messagesSlices: readonly Slice[] = [
  badge,
  chat,
  chatOutbox,
  markChatRead,
  notificationCenter,
  notificationCenterMarkAllAsRead,
  notificationCenterMarkAsRead,
  notificationCenterMarkAsReadByHash,
  stylist,
  uploadChatImage,
];
