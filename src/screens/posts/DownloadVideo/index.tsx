import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { path } from '@/api/client';
import { Config } from '@/config/build';
import { useMountEffect } from '@/hooks/core/lifecycle';
import { useAppSelector } from '@/hooks/core/store';
import { useEvent } from '@/hooks/core/useEvent';
import { useNotification } from '@/hooks/shell/notices';
import { t } from '@/i18n/t';
import { download } from '@/platform/download';
import { captureException } from '@/platform/errorReporting/report';
import { mediaLibrary } from '@/platform/mediaLibrary';
import { productSize } from '@/state/closet/productSize';
import { post } from '@/state/posts/post';
import { user } from '@/state/social/user';
import { COLORS } from '@/theme/colors';
import { ProgressRing } from '@/ui/ProgressRing/ProgressRing';
import { RegularText, SemiBoldText } from '@/ui/Text/Text';

const toFileName = (text = '') => text.toLowerCase().replace(/[^a-z0-9]+/g, '_');

type Video = {
  postId: string;
  /** The file is named after its author and what they wear. */
  username?: string | null;
  product?: string | null;
  onProgress: (percent: number) => void;
};

/** Saves a post's video, with its watermark, to the gallery. */
const saveVideo = async ({ postId, username, product, onProgress }: Video) => {
  const file = await download({
    url: `${Config.URL_API}${path`api/advice/posts/video/${postId}/watermarked/v1`}`,
    name: `${toFileName(username ?? '')}_${toFileName(product ?? '')}.mp4`,
    onProgress,
  });
  try {
    await mediaLibrary.save(file);
  } finally {
    // Failing to delete the cached copy is no failure of the download.
    await file.remove().catch(captureException);
  }
};

const RING = { diameter: 56, strokeWidth: 3 };

/** `progress` is in whole percent. */
function DownloadProgress({ progress }: { progress: number }) {
  return (
    <View style={styles.content}>
      <View
        role="progressbar"
        accessibilityLabel={t('shareModal.saving')}
        aria-valuemin={0}
        aria-valuemax={100}
        aria-valuenow={progress}
        style={styles.ring}
      >
        <ProgressRing {...RING} angle={360} color={COLORS.grey16} clockAnimation={false} />
        <ProgressRing {...RING} angle={3.6 * progress} color={COLORS.white} />
        <SemiBoldText color={COLORS.white}>{`${progress}%`}</SemiBoldText>
      </View>
      <RegularText fontSize={12} color={COLORS.white}>
        {t('shareModal.saving')}
      </RegularText>
    </View>
  );
}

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

const styles = StyleSheet.create({
  content: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 12 },
  ring: {
    width: RING.diameter,
    height: RING.diameter,
    alignItems: 'center',
    justifyContent: 'center',
  },
});
