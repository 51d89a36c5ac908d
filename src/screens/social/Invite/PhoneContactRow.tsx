import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { PhoneContact } from '@/api/records/social';
import { ITEM_HEIGHT } from '@/components/social/UserRow/UserRow';
import { useNotification } from '@/hooks/shell/notices';
import { t } from '@/i18n/t';
import { sendSms } from '@/platform/sms';
import { COLORS } from '@/theme/colors';
import { useTheme } from '@/theme/theme';
import { Button } from '@/ui/Button/Button';
import { RegularText, SemiBoldText } from '@/ui/Text/Text';
import { CardRow, type PlaceInCard } from './pieces';

type Props = PlaceInCard & { contact: PhoneContact; message: string };

/** Somebody without an account. Without a number they can't get an SMS, and have no button. */
export function PhoneContactRow({ contact, message, ...place }: Props) {
  const { fullName, phoneNumber, email } = contact;
  const [isSent, setIsSent] = useState(false);
  const { show } = useNotification();
  const buttonType = useTheme('gray', 'dimmedDark');
  const grey = useTheme(COLORS.grey6, COLORS.grey5);

  const invite = (number: string) => {
    setIsSent(true);
    sendSms(number, message).catch(() => {
      setIsSent(false);
      show({ title: t('defaultError') });
    });
  };

  return (
    <CardRow {...place}>
      <View style={styles.row}>
        <View style={styles.texts}>
          <SemiBoldText numberOfLines={1}>{fullName || phoneNumber || email}</SemiBoldText>
          {!!fullName && !!phoneNumber && (
            <RegularText numberOfLines={1} fontSize={10} color={grey}>
              {phoneNumber}
            </RegularText>
          )}
        </View>
        {!!phoneNumber && (
          <Button
            size="smedium"
            type={isSent ? 'dimmedDarkDisabled' : buttonType}
            style={styles.button}
            onPress={isSent ? undefined : () => invite(phoneNumber)}
          >
            {t(isSent ? 'invite.inviteSent' : 'invite.invite')}
          </Button>
        )}
      </View>
    </CardRow>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    height: ITEM_HEIGHT,
    paddingHorizontal: 16,
  },
  texts: { flex: 1, gap: 1 },
  button: { width: 88 },
});
