import { createLocalSlice } from '../kit';

type State = { positions: Readonly<Record<string, string | null>> };

/** Which post each open preview shows, by the key of its route: previews can stand above each other. */
export const postPreview = createLocalSlice('postPreview', {
  initialState: { positions: {} } as State,
  actions: {
    setPost: ({ positions }, { screenKey, postId }: { screenKey: string; postId: string }) => ({
      positions: { ...positions, [screenKey]: postId },
    }),
    reset: ({ positions }, screenKey: string) => ({
      positions: { ...positions, [screenKey]: null },
    }),
  },
  selectors: {
    selectPost: ({ positions }, screenKey: string) => positions[screenKey],
  },
});
