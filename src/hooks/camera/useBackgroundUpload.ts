import { useRef } from 'react';
import { VIDEO_UPLOAD_URL } from '@/api/client';
import { useUnmountEffect } from '@/hooks/core/lifecycle';
import { useEvent } from '@/hooks/core/useEvent';
import { cancelUpload, runUpload } from '@/platform/upload';
import type { Upload } from '@/platform/upload/types';
import { makeUuid } from '@/utils/uuid';
import { useWaitForService } from './useWaitForService';

/** An item can get a new clip while the old one's upload still speaks: the id tells them apart. */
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

/** Uploads a review's clip. Each upload ends in one of `onComplete`, `onError` and `onCancel`. */
export const useBackgroundUpload = (callbacks: Callbacks) => {
  const getCallbacks = useEvent(() => callbacks);
  const waitForService = useWaitForService();
  const followed = useRef(new Set<string>()).current;

  // Nobody would hear of its end, and the next driver starts the clip anew.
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
