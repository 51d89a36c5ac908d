import { useState } from 'react';
import { useUpdateMe } from '@/hooks/account/updateMe';
import { useAppSelector } from '@/hooks/core/store';
import { useDebounceCallback } from '@/hooks/core/timing';
import { trackPrivacySwitched } from '@/hooks/shell/tracking';
import { t } from '@/i18n/t';
import { auth } from '@/state/account/auth';
import { COLORS } from '@/theme/colors';
import { ACCESSIBILITY } from '@/theme/ids';
import { useTheme } from '@/theme/theme';
import { ToggleSwitch } from '@/ui/ToggleSwitch/ToggleSwitch';
import { ProfileMenuItem } from './ProfileMenuItem';

export function PrivateAccountSwitch() {
  const save = useUpdateMe();
  const isPublic = useAppSelector(auth.selectors.selectIsPublic);
  // Only while the server is asked: after a refusal the switch must not say "private".
  const [saving, setSaving] = useState<boolean>();
  const isPrivate = saving ?? !isPublic;

  const toggle = useDebounceCallback(async () => {
    const change = { isPublic: isPrivate };
    setSaving(!isPrivate);
    trackPrivacySwitched(change);
    await save(change);
    setSaving(undefined);
  }, [isPrivate]);

  return <SwitchPrivacy value={isPrivate} onSwitch={toggle} />;
}

function SwitchPrivacy({ value, onSwitch }: { value: boolean; onSwitch: () => void }) {
  const title = t('settings.privateAccount');
  return (
    <ProfileMenuItem
      title={title}
      icon="menuLock"
      iconColor={useTheme(COLORS.grey6, COLORS.white)}
      onPress={onSwitch}
      testID={ACCESSIBILITY.ProfilePrivacy}
      right={<ToggleSwitch value={value} onValueChange={onSwitch} accessibilityLabel={title} />}
    />
  );
}
