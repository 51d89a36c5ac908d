import { convertToFormData } from '@/api/client';
import { openCamera, openImagePicker } from '@/hooks/camera/pickers';
import { useAction } from '@/hooks/core/store';
import {
  BROWSE_GALLERY,
  CANCEL,
  PICKER_OPTIONS,
  SHEET_OPTIONS,
  TAKE_A_PHOTO,
} from '@/hooks/messages/constants';
import { useNotification } from '@/hooks/shell/notices';
import { t } from '@/i18n/t';
import { showActionSheet } from '@/platform/actionSheet';
import type { PickedMedia } from '@/platform/picker/types';
import { uploadChatImage } from '@/state/messages/uploadChatImage';
import { COLORS } from '@/theme/colors';
import { useTheme } from '@/theme/theme';
import { IconButton } from '@/ui/IconButton/IconButton';
import { getErrorMessage } from '@/utils/errors';
import { PhotoIcon } from './PhotoIcon';

const toForm = ({ path, mime, file }: PickedMedia) => {
  const name = path.slice(path.lastIndexOf('/') + 1).toLowerCase();
  return convertToFormData({ photo: { uri: path, type: mime || 'image/jpeg', name, file } });
};

/** Takes or picks a photo, and sends it to the stylist. */
export function ChatPhotoButton() {
  const upload = useAction(uploadChatImage.creators.fetch);
  const { show } = useNotification();

  const request = {
    options: PICKER_OPTIONS,
    onSuccess: (photo: PickedMedia) =>
      upload({
        data: toForm(photo),
        onError: failure => show({ title: getErrorMessage(failure, t('chat.defaultError')) }),
      }),
  };
  const choose = () =>
    showActionSheet({ options: SHEET_OPTIONS, cancelButtonIndex: CANCEL }, choice => {
      if (choice === TAKE_A_PHOTO) {
        openCamera(request);
      } else if (choice === BROWSE_GALLERY) {
        openImagePicker(request);
      }
    });

  return (
    <IconButton
      Icon={PhotoIcon}
      fill={useTheme(COLORS.black, COLORS.white)}
      accessibilityLabel={t('chat.sendPhoto')}
      onPress={choose}
    />
  );
}
