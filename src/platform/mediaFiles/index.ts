/*
 * Passes each stored address through locate before use, because the folder it names may have moved
 * since.
 */
import { useMemo } from 'react';
import { locate } from './locate';
import type { MediaFiles } from './types';

export const deleteFile: MediaFiles['deleteFile'] = async uri => {
  const { File }: typeof import('expo-file-system') = require('expo-file-system');
  new File(locate(uri)).delete();
};

export const useClipSource: MediaFiles['useClipSource'] = (uri: string | undefined) =>
  useMemo(() => uri && locate(uri), [uri]);
