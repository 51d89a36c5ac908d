import { StyleSheet } from 'react-native';
import { COLORS } from '@/theme/colors';
import { useTheme } from '@/theme/theme';
import { IconWrapper } from '@/ui/IconSection/IconSection';
import { Info } from '@/ui/Text/Text';
import { LogoMark } from './LogoMark';

/** The service's word mark above the steps of a form. */
export function LogoHeader({ title }: { title?: string }) {
  return (
    <>
      <IconWrapper Component={ThemedMark} style={styles.mark} />
      {title ? <Info style={styles.title}>{title}</Info> : null}
    </>
  );
}

function ThemedMark() {
  return <LogoMark fill={useTheme(COLORS.primary, COLORS.light)} />;
}

const styles = StyleSheet.create({
  mark: { marginBottom: 8 },
  title: { marginHorizontal: 48, marginBottom: 24 },
});
