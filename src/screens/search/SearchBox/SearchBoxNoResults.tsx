import { View } from 'react-native';
import Svg, { Circle, G, Path } from 'react-native-svg';
import { t } from '@/i18n/t';
import { COLORS } from '@/theme/colors';
import { createStyles, setTheme, useTheme } from '@/theme/theme';
import { Title } from '@/ui/Text/Text';

const BLOB =
  'M44 32C68 6 112 2 146 14c36 12 62 42 58 78-3 30-20 44-38 62-22 22-58 30-90 18C42 160 14 136 14 102c0-26 12-50 30-70z';
const HANDLE_AND_CROSS = 'M131 115l32 32M88 72l28 28M116 72l-28 28';
const SPARKS = 'M20 22l10 10M30 22l-10 10M190 152l10 10M200 152l-10 10M172 44l8 8M180 44l-8 8';

/** A magnifying glass with a cross in it. */
function NoMatchesIllustration() {
  const ground = useTheme(COLORS.grey1, COLORS.grey27);
  const line = useTheme(COLORS.grey2, COLORS.grey21);
  return (
    <Svg aria-hidden width={219} height={186} viewBox="0 0 219 186">
      <Path d={BLOB} fill={ground} />
      <G fill="none" stroke={line} strokeLinecap="round" strokeWidth={3}>
        <Circle cx={102} cy={86} r={40} strokeWidth={8} />
        <Path d={HANDLE_AND_CROSS} strokeWidth={8} />
        <Path d={SPARKS} />
        <Circle cx={204} cy={24} r={6} />
        <Circle cx={24} cy={158} r={5} />
        <Circle cx={88} cy={152} r={3} />
      </G>
    </Svg>
  );
}

export function SearchBoxNoResults() {
  const styles = useStyles();
  return (
    <View style={styles.box}>
      <Title role="heading" style={styles.title}>
        {t('shopSearch.noMatches')}
      </Title>
      <NoMatchesIllustration />
    </View>
  );
}

const useStyles = createStyles({
  box: { alignItems: 'center', gap: 40, marginTop: 68 },
  title: { fontSize: 16, color: setTheme(COLORS.grey21, COLORS.grey3) },
});
