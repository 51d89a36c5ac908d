import { useNavigation, useNavigationParam } from '@/hooks/core/navigation';

/** The show that is being hosted. */
export const useLiveId = () => useNavigationParam('StreamRecorder', 'liveId') ?? '';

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
