export type ChatMessageRecord = {
  /** The text, or a photo's address. */
  content: string;
  /** False for the stylist's messages. */
  fromCustomer: boolean;
  fromRole?: string;
  messageType: 'text' | 'photo';
  createdAt: string;
  /** A photo's size in pixels. */
  metadata?: { width?: number; height?: number };
};
