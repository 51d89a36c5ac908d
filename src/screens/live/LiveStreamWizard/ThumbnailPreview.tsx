import { StyleSheet, View } from 'react-native';
import { isScreenSmall } from '@/config/screen';
import { t } from '@/i18n/t';
import { CachedImage } from '@/platform/image';
import { AbsoluteLoader } from '@/ui/Loader/Loader';

type Props = { loading?: boolean; thumbnail: { uri: string } | null };

export function ThumbnailPreview({ loading, thumbnail }: Props) {
  return (
    (loading || thumbnail) && (
      <View style={styles.box}>
        {loading || !thumbnail ? (
          <AbsoluteLoader />
        ) : (
          <CachedImage
            source={{ uri: thumbnail.uri }}
            resizeMode="contain"
            accessibilityLabel={t('liveControls.poster')}
            style={StyleSheet.absoluteFill}
          />
        )}
      </View>
    )
  );
}

const styles = StyleSheet.create({ box: { height: isScreenSmall ? 120 : 160, marginBottom: 20 } });
