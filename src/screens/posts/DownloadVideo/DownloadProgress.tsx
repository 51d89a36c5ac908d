import { StyleSheet, View } from 'react-native';
import { t } from '@/i18n/t';
import { COLORS } from '@/theme/colors';
import { ProgressRing } from '@/ui/ProgressRing/ProgressRing';
import { RegularText, SemiBoldText } from '@/ui/Text/Text';

const RING = { diameter: 56, strokeWidth: 3 };

type Props = {
  /** Whole percent. */
  progress: number;
};

export function DownloadProgress({ progress }: Props) {
  return (
    <View style={styles.content}>
      <View
        role="progressbar"
        aria-label={t('shareModal.saving')}
        aria-valuemin={0}
        aria-valuemax={100}
        aria-valuenow={progress}
        style={styles.ring}
      >
        <ProgressRing {...RING} angle={360} color={COLORS.grey16} clockAnimation={false} />
        <ProgressRing {...RING} angle={3.6 * progress} color={COLORS.white} />
        <SemiBoldText color={COLORS.white}>{`${progress}%`}</SemiBoldText>
      </View>
      <RegularText fontSize={12} color={COLORS.white}>
        {t('shareModal.saving')}
      </RegularText>
    </View>
  );
}

const styles = StyleSheet.create({
  content: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 12 },
  ring: {
    width: RING.diameter,
    height: RING.diameter,
    alignItems: 'center',
    justifyContent: 'center',
  },
});
