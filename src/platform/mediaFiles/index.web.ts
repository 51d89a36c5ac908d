/*
 * Deletes clips and gives players an address for them, whether a clip lies in Cache Storage or
 * behind a "blob:" address.
 */
import { useEffect, useState } from 'react';
import { captureException } from '../errorReporting/report';
import { dropClip, getIsKeptClip, readFile } from './clips.web';
import type { MediaFiles } from './types';

export const deleteFile: MediaFiles['deleteFile'] = async uri =>
  getIsKeptClip(uri) ? dropClip(uri) : URL.revokeObjectURL(uri);

export const useClipSource: MediaFiles['useClipSource'] = (uri: string | undefined) => {
  const [opened, setOpened] = useState<{ uri: string; source: string }>();
  useEffect(() => {
    if (!uri) {
      return;
    }
    let source: string | undefined;
    // Reading can end after the clip has changed or the view has gone. An address made then would
    // never be revoked.
    let isOver = false;
    readFile(uri).then(({ file }) => {
      if (!isOver) {
        source = URL.createObjectURL(file);
        setOpened({ uri, source });
      }
    }, captureException);
    return () => {
      isOver = true;
      setOpened(undefined);
      if (source) {
        URL.revokeObjectURL(source);
      }
    };
  }, [uri]);
  // Right after a change of uri the state still holds the former clip's address, so it is held
  // back.
  return opened?.uri === uri ? opened?.source : undefined;
};
