import type { ReactNode } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { COLORS } from '@/theme/colors';
import { createStyles, setTheme } from '@/theme/theme';
import { SemiBoldText } from '@/ui/Text/Text';
import { FieldLabelContext } from './label';

type FrameProps = {
  label: string;
  children: ReactNode;
  RightIcon?: ReactNode;
  style?: StyleProp<ViewStyle>;
};

/** A field with its label: on its border with `darkField`, else above it. */
export function Field({ darkField = false, ...frame }: FrameProps & { darkField?: boolean }) {
  return darkField ? <DarkField {...frame} /> : <LightField {...frame} />;
}

function LightField({ label, RightIcon, style, children }: FrameProps) {
  const styles = useStyles();
  return (
    <View style={[styles.lightFrame, style]}>
      <View style={styles.lightRow}>
        <SemiBoldText fontSize={13}>{label}</SemiBoldText>
        {RightIcon}
      </View>
      <FieldLabelContext value={label}>{children}</FieldLabelContext>
    </View>
  );
}

export function DarkField({ label, RightIcon, style, children }: FrameProps) {
  const styles = useStyles();
  return (
    <View style={[styles.darkFrame, style]}>
      {RightIcon && <View style={styles.darkRow}>{RightIcon}</View>}
      <FieldLabelContext value={label}>{children}</FieldLabelContext>
      <View style={styles.darkLabel}>
        <SemiBoldText style={styles.darkLabelText}>{label}</SemiBoldText>
      </View>
    </View>
  );
}

const useStyles = createStyles({
  lightFrame: { marginBottom: 16 },
  lightRow: { flexDirection: 'row', justifyContent: 'space-between', marginBottom: 8 },
  darkFrame: { marginTop: 6, marginBottom: 20 },
  darkRow: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  // The label stands on the field's border, and hides that piece of it.
  darkLabel: {
    position: 'absolute',
    left: 8,
    top: -6,
    paddingHorizontal: 4,
    pointerEvents: 'none',
    backgroundColor: setTheme(COLORS.white, COLORS.background),
  },
  darkLabelText: {
    fontSize: 10,
    lineHeight: 12,
    textTransform: 'uppercase',
    color: setTheme(COLORS.grey5, COLORS.grey18),
  },
});
