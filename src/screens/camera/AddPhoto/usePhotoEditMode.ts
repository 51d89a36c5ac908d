import { useEffect } from 'react';
import { useAction, useAppSelector } from '@/hooks/core/store';
import type { RouteName } from '@/routes/names';
import { useCurrentRouteName } from '@/routes/service';
import { photo } from '@/state/camera/photo';
import { streamWizard } from '@/state/live/streamWizard';

const PHOTO_ROUTES: ReadonlySet<RouteName | undefined> = new Set<RouteName>([
  'PhotoStack',
  'AddPhotoGate',
  'AllItemsTags',
]);

/** The photo that is being edited. It is dropped when the customer leaves the tab. */
export const usePhotoEditMode = () => {
  const route = useCurrentRouteName();
  // The wizard's code may still be loading. It clears the flag when it has taken the photo.
  const isAwaited = useAppSelector(streamWizard.selectors.selectOpenCamera);
  const isKept = PHOTO_ROUTES.has(route) || (route === 'LiveStreamWizard' && isAwaited);
  const reset = useAction(photo.creators.reset);
  useEffect(() => {
    if (!isKept) {
      reset();
    }
  }, [isKept]);
  return useAppSelector(photo.selectors.selectPhoto);
};
