/*
 * Draws one named icon in the middle of a tinted disc whose colour follows the theme.
 */
import { View } from 'react-native';
import { Icon } from '@/components/Icon/Icon';
import { COLORS } from '@/theme/colors';
import type { IconName } from '@/theme/glyphs';
import { createStyles, setTheme } from '@/theme/theme';

/** The drawing above the title of a step that verifies something. */
export function StepPicture({ name }: { name: IconName }) {
  return (
    <View style={useStyles().disc}>
      <Icon name={name} size={36} color={COLORS.primary} />
    </View>
  );
}

/**
 * The radius of 40 is half of 80, which makes the square a circle. Change the three numbers
 * together.
 */
const useStyles = createStyles({
  disc: {
    width: 80,
    height: 80,
    borderRadius: 40,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: setTheme(COLORS.lowOpacityPrimary, COLORS.mediumOpacityPrimary),
  },
});
