import { Asset, AssetField, MediaType, Query } from 'expo-media-library';
import type { MediaLibrary } from './types';

export const mediaLibrary: MediaLibrary = {
  save: async ({ uri }) => {
    await Asset.create(uri);
  },
  listNewest: async (kind, count) => {
    const assets = await new Query()
      .eq(AssetField.MEDIA_TYPE, kind === 'photo' ? MediaType.IMAGE : MediaType.VIDEO)
      .orderBy({ key: AssetField.CREATION_TIME, ascending: false })
      .limit(count)
      .exe();
    // An id is a "ph:" or a "content:" address, and expo-image draws both.
    return assets.map(({ id }) => id);
  },
};
