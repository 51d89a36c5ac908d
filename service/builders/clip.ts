import type { PostRecord } from '@/api/records/posts';
import * as drawn from '../media/manifest';
import type { MediaLook } from '../media/types';
import { blurHashOf } from './blurHash';

/** A picture's address. The app adds the variant that it wants. */
export const addressOf = ({ file }: { file: string }) => `/media/${file.replace(/\.webp$/, '')}`;

/** What a post shows of a drawn look. */
export const clipOf = ({ poster, video, colour }: MediaLook) =>
  ({
    mediaType: 'video',
    image: addressOf(poster),
    blurHash: blurHashOf(colour),
    video: {
      // Players take the file itself as well as a playlist of it.
      hls: `/media/${video.file}`,
      thumbUrl: `/media/${poster.file}`,
      previewUrl: addressOf(poster),
      audioChannel: false,
    },
  }) satisfies Partial<PostRecord>;

/** Always the same clip for an id, and mostly another one for another id. */
export const clipFor = (id: string) => {
  const sum = [...id].reduce((total, letter) => total + letter.charCodeAt(0), 0);
  const look = drawn.looks[sum % drawn.looks.length];
  return look && clipOf(look);
};
