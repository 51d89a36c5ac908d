import { useEffect } from 'react';
import type { PhotoTag } from '@/api/records/posts';
import { useUnmountEffect } from '@/hooks/core/lifecycle';
import { useNavigation } from '@/hooks/core/navigation';
import { useSend } from '@/hooks/core/send';
import { useActions, useAppSelector } from '@/hooks/core/store';
import { t } from '@/i18n/t';
import { showAlert } from '@/platform/alert';
import { ACTION_NAMES } from '@/platform/analytics/events';
import { identify, track } from '@/platform/analytics/track';
import { captureException } from '@/platform/errorReporting/report';
import { normalizePhoto } from '@/platform/formFile/photos';
import type { Picture } from '@/platform/imageEditor/types';
import { auth } from '@/state/account/auth';
import { photo } from '@/state/camera/photo';
import { sharePost } from '@/state/camera/sharePost';
import { COLORS } from '@/theme/colors';
import { Button } from '@/ui/Button/Button';
import { Icon } from '@/ui/Icon/Icon';
import { isRecord } from '@/utils/equality';

const SendIcon = () => <Icon name="send" size={24} color={COLORS.dark} />;

const useTrackPostPosted = () => {
  const trackId = useAppSelector(auth.selectors.selectTrackId);
  const email = useAppSelector(auth.selectors.selectEmail);
  return async ({ item }: PhotoTag) => {
    await identify(trackId, email, { lastPost: String(new Date()) });
    track(ACTION_NAMES.POST_POSTED, { itemId: item });
  };
};

/** The server's messages are written for customers. What else can fail has no such text. */
const getFailureText = (error: unknown) =>
  isRecord(error) && typeof error.message === 'string' ? error.message : t('defaultError');

export function PostPhotoButton({ croppedPhoto }: { croppedPhoto: Picture }) {
  const { replace } = useNavigation();
  const tags = useAppSelector(photo.selectors.selectTags);
  const isLoading = useAppSelector(sharePost.selectors.selectLoading);
  const error = useAppSelector(sharePost.selectors.selectError);
  const send = useSend(sharePost.creators.fetch);
  const [setError, resetPhoto] = useActions([sharePost.creators.setError, photo.creators.reset]);
  const trackPosted = useTrackPostPosted();

  useEffect(() => {
    if (error) {
      captureException(error);
      showAlert(getFailureText(error));
    }
  }, [error]);
  // An error left in the store would show again with the next photo.
  useUnmountEffect(() => setError(null));

  const post = async () => {
    const [first] = tags;
    if (!first) {
      showAlert(t('photo.selectTags'));
      return;
    }
    const { kind } = await send({
      data: { photo: normalizePhoto(croppedPhoto), items: [...tags] },
      onSuccess: () => void trackPosted(first).catch(captureException),
    });
    if (kind === 'done') {
      replace('SharePost');
      resetPhoto();
    }
  };
  return (
    <Button type="white" RightIcon={SendIcon} isLoading={isLoading} onPress={post}>
      {t('photo.post')}
    </Button>
  );
}
