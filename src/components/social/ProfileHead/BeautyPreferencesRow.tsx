import type { ReactNode } from 'react';
import { View } from 'react-native';
import { t } from '@/i18n/t';
import { COLORS } from '@/theme/colors';
import { createStyles, setTheme } from '@/theme/theme';
import { SemiBoldText } from '@/ui/Text/Text';

/** The size of one cell of the row. */
export const PREFERENCE_CELL = {
  width: 94,
  maxWidth: '25%',
  flexShrink: 1,
  alignItems: 'center',
} as const;

const PreferenceDivider = () => <View style={useStyles().divider} />;

function PreferenceCell({ label, value }: { label: string; value: string }) {
  const styles = useStyles();
  return (
    <View style={styles.cell}>
      <SemiBoldText numberOfLines={1} fontSize={11}>
        {value}
      </SemiBoldText>
      <SemiBoldText fontSize={9} style={styles.label}>
        {label}
      </SemiBoldText>
    </View>
  );
}

function PreferencesRowFrame({ bio, children }: Pick<Props, 'bio' | 'children'>) {
  const styles = useStyles();
  return <View style={[styles.row, !!bio && styles.aboveBio]}>{children}</View>;
}

type Props = {
  hairType: string;
  skinType: string;
  skinTone: string;
  /** A line parts the row from a bio below it. */
  bio?: string | null;
  /** A fourth cell. */
  children?: ReactNode;
};

/** What a person says of their hair and skin. */
export function BeautyPreferencesRow({ hairType, skinType, skinTone, bio, children }: Props) {
  return (
    <PreferencesRowFrame bio={bio}>
      <PreferenceCell label={t('cosmeticsPreference.hairType')} value={hairType} />
      <PreferenceDivider />
      <PreferenceCell label={t('cosmeticsPreference.skinType')} value={skinType} />
      <PreferenceDivider />
      <PreferenceCell label={t('cosmeticsPreference.skinTone')} value={skinTone} />
      {children && <PreferenceDivider />}
      {children}
    </PreferencesRowFrame>
  );
}

const line = setTheme(COLORS.grey2, COLORS.grey22);

const useStyles = createStyles({
  row: {
    alignSelf: 'stretch',
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    height: 56,
  },
  aboveBio: { borderBottomWidth: 1, borderColor: line },
  divider: { width: 1, height: 24, backgroundColor: line },
  cell: { ...PREFERENCE_CELL, gap: 2, paddingHorizontal: 4 },
  label: { color: setTheme(COLORS.grey6, COLORS.grey5) },
});
