import { useTheme } from '@/theme/theme';
import { Button, type ButtonProps } from '@/ui/Button/Button';

/** A page's second choice. */
export function WizardOutlineButton(button: ButtonProps) {
  return <Button outline type={useTheme('darkGray', 'white')} {...button} />;
}
