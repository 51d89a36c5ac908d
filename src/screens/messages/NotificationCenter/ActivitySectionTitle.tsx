import { COLORS } from '@/theme/colors';
import { createStyles, setTheme } from '@/theme/theme';
import { SemiBoldText } from '@/ui/Text/Text';

export function ActivitySectionTitle({ title }: { title: string }) {
  return (
    <SemiBoldText role="heading" style={useStyles().title}>
      {title}
    </SemiBoldText>
  );
}

const useStyles = createStyles({
  title: {
    paddingTop: 24,
    paddingBottom: 8,
    paddingHorizontal: 16,
    backgroundColor: setTheme(COLORS.white, COLORS.background),
  },
});
