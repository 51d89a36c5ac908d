import { useState } from 'react';
import { useMountEffect } from '@/hooks/core/lifecycle';
import { useAppSelector } from '@/hooks/core/store';
import { useEvent } from '@/hooks/core/useEvent';
import { useNotification } from '@/hooks/shell/notices';
import { t } from '@/i18n/t';
import { captureException } from '@/platform/errorReporting/report';
import { productSize } from '@/state/closet/productSize';
import { post } from '@/state/posts/post';
import { user } from '@/state/social/user';
import { DownloadProgress } from './DownloadProgress';
import { saveVideo } from './saveVideo';

type Props = { params?: { postId?: string }; onClosePress?: () => void };

/** Saves a post's video from the moment it opens, and closes by itself. */
export default function DownloadVideo({ params: { postId = '' } = {}, onClosePress }: Props) {
  const [progress, setProgress] = useState(0);
  const { show } = useNotification();
  const username = useAppSelector(state =>
    user.selectors.selectUsername(state, post.selectors.selectUser(state, postId)),
  );
  const product = useAppSelector(state =>
    productSize.selectors.selectDescription(state, post.selectors.selectProduct(state, postId)),
  );
  const close = useEvent(() => onClosePress?.());

  useMountEffect(() => {
    const end = (title: string) => {
      show({ title });
      close();
    };
    saveVideo({ postId, username, product, onProgress: setProgress }).then(
      () => end(t('shareModal.success')),
      error => {
        captureException(error);
        end(t('shareModal.error'));
      },
    );
  });
  return <DownloadProgress progress={progress} />;
}
