import { StyleSheet, View } from 'react-native';
import Svg, { Path } from 'react-native-svg';
import { useNavigation } from '@/hooks/core/navigation';
import { t } from '@/i18n/t';
import { ACCESSIBILITY } from '@/theme/ids';
import { MenuRow, RowChevron, type RowIconProps } from '@/ui/MenuRow/MenuRow';

export function ProfilePreferenceRows() {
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

const styles = StyleSheet.create({ rows: { rowGap: 2, marginTop: 8, marginBottom: 24 } });
