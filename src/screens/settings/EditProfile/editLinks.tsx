import { useUpdateMe } from '@/hooks/account/updateMe';
import { useNavigation } from '@/hooks/core/navigation';
import { useAppSelector } from '@/hooks/core/store';
import { t } from '@/i18n/t';
import { auth } from '@/state/account/auth';
import { COLORS } from '@/theme/colors';
import { ACCESSIBILITY } from '@/theme/ids';
import { useTheme } from '@/theme/theme';
import { EditLink } from '@/ui/EditLink/EditLink';
import { PencilIcon } from '@/ui/Icon/PencilIcon';
import { parseISO } from '@/utils/dates';

type Props = { accessibilityLabel: string; testID: string; onPress: () => void };

const PencilLink = (link: Props) => (
  <EditLink {...link}>
    <PencilIcon fill={useTheme(COLORS.grey6, COLORS.white)} />
  </EditLink>
);

export function PhoneEditLink() {
  const { navigate } = useNavigation();
  return (
    <PencilLink
      accessibilityLabel={t('editProfile.changePhone')}
      testID={ACCESSIBILITY.EditProfileEditPhoneButton}
      onPress={() => navigate('VerifyPhone')}
    />
  );
}

export function EmailEditLink() {
  const { navigate } = useNavigation();
  return (
    <PencilLink
      accessibilityLabel={t('editProfile.changeEmail')}
      testID={ACCESSIBILITY.EditProfileEditEmailButton}
      onPress={() => navigate('ChangeEmail')}
    />
  );
}

const EARLIEST_BIRTHDAY = new Date(1950, 0, 1);
const LATEST_BIRTHDAY = new Date();

/** A picked day is saved at once. The field shows it when the server has taken it. */
export function BirthdayPicker() {
  const { navigate } = useNavigation();
  const update = useUpdateMe();
  const dateOfBirth = useAppSelector(auth.selectors.selectDateOfBirth);
  const open = () => {
    const stored = parseISO(String(dateOfBirth));
    navigate('DatePicker', {
      title: t('editProfile.birthday'),
      mode: 'date',
      value: Number.isNaN(stored.getTime()) ? LATEST_BIRTHDAY : stored,
      minDate: EARLIEST_BIRTHDAY,
      maxDate: LATEST_BIRTHDAY,
      onChange: (_, date) => {
        if (date) {
          update({ dateOfBirth: date.toISOString() });
        }
      },
    });
  };
  return (
    <PencilLink
      accessibilityLabel={t('editProfile.changeBirthday')}
      testID={ACCESSIBILITY.EditProfileEditBirthdayButton}
      onPress={open}
    />
  );
}
