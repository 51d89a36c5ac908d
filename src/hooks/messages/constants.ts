import { IMAGE_QUALITY, MAX_IMAGE_WIDTH } from '@/config/constants';
import { t } from '@/i18n/t';

export const MESSAGE_TYPES = { text: 'text', photo: 'photo' } as const;

/** The action sheet that asks where a photo for the stylist comes from. */
export const SHEET_OPTIONS = [t('chat.takeAPhoto'), t('chat.browseGallery'), t('chat.cancel')];
// Places in `SHEET_OPTIONS`.
export const TAKE_A_PHOTO = 0;
export const BROWSE_GALLERY = 1;
export const CANCEL = 2;

export const PICKER_OPTIONS = {
  compressImageQuality: IMAGE_QUALITY,
  compressImageMaxWidth: MAX_IMAGE_WIDTH,
  includeExif: true,
  mediaType: 'photo',
  includeBase64: true,
} as const;
