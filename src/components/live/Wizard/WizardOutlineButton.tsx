import { useTheme } from '@/theme/theme';
import { Button, type ButtonProps } from '@/ui/Button/Button';

/** A page's second choice. */
export const WizardOutlineButton = (button: ButtonProps) => (
  <Button outline type={useTheme('darkGray', 'white')} {...button} />
);
