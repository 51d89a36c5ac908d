import type { Slice } from '../kit';
import { badge, chat, stylist } from './chat';
import { notificationCenter, notificationCenterMarkAsReadByHash } from './notificationCenter';

export const messagesSlices: readonly Slice[] = [
  badge,
  chat,
  notificationCenter,
  notificationCenterMarkAsReadByHash,
  stylist,
];
