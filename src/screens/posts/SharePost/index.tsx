import { useEffect } from 'react';
import { useAppSelector } from '@/hooks/core/store';
import { useDebounceCallback } from '@/hooks/core/timing';
import { useEvent } from '@/hooks/core/useEvent';
import { useTrackPostShared } from '@/hooks/posts/trackShared';
import { useNotification } from '@/hooks/shell/notices';
import { useShareWithDialog } from '@/hooks/shell/useShareWithDialog';
import { t } from '@/i18n/t';
import { navigate } from '@/routes/service';
import { sharePost } from '@/state/camera/sharePost';
import { getThumbImage } from '@/utils/pictures';
import { SharePostView } from './SharePostView';

const { selectFirstPostId, selectFirstPostImage, selectFirstPostLink } = sharePost.selectors;

const usePostedNotice = (image: string | undefined) => {
  const { show } = useNotification();
  const announce = useEvent((url: string) =>
    show({
      image: { uri: getThumbImage(url) },
      title: t('sharePost.notificationTitle'),
      body: t('sharePost.notificationBody'),
    }),
  );
  useEffect(() => {
    if (image) {
      announce(image);
    }
  }, [image]);
};

/** Follows a published photo: share its link, post another, or go on to the profile. */
export default function SharePost() {
  const image = useAppSelector(selectFirstPostImage);
  usePostedNotice(image);

  const link = useAppSelector(selectFirstPostLink);
  const trackShared = useTrackPostShared(useAppSelector(selectFirstPostId));
  const shareWithDialog = useShareWithDialog();
  const share = useDebounceCallback(() => {
    trackShared();
    void shareWithDialog({ message: `${t('sharePost.message')} ${link}`, onSuccess: trackShared });
  });

  // First back to the tabs, so that this screen is gone also where the guard refuses the Share tab.
  const postAnother = () => {
    navigate('SocialBottomNavigator');
    navigate('PhotoStack');
  };
  return (
    <SharePostView image={image} onShare={link ? share : undefined} onPostAnother={postAnother} />
  );
}
