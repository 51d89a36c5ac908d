import { useIsFocused, useNavigation } from '@/hooks/core/navigation';
import { useDebounceCallback } from '@/hooks/core/timing';
import { useBackHandler } from '@/hooks/core/useBackHandler';
import { t } from '@/i18n/t';
import { ACCESSIBILITY } from '@/theme/ids';
import { testProps } from '@/theme/testProps';
import { ArrowLeftIcon } from '@/ui/IconButton/BackArrowButton';
import { IconButton, type IconButtonProps } from '@/ui/IconButton/IconButton';

type Props = Partial<Pick<IconButtonProps, 'Icon' | 'fill' | 'style'>> & {
  /** Takes the place of going back. */
  onPress?: () => void;
  /** Goes back as well, after `onPress`. */
  backOnPress?: boolean;
};

/** The way back in a header. The phone's back button does the same while the screen is in front. */
export function BackButton({
  onPress,
  backOnPress = false,
  Icon = ArrowLeftIcon,
  ...props
}: Props) {
  const { goBack } = useNavigation();
  const press = useDebounceCallback(() => {
    onPress?.();
    if (backOnPress || !onPress) {
      goBack();
    }
  }, [onPress, backOnPress]);

  // A screen that lies under another one must not answer for it.
  useBackHandler(press, useIsFocused());

  return (
    <IconButton
      {...testProps(ACCESSIBILITY.BackButton)}
      {...props}
      accessibilityLabel={t('accessory.back')}
      Icon={Icon}
      onPress={press}
    />
  );
}
