import { StyleSheet, View } from 'react-native';
import { Shape } from '@/platform/shape';
import { COLORS } from '@/theme/colors';
import { useTheme } from '@/theme/theme';
import { IconWrapper } from '@/ui/IconSection/IconSection';
import { Info } from '@/ui/Text/Text';
import { SERVICE } from './shapes';

function WordMark() {
  const fill = useTheme(COLORS.primary, COLORS.light);
  return (
    <View role="img" accessibilityLabel="Mivo">
      <Shape path={SERVICE} canvas={[0, 0, 150, 150]} width={120} height={120} fill={fill} />
    </View>
  );
}

/** The service's name as a word mark, above the steps of a form. */
export function LogoHeader({ title }: { title?: string }) {
  return (
    <>
      <IconWrapper Component={WordMark} style={styles.mark} />
      {title ? <Info style={styles.title}>{title}</Info> : null}
    </>
  );
}

const styles = StyleSheet.create({
  mark: { marginBottom: 8 },
  title: { marginHorizontal: 48, marginBottom: 24 },
});
