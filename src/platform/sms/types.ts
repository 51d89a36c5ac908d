/**
 * Opens the phone's composer, where the customer sends the message or discards it. Rejects where no
 * composer opens.
 */
export type SendSms = (phoneNumber: string, message: string) => Promise<void>;
