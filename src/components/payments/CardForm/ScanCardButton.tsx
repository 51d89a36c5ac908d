import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { useMountEffect } from '@/hooks/core/lifecycle';
import { useNavigation } from '@/hooks/core/navigation';
import { useAction } from '@/hooks/core/store';
import { t } from '@/i18n/t';
import { cardScanner } from '@/platform/cardScanner';
import type { ScannedCard, ScanOutcome } from '@/platform/cardScanner/types';
import { captureException } from '@/platform/errorReporting/report';
import { permissionService } from '@/platform/permissions';
import { denied, granted, permissions } from '@/platform/permissions/types';
import { camera } from '@/state/camera/camera';
import { COLORS } from '@/theme/colors';
import { Icon } from '@/ui/Icon/Icon';
import { IconButton } from '@/ui/IconButton/IconButton';

type Props = { onScanCompleted: (card: ScannedCard) => void };

/** Scans a card with the camera. Draws nothing on phones that can't. */
export function ScanCardButton(props: Props) {
  return cardScanner.isSupported() ? <ScanButton {...props} /> : null;
}

function ScanButton({ onScanCompleted }: Props) {
  const { navigate } = useNavigation();
  const setCameraPermission = useAction(camera.creators.setCameraPermission);
  const [isScanning, setIsScanning] = useState(false);

  const ask = async (how: 'check' | 'request') => {
    const status = await permissionService[how](permissions.camera);
    setCameraPermission(status);
    return status;
  };
  useMountEffect(() => {
    ask('check').catch(captureException);
  });

  // Checked at each tap, since the customer may have allowed the camera in the phone's settings.
  const start = async () => {
    const known = await ask('check');
    const status = known === denied ? await ask('request') : known;
    if (status === granted) {
      setIsScanning(true);
    } else {
      navigate('NoCameraPermission');
    }
  };
  const end = (outcome: ScanOutcome) => {
    setIsScanning(false);
    if (outcome.kind === 'scanned') {
      onScanCompleted(outcome.card);
    } else if (outcome.kind === 'failed') {
      captureException(outcome.error);
    }
  };
  return (
    <>
      <IconButton
        Icon={CameraIcon}
        accessibilityLabel={t('cardDetails.scanCard')}
        onPress={() => start().catch(captureException)}
        style={styles.button}
      />
      {isScanning && <cardScanner.Scanner onEnd={end} />}
    </>
  );
}

const CameraIcon = () => <Icon name="mivoCam" size={24} color={COLORS.primary} />;

const styles = StyleSheet.create({ button: { position: 'absolute', right: 12, top: 12 } });
