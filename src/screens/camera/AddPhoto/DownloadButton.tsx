import type { StyleProp, ViewStyle } from 'react-native';
import { showRestrictedLibraryAlert } from '@/hooks/camera/pickers';
import { useNotification } from '@/hooks/shell/notices';
import { t } from '@/i18n/t';
import { captureException } from '@/platform/errorReporting/report';
import { mediaLibrary } from '@/platform/mediaLibrary';
import { permissionService } from '@/platform/permissions';
import { blocked, getIsAllowed, permissions } from '@/platform/permissions/types';
import { COLORS } from '@/theme/colors';
import { Icon } from '@/ui/Icon/Icon';
import { IconButton } from '@/ui/IconButton/IconButton';

const DownloadIcon = () => <Icon name="shareSave" size={24} color={COLORS.light} />;

type Props = {
  uri: string | undefined;
  /** The name of the file that a browser downloads. */
  name: string;
  hitSlop?: number;
  style: StyleProp<ViewStyle>;
};

/** Saves a photo or a clip to the gallery. */
export function DownloadButton({ uri, name, ...button }: Props) {
  const { show } = useNotification();
  const save = async () => {
    const status = await permissionService.request(permissions.save);
    if (status === blocked) {
      showRestrictedLibraryAlert();
    } else if (uri && getIsAllowed(status)) {
      await mediaLibrary.save({ uri, name });
      show({ title: t('photo.downloaded') });
    }
  };
  return (
    <IconButton
      {...button}
      Icon={DownloadIcon}
      accessibilityLabel={t('cameraLabels.download')}
      onPress={() => void save().catch(captureException)}
    />
  );
}
