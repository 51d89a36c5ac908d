import { Linking, StyleSheet, View } from 'react-native';
import { IS_IOS } from '@/config/build';
import { usePermission } from '@/hooks/social/contactsPermission';
import { t } from '@/i18n/t';
import { captureException } from '@/platform/errorReporting/report';
import { Button } from '@/ui/Button/Button';
import { Info } from '@/ui/Text/Text';
import { CardRow, InviteSectionTitle } from './pieces';

const openSettings = () => void Linking.openSettings().catch(captureException);

/** Asks for the phone book, on iOS, until the app may read all of it. */
export function ContactsPermissionCard() {
  const { permission, requestPermission } = usePermission();
  if (!IS_IOS || permission === 'granted') {
    return null;
  }
  const isBlocked = permission === 'blocked';
  return (
    <>
      <InviteSectionTitle>{t('invite.contacts')}</InviteSectionTitle>
      <CardRow isFirst isLast>
        <View style={styles.content}>
          <Info>
            {t(permission === 'denied' ? 'invite.noContactAccessIOS' : 'invite.contactsRestricted')}
          </Info>
          <Button size="large" onPress={isBlocked ? openSettings : requestPermission}>
            {t(isBlocked ? 'invite.openSettings' : 'invite.allowPermission')}
          </Button>
        </View>
      </CardRow>
    </>
  );
}

const styles = StyleSheet.create({ content: { gap: 16, padding: 16 } });
