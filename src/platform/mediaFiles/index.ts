import type { MediaFiles } from './types';

export const deleteFile: MediaFiles['deleteFile'] = async uri => {
  const { File }: typeof import('expo-file-system') = require('expo-file-system');
  new File(uri).delete();
};

export const useClipSource: MediaFiles['useClipSource'] = uri => uri;
