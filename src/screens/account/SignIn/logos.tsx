import { StyleSheet, View } from 'react-native';
import { Shape } from '@/platform/shape';
import { COLORS } from '@/theme/colors';
import { useTheme } from '@/theme/theme';
import { Icon } from '@/ui/Icon/Icon';

const SIZE = 24;

export function AppleLogo() {
  return <Icon name="apple" size={SIZE} color={useTheme(COLORS.black, COLORS.white)} />;
}

export function EnvelopeIcon() {
  return <Icon name="envelope" size={SIZE} color={useTheme(COLORS.black, COLORS.white)} />;
}

const OUTER = 11;
const INNER = 6.6;

const pointAt = (radius: number, degrees: number) => {
  const angle = (degrees * Math.PI) / 180;
  return `${12 + radius * Math.cos(angle)} ${12 + radius * Math.sin(angle)}`;
};

/** A segment of the ring between two angles, in degrees clockwise from the right. */
const drawArc = (from: number, to: number) =>
  `M${pointAt(OUTER, from)}A${OUTER} ${OUTER} 0 0 1 ${pointAt(OUTER, to)}` +
  `L${pointAt(INNER, to)}A${INNER} ${INNER} 0 0 0 ${pointAt(INNER, from)}Z`;

const GOOGLE = [
  { fill: '#4285F4', path: drawArc(0, 50) },
  { fill: '#4285F4', path: 'M12 9.9H22.8L23 12V14.2H12Z' },
  { fill: '#34A853', path: drawArc(50, 152) },
  { fill: '#FBBC05', path: drawArc(152, 208) },
  { fill: '#EA4335', path: drawArc(208, 315) },
];

const FACEBOOK = [
  {
    fill: '#1877F2',
    path:
      'M12 1A11 11 0 0 1 12 23A11 11 0 0 1 12 1Z' +
      'M10.4 23V14.9H7.6V11.7H10.4V9.3C10.4 6.5 12.1 5 14.6 5C15.8 5 17 5.2 17 5.2V7.9H15.6' +
      'C14.3 7.9 13.8 8.7 13.8 9.6V11.7H16.9L16.4 14.9H13.8V23Z',
  },
];

function Logo({ parts }: { parts: readonly { fill: string; path: string }[] }) {
  return (
    <View style={styles.logo}>
      {parts.map(({ fill, path }) => (
        <View key={path} style={StyleSheet.absoluteFill}>
          <Shape path={path} canvas={[0, 0, 24, 24]} width={SIZE} height={SIZE} fill={fill} />
        </View>
      ))}
    </View>
  );
}

export function GoogleLogo() {
  return <Logo parts={GOOGLE} />;
}

export function FacebookLogo() {
  return <Logo parts={FACEBOOK} />;
}

const styles = StyleSheet.create({ logo: { width: SIZE, height: SIZE } });
