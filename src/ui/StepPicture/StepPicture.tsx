import { View } from 'react-native';
import { shouldSaveVerticalSpace } from '@/config/screen';
import { COLORS } from '@/theme/colors';
import type { IconName } from '@/theme/glyphs';
import { createStyles, setTheme } from '@/theme/theme';
import { Icon } from '@/ui/Icon/Icon';

const SIZE = shouldSaveVerticalSpace ? 56 : 80;

/** The drawing above the title of a step that verifies something. */
export function StepPicture({ name }: { name: IconName }) {
  return (
    <View style={useStyles().disc}>
      <Icon name={name} size={0.45 * SIZE} color={COLORS.primary} />
    </View>
  );
}

const useStyles = createStyles({
  disc: {
    width: SIZE,
    height: SIZE,
    borderRadius: SIZE / 2,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: setTheme(COLORS.lowOpacityPrimary, COLORS.mediumOpacityPrimary),
  },
});
