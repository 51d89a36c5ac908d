import Svg, { Circle, Path } from 'react-native-svg';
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

const toForm = ({ path, mime, file }: PickedMedia) => {
  const name = path.slice(path.lastIndexOf('/') + 1).toLowerCase();
  return convertToFormData({ photo: { uri: path, type: mime || 'image/jpeg', name, file } });
};

function CameraIcon({ fill }: { fill?: string }) {
  return (
    <Svg width={24} height={24} fill="none" stroke={fill} strokeWidth={1.5} strokeLinejoin="round">
      <Path d="M4.5 7h3l1.6-2.5h5.8L16.5 7h3a2 2 0 0 1 2 2v8.5a2 2 0 0 1-2 2h-15a2 2 0 0 1-2-2V9a2 2 0 0 1 2-2Z" />
      <Circle cx={12} cy={12.75} r={3.5} />
    </Svg>
  );
}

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
      Icon={CameraIcon}
      fill={useTheme(COLORS.black, COLORS.white)}
      accessibilityLabel={t('chat.sendPhoto')}
      onPress={choose}
    />
  );
}
