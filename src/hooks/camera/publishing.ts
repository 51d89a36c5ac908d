import { useEffect } from 'react';
import { useDispatch } from 'react-redux';
import { useMountEffect } from '@/hooks/core/lifecycle';
import { useActions, useAppSelector, useGetState } from '@/hooks/core/store';
import { useEvent } from '@/hooks/core/useEvent';
import { t } from '@/i18n/t';
import { createReview } from '@/state/camera/createReview';
import { orderReview } from '@/state/camera/orderReview';
import { type ReviewUploadItem, reviewUpload } from '@/state/camera/reviewUpload';
import type { AppState } from '@/state/kit';
import { getHasQueued } from '@/state/kit/network';
import { deleteAdvicePost } from '@/state/posts/requests';

const { selectAllUploaded, selectHasAnyUpload, selectPostsIds } = reviewUpload.selectors;
const { selectPublishing } = orderReview.selectors;

const selectIsDue = (state: AppState) =>
  selectPublishing(state) === 'scheduled' &&
  selectHasAnyUpload(state) &&
  selectAllUploaded(state) &&
  !createReview.selectors.selectLoading(state);

/** Whether the queued review is being uploaded or published, or waits for the network. */
export const selectIsOnItsWay = (state: AppState) => {
  const publishing = selectPublishing(state);
  return (
    selectHasAnyUpload(state) &&
    // With a new clip, a refused review may pass.
    (publishing === 'refused' ? !selectAllUploaded(state) : publishing !== null)
  );
};

/** Publishes the review once the customer has asked for it and all its clips are uploaded. */
export const usePublishWhenUploaded = () => {
  const getState = useGetState();
  const dispatch = useDispatch();
  const isDue = useAppSelector(selectIsDue);
  useEffect(() => {
    const state = getState();
    if (selectIsDue(state)) {
      const request = {
        data: { posts: selectPostsIds(state) },
        successNotification: { title: t('recording.reviewPublished') },
        showErrorNotification: true,
      };
      dispatch(createReview.creators.fetch(request, { retry: true }));
    }
  }, [isDue]);

  const isLeftOver = useAppSelector(
    state => selectPublishing(state) !== null && !selectHasAnyUpload(state),
  );
  useEffect(() => {
    if (isLeftOver) {
      dispatch(orderReview.creators.cancelPublish());
    }
  }, [isLeftOver]);
};

/** Milliseconds after which a server in trouble is asked again. */
const DELETE_AGAIN_AFTER = 30_000;

const selectHasLeftOver = (state: AppState) =>
  reviewUpload.selectors.selectDeletions(state).length > 0 &&
  !deleteAdvicePost.selectors.selectLoading(state) &&
  !getHasQueued(state, 'posts/review');

/** Deletes what an earlier request, or run of the app, could not: it must not stay public. */
export const useFinishDeletions = () => {
  const getState = useGetState();
  const dispatch = useDispatch();
  const finish = useEvent(() => {
    const data = [...reviewUpload.selectors.selectDeletions(getState())];
    if (data.length > 0) {
      dispatch(deleteAdvicePost.creators.fetch({ data }, { retry: true }));
    }
  });
  useMountEffect(finish);
  const hasLeftOver = useAppSelector(selectHasLeftOver);
  useEffect(() => {
    if (hasLeftOver) {
      const timer = setTimeout(finish, DELETE_AGAIN_AFTER);
      return () => clearTimeout(timer);
    }
  }, [hasLeftOver, finish]);
};

/** Takes a clip out of the review, and off the server: it may be public, if only the answer was lost. */
export const useRemoveClip = () => {
  const [erase, deletePosts] = useActions([
    reviewUpload.creators.eraseUpload,
    deleteAdvicePost.creators.fetch,
  ]);
  return ({ itemId, postId }: ReviewUploadItem) => {
    erase({ itemId });
    if (postId) {
      deletePosts({ data: [postId] }, { retry: true });
    }
  };
};

/** Ends the review, also on the server. */
export const useCallOffReview = () => {
  const getState = useGetState();
  const [reset, deletePosts] = useActions([
    reviewUpload.creators.reset,
    deleteAdvicePost.creators.fetch,
  ]);
  return () => {
    const data = [...selectPostsIds(getState())];
    reset();
    if (data.length > 0) {
      deletePosts({ data }, { retry: true });
    }
  };
};
