/*
 * Covers the camera with an explanation and a button as long as the permission in the store is
 * known and not granted. While the status is denied and the screen is focused, it also asks by
 * itself. The system's answer goes into the store, and the new status either removes the panel or
 * changes its text and button.
 */
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import Svg, { Circle, G, Path } from 'react-native-svg';
import { getRestrictedCameraText } from '@/hooks/camera/pickers';
import { useIsFocused } from '@/hooks/core/navigation';
import { useAction, useAppSelector } from '@/hooks/core/store';
import { useEvent } from '@/hooks/core/useEvent';
import { t } from '@/i18n/t';
import { captureException } from '@/platform/errorReporting/report';
import { permissionService } from '@/platform/permissions';
import { blocked, denied, granted, permissions } from '@/platform/permissions/types';
import { camera } from '@/state/camera/camera';
import { COLORS } from '@/theme/colors';
import { Button } from '@/ui/Button/Button';
import { RegularText } from '@/ui/Text/Text';

/**
 * The slash is drawn twice: first 5 wide in the panel's dark colour, then thin in the primary
 * colour. The wide one cuts a gap into the camera's outline around the visible line.
 */
const ClosedCameraIcon = () => (
  <Svg width={96} height={96} viewBox="0 0 48 48" aria-hidden>
    <G fill="none" strokeWidth={1.5} strokeLinecap="round" strokeLinejoin="round">
      <Path
        d="M9 14h6l3-5h12l3 5h6a4 4 0 0 1 4 4v17a4 4 0 0 1-4 4H9a4 4 0 0 1-4-4V18a4 4 0 0 1 4-4z"
        stroke={COLORS.light}
      />
      <Circle cx={24} cy={26} r={7} stroke={COLORS.light} />
      <Path d="M7 6l35 37" stroke={COLORS.dark} strokeWidth={5} />
      <Path d="M7 6l35 37" stroke={COLORS.primary} />
    </G>
  </Svg>
);

/** Shows while the app may not use the camera, and offers the one step that can change that. */
export function NoCameraPermissions() {
  const status = useAppSelector(camera.selectors.selectCameraPermission);
  const setStatus = useAction(camera.creators.setCameraPermission);
  // The system can be asked only from `denied`. From `blocked` the way leads through the settings.
  const canAsk = useIsFocused() && status === denied;
  const askIfPossible = useEvent(() => {
    if (canAsk) {
      // A failed request is reported and leaves the status as it was, so the panel and its button
      // remain.
      permissionService.request(permissions.camera).then(setStatus, captureException);
    }
  });
  // Runs on mount and when the status changes. An answer that leaves it at `denied` does not run
  // this again, so the customer is not asked in a loop; the button asks the next time.
  useEffect(askIfPossible, [status]);

  // An unset status is not yet a refusal, so nothing shows until it is known.
  if (!status || status === granted) {
    return null;
  }
  const isBlocked = status === blocked;
  return (
    <View style={styles.panel}>
      <ClosedCameraIcon />
      <RegularText fontSize={12} color={COLORS.light} style={styles.title}>
        {isBlocked ? getRestrictedCameraText() : t('photoPicker.noCameraPermission')}
      </RegularText>
      <Button
        type="white"
        size="large"
        outline
        onPress={canAsk ? askIfPossible : permissionService.openSettings}
      >
        {t(isBlocked ? 'photoPicker.openSettings' : 'photoPicker.allowPermission')}
      </Button>
    </View>
  );
}

const styles = StyleSheet.create({
  panel: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 20,
    backgroundColor: COLORS.dark,
  },
  title: { marginTop: 5, marginBottom: 15, lineHeight: 20, textAlign: 'center' },
});
