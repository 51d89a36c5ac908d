import { useNavigation } from '@/hooks/core/navigation';

/** Opens the editor of a published show's items, which must keep at least one. */
export const useEditItems = (liveId: string) => {
  const { navigate } = useNavigation();
  return () =>
    navigate({
      routeName: 'EditStreamItems',
      key: `${liveId}EditStreamItems`,
      params: { liveId, disableWhenIsLast: true },
    });
};
