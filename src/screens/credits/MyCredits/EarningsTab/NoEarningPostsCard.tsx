import { View } from 'react-native';
import Svg, { Circle, G, Path } from 'react-native-svg';
import { t } from '@/i18n/t';
import { COLORS } from '@/theme/colors';
import { createStyles, setTheme, useTheme } from '@/theme/theme';
import { Info, Title } from '@/ui/Text/Text';
import { card } from '../../looks';

/** A magnifying glass with a cross in its lens. */
const NoResultsGlyph = ({ fill }: { fill: string }) => (
  <Svg aria-hidden width={42} height={42} viewBox="0 0 42 42">
    <G fill="none" stroke={fill} strokeLinecap="round" strokeWidth={2}>
      <Circle cx={17} cy={17} r={16} />
      <Path d="M13 13l8 8M21 13l-8 8" />
      <Path d="M29.5 29.5L40 40" strokeWidth={4} />
      <Path d="M17 5a12 12 0 1 1-8.5 3.5" strokeWidth={1} />
    </G>
    <Circle cx={12.4} cy={5.9} r={1} fill={fill} />
  </Svg>
);

export function NoEarningPostsCard() {
  const styles = useStyles();
  return (
    <View style={styles.card}>
      <Title style={styles.title}>{t('myEarnings.noPostsTitle')}</Title>
      <NoResultsGlyph fill={useTheme(COLORS.grey3, COLORS.darkShadow)} />
      <Info>{t('myEarnings.noPostsInfo')}</Info>
    </View>
  );
}

const useStyles = createStyles({
  card: {
    ...card,
    flexGrow: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 24,
    marginHorizontal: 16,
    marginBottom: 16,
    padding: 24,
    borderColor: setTheme(COLORS.grey3, COLORS.darkShadow),
  },
  title: { fontSize: 14, lineHeight: 20 },
});
