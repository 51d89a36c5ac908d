import { useRef } from 'react';
import { useStore } from 'react-redux';
import { VIDEO_UPLOAD_URL } from '@/api/client';
import { checkHealth } from '@/api/endpoints/shell';
import { useUnmountEffect } from '@/hooks/core/lifecycle';
import { useEvent } from '@/hooks/core/useEvent';
import { cancelUpload, runUpload } from '@/platform/upload';
import type { Upload } from '@/platform/upload/types';
import type { Action, AppState } from '@/state/kit';
import { network } from '@/state/shell/network';
import { makeUuid } from '@/utils/uuid';

/** An item can get a new clip while the old one's upload still reports: `uploadId` tells them apart. */
export type UploadEvent = { itemId: string; uploadId: string };

type Callbacks = {
  onStartUpload: (event: UploadEvent) => void;
  onProgress: (event: UploadEvent & { progress: number }) => void;
  onCancel: (event: UploadEvent) => void;
  onComplete: (event: UploadEvent & { responseBody: string }) => void;
  onError: (event: UploadEvent & { data: object }) => void;
};

type Request = Pick<Upload, 'uri' | 'parameters' | 'notification'> & {
  itemId: string;
  token: string;
};

/** Gives a function that ends once the service answers, and says whether it had to wait for that. */
const useWaitForService = () => {
  const { getState, dispatch, subscribe } = useStore<AppState, Action>();
  return useEvent(async () => {
    const { ok } = await checkHealth();
    if (!ok) {
      // `NetworkProvider` goes on asking.
      dispatch(network.creators.connectionChanged(false));
      await new Promise<void>(resolve => {
        const stop = subscribe(() => {
          if (network.selectors.selectIsConnected(getState())) {
            stop();
            resolve();
          }
        });
      });
    }
    return !ok;
  });
};

/** Uploads a review's clip. Each upload ends in one of `onComplete`, `onError` and `onCancel`. */
export const useBackgroundUpload = (callbacks: Callbacks) => {
  const getCallbacks = useEvent(() => callbacks);
  const waitForService = useWaitForService();
  const followed = useRef(new Set<string>()).current;

  // Nobody would hear how these uploads end, and the next mount starts the clips anew.
  useUnmountEffect(() => {
    followed.forEach(cancelUpload);
    followed.clear();
  });

  const start = useEvent(async ({ itemId, token, ...upload }: Request) => {
    const event = { itemId, uploadId: makeUuid() };
    followed.add(event.uploadId);
    callbacks.onStartUpload(event);
    const outcome = await runUpload(
      {
        ...upload,
        id: event.uploadId,
        url: VIDEO_UPLOAD_URL,
        field: 'video',
        mimeType: 'video/mp4',
        // The transfer writes the "Content-Type", which must name the form's boundary.
        headers: { Authorization: `Bearer ${token}` },
      },
      {
        onProgress: percent =>
          getCallbacks().onProgress({ ...event, progress: Math.trunc(percent) }),
        waitForService,
      },
    );
    if (!followed.delete(event.uploadId)) {
      return;
    }
    const { onCancel, onComplete, onError } = getCallbacks();
    if (outcome.kind === 'cancelled') {
      onCancel(event);
    } else if (outcome.kind === 'completed' && outcome.status >= 200 && outcome.status < 300) {
      onComplete({ ...event, responseBody: outcome.body });
    } else {
      onError({ ...event, data: outcome });
    }
  });
  return [start] as const;
};
