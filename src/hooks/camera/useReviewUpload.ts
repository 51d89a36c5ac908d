import { useStore } from 'react-redux';
import { useMountEffect, useOnChange } from '@/hooks/core/lifecycle';
import { useAppSelector } from '@/hooks/core/store';
import { deleteFile } from '@/platform/mediaFiles';
import { cancelUpload } from '@/platform/upload';
import { reviewUpload } from '@/state/camera/reviewUpload';
import type { Action, AppState } from '@/state/kit';
import { modal } from '@/state/shell/modal';
import { CONFIRM_CARD } from './confirmCard';
import { useFinishDeletions, usePublishWhenUploaded } from './publishing';
import { reportFailure } from './reportFailure';
import { useUploadQueue } from './useUploadQueue';

/** A clip that leaves the queue, by whatever way, takes its upload and its file with it. */
const useCleanVideos = () => {
  const queue = useAppSelector(reviewUpload.selectors.selectList);
  useOnChange(queue, previous => {
    for (const { uri, uploadId } of previous) {
      if (queue.some(clip => clip.uri === uri)) {
        continue;
      }
      if (uploadId) {
        cancelUpload(uploadId);
      }
      deleteFile(uri).catch(error => reportFailure('useCleanVideos', 'reviewUpload', error));
    }
  });
};

/** The services are mounted anew when the Feed refreshes the app, which is no new start. */
const startedStores = new WeakSet<object>();

const useOfferResume = () => {
  const store = useStore<AppState, Action>();
  useMountEffect(() => {
    if (!startedStores.has(store) && reviewUpload.selectors.selectHasAnyUpload(store.getState())) {
      store.dispatch(modal.creators.open({ routeName: 'ResumePublish', params: CONFIRM_CARD }));
    }
    startedStores.add(store);
  });
};

/** Takes a review from its queued clips to the profile. Mounted once, for the life of the app. */
export const useReviewUpload = () => {
  useUploadQueue();
  usePublishWhenUploaded();
  useFinishDeletions();
  useCleanVideos();
  useOfferResume();
};
