import { useEffect, useRef } from 'react';
import { reportFailure } from '@/hooks/camera/reportFailure';
import { useUnmountEffect } from '@/hooks/core/lifecycle';
import { useNavigation } from '@/hooks/core/navigation';
import { useAction } from '@/hooks/core/store';
import { useNotification } from '@/hooks/shell/notices';
import { t } from '@/i18n/t';
import { deleteFile } from '@/platform/mediaFiles';
import { VideoTools } from '@/platform/videoTools';
import type { Cut } from '@/platform/videoTools/types';
import { reviewUpload } from '@/state/camera/reviewUpload';

const AREA = 'TrimmingScreen';

const discard = (uri: string, step: string) =>
  deleteFile(uri).catch(error => reportFailure(step, AREA, error, { uri }));

/**
 * Owns the untrimmed file until the screen closes. Gives the function that cuts it and queues the
 * cut; that says whether it began, which it doesn't while a cut runs or after one has succeeded.
 */
export const useTrimmAndStartUpload = (uri: string, itemId: string | undefined) => {
  const { navigate, addListener } = useNavigation();
  const { show } = useNotification();
  const addToUpload = useAction(reviewUpload.creators.addToUpload);
  const cutting = useRef<Promise<void>>(undefined);
  const isClosed = useRef(false);

  // A screen that slides away is still mounted.
  useEffect(
    () =>
      addListener('beforeRemove', () => {
        isClosed.current = true;
      }),
    [],
  );
  useUnmountEffect(async () => {
    isClosed.current = true;
    await cutting.current;
    await discard(uri, 'useCleanOriginalVideoOnUnmount');
  });

  const cutAndQueue = async (cut: Cut) => {
    let trimmed: string | undefined;
    try {
      trimmed = await VideoTools.trimVideo(uri, cut);
      const { bytes: size, duration } = await VideoTools.getVideoMetadata(trimmed);
      if (itemId && !isClosed.current) {
        addToUpload({ itemId, uri: trimmed, audioChannel: cut.audio, size, duration });
        navigate('PhotoStack');
        return;
      }
    } catch (error) {
      reportFailure('useTrimmAndStartUpload', AREA, error, { uri });
    }
    if (!isClosed.current) {
      show({ title: t('defaultError'), icon: 'FAILED' });
    }
    cutting.current = undefined;
    if (trimmed) {
      await discard(trimmed, 'useTrimmAndStartUpload');
    }
  };

  return (cut: Cut) => {
    const isArmed = !cutting.current;
    cutting.current ??= cutAndQueue(cut);
    return isArmed;
  };
};
