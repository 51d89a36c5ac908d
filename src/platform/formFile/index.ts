import type { AppendFile } from './types';

/** The browser's types, which hold here too, allow only texts and blobs. */
type PhonesForm = { append(field: string, part: object): void };

/**
 * Expo's `fetch` rejects React Native's `{ uri, name, type }` part, and sends one that has `bytes()`.
 * The `File` of expo-file-system has that too, but would go by its name and type on disk.
 */
export const appendFile: AppendFile = (form, field, { uri, name, type }) => {
  const bytes = async () => {
    const { File }: typeof import('expo-file-system') = require('expo-file-system');
    return new File(uri).bytes();
  };
  const phonesForm: PhonesForm = form;
  phonesForm.append(field, { name, type, bytes });
};
