import { sendSMSAsync } from 'expo-sms';
import type { SendSms } from './types';

export const sendSms: SendSms = async (phoneNumber, message) => {
  await sendSMSAsync(phoneNumber, message);
};
