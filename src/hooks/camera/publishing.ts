import { useEffect } from 'react';
import { useDispatch } from 'react-redux';
import { useMountEffect } from '@/hooks/core/lifecycle';
import { useActions, useAppSelector, useGetState } from '@/hooks/core/store';
import { t } from '@/i18n/t';
import { createReview } from '@/state/camera/createReview';
import { orderReview } from '@/state/camera/orderReview';
import { type ReviewUploadItem, reviewUpload } from '@/state/camera/reviewUpload';
import type { AppState } from '@/state/kit';
import { getHasQueued } from '@/state/kit/network';
import { deleteAdvicePost } from '@/state/posts/requests';

const { selectAllUploaded, selectHasAnyUpload, selectPostsIds } = reviewUpload.selectors;
const { selectPublishScheduled, selectScheduledAgain } = orderReview.selectors;
const { selectError, selectLoading } = createReview.selectors;

/** A request that failed waits for the network by itself, and one that was refused for another tap. */
const selectIsDue = (state: AppState) =>
  selectPublishScheduled(state) &&
  selectHasAnyUpload(state) &&
  selectAllUploaded(state) &&
  !selectLoading(state) &&
  (!selectError(state) || selectScheduledAgain(state));

/** Whether the queued review is being uploaded or published, or waits for the network. */
export const selectIsOnItsWay = (state: AppState) =>
  selectPublishScheduled(state) &&
  (!selectError(state) ||
    selectScheduledAgain(state) ||
    !!selectLoading(state) ||
    getHasQueued(state, 'posts/review'));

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
    state => selectPublishScheduled(state) && !selectHasAnyUpload(state),
  );
  useEffect(() => {
    if (isLeftOver) {
      dispatch(orderReview.creators.cancelPublish());
    }
  }, [isLeftOver]);
};

/** Deletes what the last run of the app could not: the customer must not find it published. */
export const useFinishDeletions = () => {
  const getState = useGetState();
  const dispatch = useDispatch();
  useMountEffect(() => {
    const data = [...reviewUpload.selectors.selectDeletions(getState())];
    if (data.length > 0) {
      dispatch(deleteAdvicePost.creators.fetch({ data }, { retry: true }));
    }
  });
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
    deletePosts({ data }, { retry: true });
  };
};
