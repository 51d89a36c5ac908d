import type { SendSms } from './types';

export const sendSms: SendSms = () => Promise.reject(new Error('A browser sends no SMS'));
