/*
 * Shows a card with a picture, a title and a button that leads into the wizard. The caller may
 * pass a title in `params`; the other texts are fixed. Pressing the button closes the overlay and
 * then navigates.
 */
import { StyleSheet, View } from 'react-native';
import { useDebounceCallback } from '@/hooks/core/timing';
import { t } from '@/i18n/t';
import { navigate } from '@/routes/service';
import type { OverlayProps } from '@/state/shell/modal';
import { TEST_IDS } from '@/theme/ids';
import { Button } from '@/ui/Button/Button';
import { IconSection } from '@/ui/IconSection/IconSection';
import { StepPicture } from '@/ui/StepPicture/StepPicture';
import { toText } from '@/utils/fields';

/** Asks for the profile to be completed, before something that needs it. */
export default function WizardPrompt({ params, onClosePress }: OverlayProps) {
  // Without params, without a title or with an empty one this is falsy, and the standard title is
  // shown.
  const title = params && 'title' in params && toText(params.title);
  // Debounced against quick repeated presses. The overlay is closed first, so that it doesn't stay
  // above the wizard.
  const start = useDebounceCallback(() => {
    onClosePress?.();
    navigate('Wizard');
  }, [onClosePress]);
  return (
    <View style={styles.card}>
      <IconSection
        Icon={Picture}
        title={title || t('wizardGate.title')}
        info={t('wizardGate.info')}
        style={styles.section}
      />
      <Button size="large" onPress={start} testID={TEST_IDS.startWizardButton} style={styles.start}>
        {t('wizardGate.start')}
      </Button>
    </View>
  );
}

const Picture = () => <StepPicture name="send" />;

const styles = StyleSheet.create({
  card: { paddingHorizontal: 20, overflow: 'hidden' },
  section: { marginTop: 64 },
  start: { marginBottom: 20, borderRadius: 8, borderWidth: 0 },
});
