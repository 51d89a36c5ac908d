import type { PhotoTag } from '@/api/records/posts';
import type { CropRectangle, Picture } from '@/platform/imageEditor/types';
import { createLocalSlice } from '../kit';

/** In percent of the preview's width and height. */
type Coordinates = Pick<PhotoTag, 'x' | 'y'>;

type State = {
  /** As it was taken or picked. */
  photo: (Picture & { mime?: string }) | null;
  tags: readonly PhotoTag[];
  /** Where the next tag goes, or where the tag is that is being changed. */
  coordinates: Coordinates | null;
  tagsMode: boolean;
  cropParams: CropRectangle | null;
  croppedPhoto: Picture | null;
};

const initialState: State = {
  photo: null,
  tags: [],
  coordinates: null,
  tagsMode: false,
  cropParams: null,
  croppedPhoto: null,
};

/** For a tag that was given no place. */
const CENTRE = { x: 50, y: 50 };

const isAt = (tag: PhotoTag, place: Coordinates | null) => tag.x === place?.x && tag.y === place.y;

/** The photo in the Share tab's editor, for a post or as the thumbnail of a live show. */
export const photo = createLocalSlice('photo', {
  initialState,
  actions: {
    setPhoto: (_, picture: NonNullable<State['photo']>) => ({ photo: picture }),
    addTag: ({ tags, coordinates }, item: string) => ({
      tags: [...tags, { ...(coordinates ?? CENTRE), item }],
      coordinates: null,
    }),
    removeTag: ({ tags }, item: string) => ({ tags: tags.filter(tag => tag.item !== item) }),
    replaceTag: ({ tags, coordinates }, item: string) => ({
      tags: tags.map(tag => (isAt(tag, coordinates) ? { ...tag, item } : tag)),
      coordinates: null,
    }),
    setCoordinates: (_, coordinates: Coordinates) => ({ coordinates }),
    clearCoordinates: () => ({ coordinates: null }),
    setTagsMode: (_, tagsMode: boolean) => ({ tagsMode }),
    resetTagsView: () => ({ tags: initialState.tags, tagsMode: false, croppedPhoto: null }),
    reset: () => initialState,
    setCropParams: (_, cropParams: CropRectangle) => ({ cropParams }),
    setCroppedPhoto: (_, croppedPhoto: Picture) => ({ croppedPhoto }),
  },
  selectors: {
    selectPhoto: state => state.photo,
    selectTags: ({ tags }) => tags,
    selectTag: ({ tags }, item: string) => tags.find(tag => tag.item === item),
    selectIsTagged: ({ tags }, item: string) => tags.some(tag => tag.item === item),
    selectHasSameCoordinates: ({ tags, coordinates }) => tags.some(tag => isAt(tag, coordinates)),
    selectHasCoordinates: ({ coordinates }) => coordinates !== null,
    selectTagsMode: ({ tagsMode }) => tagsMode,
    selectCropParams: ({ cropParams }) => cropParams,
    selectCroppedPhoto: ({ croppedPhoto }) => croppedPhoto,
  },
});
