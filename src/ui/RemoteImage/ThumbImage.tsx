import { type ComponentType, useMemo } from 'react';
import {
  CachedImage,
  type CachedImageProps,
  type ImagePriority,
  type ImageSource,
} from '@/platform/image';
import { IMAGES } from '@/theme/images';
import { getThumbImage, getTinyImage, getWebPThumbImage, getWebPTinyImage } from '@/utils/pictures';

type Props = Omit<CachedImageProps, 'source'> & {
  url?: string | null;
  tiny?: boolean;
  /** A picture with transparency, such as a brand's mark. */
  transparent?: boolean;
  withoutExtension?: boolean;
  priority?: ImagePriority;
  placeholder?: number;
  /** Used as it is, in place of `url` and `placeholder`. */
  source?: ImageSource;
  Component?: ComponentType<CachedImageProps>;
};

/** A picture without a box, a blurred stand-in or a second try. */
export function ThumbImage({
  url,
  tiny = false,
  transparent = false,
  withoutExtension = false,
  priority,
  placeholder = IMAGES.imagePlaceholder,
  source,
  Component = CachedImage,
  ...props
}: Props) {
  const own = useMemo((): ImageSource => {
    if (!url) {
      return placeholder;
    }
    if (withoutExtension) {
      return { uri: url, priority };
    }
    const [getTiny, getThumb] = transparent
      ? [getWebPTinyImage, getWebPThumbImage]
      : [getTinyImage, getThumbImage];
    return { uri: (tiny ? getTiny : getThumb)(url), priority };
  }, [url, tiny, transparent, withoutExtension, priority, placeholder]);
  return <Component {...props} source={source ?? own} />;
}
