import { StyleSheet } from 'react-native';
import { ACCESSIBILITY } from '@/theme/ids';
import { LightText } from '@/ui/Text/Text';

export function ProfileBioText({ children }: { children: string }) {
  return (
    <LightText fontSize={12} style={styles.bio} testID={ACCESSIBILITY.ProfileBio}>
      {children}
    </LightText>
  );
}

const styles = StyleSheet.create({
  bio: { alignSelf: 'stretch', marginHorizontal: 16, marginVertical: 12, lineHeight: 18 },
});
