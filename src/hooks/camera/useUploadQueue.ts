import { useEffect, useRef } from 'react';
import { useDispatch } from 'react-redux';
import { useTokenRefresh } from '@/hooks/account/session/useTokenRefresh';
import { useNetInfo } from '@/hooks/core/network';
import { useAppSelector, useGetState } from '@/hooks/core/store';
import { useEvent } from '@/hooks/core/useEvent';
import { t } from '@/i18n/t';
import { AppError, captureException } from '@/platform/errorReporting/report';
import type { NetworkRecord } from '@/platform/network/types';
import type { UploadNotification } from '@/platform/upload/types';
import { VideoTools } from '@/platform/videoTools';
import { type ReviewUploadItem, reviewUpload } from '@/state/camera/reviewUpload';
import type { Action } from '@/state/kit';
import { closetItem } from '@/state/orders/closetItem';
import { gates } from '@/state/shell/gates';
import { network } from '@/state/shell/network';
import { showNotice } from '@/state/shell/notifications';
import { reportFailure } from './reportFailure';
import { type UploadEvent, useBackgroundUpload } from './useBackgroundUpload';

const { creators, selectors } = reviewUpload;

const MAX_TRIES = 3;

const checkFileExists = async (uri: string) => {
  try {
    await VideoTools.getVideoMetadata(uri);
    return true;
  } catch (error) {
    reportFailure('checkFileExists', 'reviewUpload', error, { uri });
    return false;
  }
};

const getParameters = (clip: ReviewUploadItem, netInfo: NetworkRecord) => ({
  uploadStartTimestamp: String(Date.now()),
  mediaSize: String(clip.size),
  mediaDuration: String(clip.duration),
  networkType: JSON.stringify(netInfo),
  audioChannel: String(clip.audioChannel),
  items: JSON.stringify([{ item: clip.itemId }]),
  video: JSON.stringify({ name: clip.itemId, uri: clip.uri, type: 'video/mp4' }),
});

const getNotification = (itemName: string | null | undefined): UploadNotification => ({
  onProgressTitle: itemName
    ? t('recording.onProgressTitle', { itemName })
    : t('recording.onProgressTitleNoItemName'),
  onErrorTitle: t('recording.onErrorTitle'),
  onErrorMessage: t('recording.onErrorMessage'),
  onCancelledTitle: t('recording.onCancelledTitle'),
  onCancelledMessage: t('recording.onCancelledMessage'),
});

const readPostId = (responseBody: string) => {
  try {
    const id: unknown = JSON.parse(responseBody).posts[0]._id;
    return typeof id === 'string' ? id : undefined;
  } catch {
    return undefined;
  }
};

/** Uploads the queued clips one at a time, in their order, with three tries for each. */
export const useUploadQueue = () => {
  const getState = useGetState();
  const dispatch = useDispatch();
  const queue = useAppSelector(selectors.selectList);
  const isAppReady = useAppSelector(gates.selectors.selectIsAppReadyToNavigate);
  const isConnected = useAppSelector(network.selectors.selectIsConnected);
  const netInfo = useNetInfo();
  const refreshToken = useTokenRefresh();
  const uploadErrors = useRef<{ itemId: string; error: string }[]>([]);
  const isTrying = useRef(false);
  const mayTry = useRef(false);

  const getIsCurrent = ({ itemId, uploadId }: UploadEvent) =>
    selectors.selectItemUploadId(getState(), itemId) === uploadId;
  const getIsQueued = ({ itemId, uri }: ReviewUploadItem) =>
    selectors.selectItemUri(getState(), itemId) === uri;

  const endTry = (result?: Action | false) => {
    if (result) {
      dispatch(result);
    }
    isTrying.current = false;
    startNextTry();
  };

  const onError = ({ data, ...event }: UploadEvent & { data: object }) => {
    const error = JSON.stringify('error' in data ? data.error : data);
    uploadErrors.current.push({ itemId: event.itemId, error });
    endTry(getIsCurrent(event) && creators.tryReupload(event));
  };

  const [upload] = useBackgroundUpload({
    onStartUpload: event => dispatch(creators.startUpload(event)),
    onProgress: event => {
      if (getIsCurrent(event)) {
        dispatch(creators.setProgress(event));
      }
    },
    onCancel: event => endTry(getIsCurrent(event) && creators.eraseUpload(event)),
    onComplete: ({ responseBody, ...event }) => {
      const postId = readPostId(responseBody);
      if (postId) {
        endTry(getIsCurrent(event) && creators.setUploaded({ ...event, postId }));
      } else {
        onError({ ...event, data: { error: 'The answer names no post', responseBody } });
      }
    },
    onError,
  });

  const runTry = async (clip: ReviewUploadItem) => {
    const { itemId, uri } = clip;
    isTrying.current = true;
    if (!(await checkFileExists(uri))) {
      endTry(getIsQueued(clip) && creators.eraseUpload({ itemId }));
      return;
    }
    const token = await refreshToken();
    if (!getIsQueued(clip) || !mayTry.current) {
      endTry();
    } else if (token) {
      const notification = getNotification(
        closetItem.selectors.selectDescription(getState(), itemId),
      );
      void upload({ itemId, uri, token, parameters: getParameters(clip, netInfo), notification });
    } else {
      // The clip keeps its tries until new credentials come.
      isTrying.current = false;
    }
  };

  const giveUp = ({ itemId }: ReviewUploadItem) => {
    dispatch(creators.eraseUpload({ itemId }));
    dispatch(
      showNotice({ title: t('recording.onErrorTitle'), body: t('recording.onErrorMessage') }),
    );
    captureException(new AppError('onError', 'UploadPosts'), {
      extra: { uploadErrors: [...uploadErrors.current] },
    });
  };

  const startNextTry = useEvent((): void => {
    const state = getState();
    const clip = selectors.selectItem(state, selectors.selectUploadItemId(state));
    if (!clip || isTrying.current || !mayTry.current) {
      return;
    }
    if ((clip.attempt ?? 0) < MAX_TRIES) {
      void runTry(clip);
    } else {
      giveUp(clip);
    }
  });

  const isPossible = isAppReady && isConnected;
  useEffect(() => {
    mayTry.current = isPossible;
    startNextTry();
    return () => {
      mayTry.current = false;
    };
    // `refreshToken` changes with the credentials.
  }, [isPossible, queue, refreshToken]);
};
