import { View } from 'react-native';
import Svg, { Path } from 'react-native-svg';
import type { Gender } from '@/api/records/social';
import { UsernameInput } from '@/components/account/UsernameInput/UsernameInput';
import { useNavigation } from '@/hooks/core/navigation';
import { useAppSelector } from '@/hooks/core/store';
import { t } from '@/i18n/t';
import { auth } from '@/state/account/auth';
import { COLORS } from '@/theme/colors';
import { ACCESSIBILITY } from '@/theme/ids';
import { createStyles, setTheme } from '@/theme/theme';
import { DarkField } from '@/ui/Field/Field';
import type { Form as FormHandle } from '@/ui/Form/createForm';
import { Form } from '@/ui/Form/Form';
import { FormTextField } from '@/ui/Form/FormTextField';
import { MenuRow, RowChevron, type RowIconProps } from '@/ui/MenuRow/MenuRow';
import type { Option } from '@/ui/OptionChooser/OptionChooser';
import { OptionChooser } from '@/ui/OptionChooser/OptionChooser';
import { PhoneInput } from '@/ui/PhoneInput/PhoneInput';
import { SemiBoldText } from '@/ui/Text/Text';
import { formatBirthday } from '@/utils/birthday';
import { BirthdayPicker, EmailEditLink, PhoneEditLink } from './editLinks';
import { BIO_MAX_LENGTH, type EditProfileValues } from './values';

const options: readonly Option<Gender>[] = [
  { icon: 'sexWomen', value: 'female', label: t('editProfile.woman') },
  { icon: 'sexMen', value: 'male', label: t('editProfile.man') },
];

function GenderChooser() {
  const styles = useStyles();
  const { navigate } = useNavigation();
  return (
    <View style={styles.block}>
      <SemiBoldText style={styles.label}>{t('editProfile.genderTitle')}</SemiBoldText>
      <OptionChooser
        accessibilityLabel={t('editProfile.genderTitle')}
        options={options}
        selected={useAppSelector(auth.selectors.selectGender)}
        onChangeOption={gender => navigate('GenderChangeModal', { gender })}
        style={styles.tiles}
      />
    </View>
  );
}

function ProfilePreferenceRows() {
  const styles = useStyles();
  const { navigate } = useNavigation();
  return (
    <View style={styles.rows}>
      <MenuRow
        text={t('editProfile.bodyMeasurements')}
        LeftComponent={BodyMeasurementsIcon}
        RightComponent={RowChevron}
        onPress={() => navigate('BodyMeasurements')}
        testID={ACCESSIBILITY.EditProfileBodySizes}
      />
      <MenuRow
        text={t('editProfile.beautyPreferences')}
        LeftComponent={BeautyIcon}
        RightComponent={RowChevron}
        onPress={() => navigate('BeautyPreferences')}
        testID={ACCESSIBILITY.EditProfileClothesSizes}
      />
    </View>
  );
}

const RULER = 'M2.5 16.5l14-14 5 5-14 14zM6 13l2 2M9.5 9.5l2.5 2.5M13 6l2 2';
const COMPACT = 'M2 15a6 6 0 1 0 12 0 6 6 0 1 0-12 0M5 15a3 3 0 1 0 6 0 3 3 0 1 0-6 0';
const BRUSH = 'M18 10l-1.5-5c0-3 6-3 6 0L21 10zM18 10l.5 10a1 1 0 0 0 2 0l.5-10';

const Outline = ({ path, fill }: RowIconProps & { path: string }) => (
  <Svg width={24} height={24} viewBox="0 0 24 24">
    <Path
      d={path}
      fill="none"
      stroke={fill}
      strokeWidth={1.5}
      strokeLinecap="round"
      strokeLinejoin="round"
    />
  </Svg>
);

const BodyMeasurementsIcon = ({ fill }: RowIconProps) => <Outline path={RULER} fill={fill} />;
const BeautyIcon = ({ fill }: RowIconProps) => <Outline path={COMPACT + BRUSH} fill={fill} />;

export function EditProfileForm({ form }: { form: FormHandle<EditProfileValues> }) {
  return (
    <Form>
      <DarkField label={t('editProfile.name')}>
        <FormTextField
          field={form.field('name')}
          touchOnChange
          autoComplete="name"
          autoCapitalize="words"
          testID={ACCESSIBILITY.EditProfileName}
        />
      </DarkField>
      <DarkField label={t('editProfile.username')}>
        <UsernameInput
          field={form.field('username')}
          form={form}
          testID={ACCESSIBILITY.EditProfileUsername}
        />
      </DarkField>
      <DarkField label={t('editProfile.bio')}>
        <FormTextField
          field={form.field('bioDescription')}
          multiline
          autoComplete="off"
          autoCapitalize="sentences"
          maxLength={BIO_MAX_LENGTH}
          testID={ACCESSIBILITY.EditProfileBio}
        />
      </DarkField>
      <DarkField label={t('editProfile.phone')}>
        <FormTextField
          field={form.field('phoneNumber')}
          disabled
          Component={PhoneInput}
          RightButton={PhoneEditLink}
          testID={ACCESSIBILITY.EditProfilePhoneNumber}
        />
      </DarkField>
      <DarkField label={t('editProfile.email')}>
        <FormTextField
          field={form.field('email')}
          disabled
          RightButton={EmailEditLink}
          testID={ACCESSIBILITY.EditProfileEmail}
        />
      </DarkField>
      <DarkField label={t('editProfile.birthday')}>
        <FormTextField
          field={form.field('dateOfBirth')}
          disabled
          normalize={formatBirthday}
          RightButton={BirthdayPicker}
          testID={ACCESSIBILITY.EditProfileBirthday}
        />
      </DarkField>
      <GenderChooser />
      <ProfilePreferenceRows />
      <DarkField label={t('editProfile.instagram')}>
        <FormTextField
          field={form.field('instagram')}
          touchOnChange
          autoComplete="off"
          testID={ACCESSIBILITY.EditProfileInstagram}
        />
      </DarkField>
      <DarkField label={t('editProfile.tiktok')}>
        <FormTextField
          field={form.field('tikTok')}
          touchOnChange
          autoComplete="off"
          testID={ACCESSIBILITY.EditProfileTiktok}
        />
      </DarkField>
    </Form>
  );
}

const useStyles = createStyles({
  block: { marginBottom: 16 },
  label: {
    marginBottom: 8,
    fontSize: 10,
    lineHeight: 12,
    textTransform: 'uppercase',
    color: setTheme(COLORS.grey5, COLORS.grey18),
  },
  tiles: { marginHorizontal: -8, paddingHorizontal: 0 },
  rows: { rowGap: 2, marginTop: 8, marginBottom: 24 },
});
