import { useState } from 'react';
import { TouchableHighlight, type TouchableHighlightProps } from 'react-native';
import { resendCode } from '@/api/endpoints/account';
import { getIsResponseOk } from '@/api/responses';
import { useDebounceCallback } from '@/hooks/core/timing';
import { useNotification } from '@/hooks/shell/notices';
import { t } from '@/i18n/t';
import { COLORS } from '@/theme/colors';
import { useTheme } from '@/theme/theme';
import { Button } from '@/ui/Button/Button';
import type { TouchableOpacityProps } from '@/ui/Touchable/TouchableOpacity';
import { getErrorMessage } from '@/utils/errors';

export function ResendVerificationButton() {
  const { show } = useNotification();
  const [isResending, setIsResending] = useState(false);
  const resend = useDebounceCallback(async () => {
    setIsResending(true);
    const response = await resendCode();
    setIsResending(false);
    show({
      title: getIsResponseOk(response)
        ? t('newVerifyEmail.resendSuccess')
        : getErrorMessage(response, t('newVerifyEmail.resendError')),
    });
  });
  // The dark variant would be unreadable on a dark page.
  const type = useTheme('dimmedDark', 'white');
  return (
    <Button size="large" type={type} outline component={Highlight} onPress={resend}>
      {t(isResending ? 'newVerifyEmail.resending' : 'newVerifyEmail.resend')}
    </Button>
  );
}

function Highlight({ activeOpacity: _, ...touchable }: TouchableOpacityProps) {
  return (
    <TouchableHighlight
      underlayColor={useTheme(COLORS.lowOpacityBlack, COLORS.lowOpacityWhite)}
      {...(touchable as TouchableHighlightProps)}
    />
  );
}
