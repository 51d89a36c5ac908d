import { COLORS } from '@/theme/colors';
import { useTheme } from '@/theme/theme';
import { Button } from '@/ui/Button/Button';
import { SemiBoldText } from '@/ui/Text/Text';

/** A further choice in a sheet about an order. */
export function OutlinedButton({ children, onPress }: { children: string; onPress: () => void }) {
  return (
    <Button
      outline
      size="large"
      borderColor={useTheme(COLORS.grey4, COLORS.outlineDarkButton)}
      onPress={onPress}
    >
      <SemiBoldText>{children}</SemiBoldText>
    </Button>
  );
}
