import { Linking, StyleSheet, View } from 'react-native';
import { IS_IOS } from '@/config/build';
import { useLayout } from '@/hooks/core/layout';
import { useUnmountEffect } from '@/hooks/core/lifecycle';
import { useAction, useAppSelector } from '@/hooks/core/store';
import { usePermission } from '@/hooks/social/contactsPermission';
import { t } from '@/i18n/t';
import { captureException } from '@/platform/errorReporting/report';
import { Spinner } from '@/platform/spinner';
import { followersToFollow, followRequests } from '@/state/social/followRequests';
import { invite } from '@/state/social/invite';
import { inviteSearch } from '@/state/social/inviteSearch';
import { COLORS } from '@/theme/colors';
import { TEST_IDS } from '@/theme/ids';
import { BackButton } from '@/ui/BackButton/BackButton';
import { Button } from '@/ui/Button/Button';
import { Icon } from '@/ui/Icon/Icon';
import { List } from '@/ui/List/List';
import { ScreenHeader } from '@/ui/ScreenHeader/ScreenHeader';
import { Info } from '@/ui/Text/Text';
import { Input } from '@/ui/TextInput/Input';
import { InviteLinkCard } from './InviteLinkCard';
import { CardRow, InviteSectionTitle } from './pieces';
import { type Row, toListSection } from './section';
import {
  useAvailableToAdd,
  useInviteRequestList,
  usePhoneContacts,
  useQuickAddContacts,
  useQuickAddSearch,
} from './sections';

const SEARCHES = [inviteSearch, followRequests, followersToFollow];

const Magnifier = () => <Icon name="search" size={20} color={COLORS.grey6} />;
const Wheel = () => <Spinner size="small" color={COLORS.grey6} />;

function Header() {
  const searchValue = useAppSelector(invite.selectors.selectSearchValue) ?? '';
  const isLoading = useAppSelector(state =>
    SEARCHES.some(({ selectors }) => selectors.selectLoading(state)),
  );
  return (
    <>
      <View style={styles.search}>
        <Input
          value={searchValue}
          onChangeText={useAction(invite.creators.setSearchValue)}
          placeholder={t('invite.searchPlaceholder')}
          accessibilityLabel={t('invite.searchPlaceholder')}
          LeftIcon={isLoading ? Wheel : Magnifier}
          autoCapitalize="none"
          autoCorrect={false}
          returnKeyType="search"
        />
      </View>
      {!searchValue && <InviteLinkCard />}
    </>
  );
}

const openSettings = () => void Linking.openSettings().catch(captureException);

/** Asks for the phone book, on iOS, until the app may read all of it. */
function ContactsPermissionCard() {
  const { permission, requestPermission } = usePermission();
  if (!IS_IOS || permission === 'granted') {
    return null;
  }
  const isBlocked = permission === 'blocked';
  return (
    <>
      <InviteSectionTitle>{t('invite.contacts')}</InviteSectionTitle>
      <CardRow isFirst isLast>
        <View style={styles.permission}>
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

const getKey = ({ key }: Row) => key;
const renderRow = ({ item }: { item: Row }) => item.draw();
const renderTitle = ({ title }: { title: string }) => (
  <InviteSectionTitle>{title}</InviteSectionTitle>
);

function People() {
  const sections = [
    toListSection('requests', useInviteRequestList()),
    toListSection('followers', useAvailableToAdd()),
    toListSection('friends', useQuickAddContacts()),
    toListSection('found', useQuickAddSearch()),
    toListSection('contacts', usePhoneContacts()),
  ];
  return (
    <List
      sections={sections}
      keyExtractor={getKey}
      renderItem={renderRow}
      renderSectionHeader={renderTitle}
      ListHeaderComponent={Header}
      ListFooterComponent={ContactsPermissionCard}
      contentContainerStyle={{ flexGrow: 0, paddingBottom: useLayout().bottomInset + 24 }}
      testID={TEST_IDS.screenList}
    />
  );
}

/** Where the customer finds people to follow, answers requests and brings friends. */
export default function Invite() {
  const setSearchValue = useAction(invite.creators.setSearchValue);
  useUnmountEffect(() => setSearchValue(null));
  return (
    <ScreenHeader title={t('invite.title')} headerLeft={BackButton}>
      <People />
    </ScreenHeader>
  );
}

const styles = StyleSheet.create({
  search: { marginTop: 16, marginHorizontal: 16 },
  permission: { gap: 16, padding: 16 },
});
