import { path } from '@/api/client';
import { Config } from '@/config/build';
import { download } from '@/platform/download';
import { captureException } from '@/platform/errorReporting/report';
import { mediaLibrary } from '@/platform/mediaLibrary';

const toFileName = (text = '') => text.toLowerCase().replace(/[^a-z0-9]+/g, '_');

type Video = {
  postId: string;
  /** The file is named after its author and what they wear. */
  username?: string | null;
  product?: string | null;
  onProgress: (percent: number) => void;
};

/** Saves a post's video, with its watermark, to the gallery. */
export const saveVideo = async ({ postId, username, product, onProgress }: Video) => {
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
