import { useNavigationParam } from '@/hooks/core/navigation';

/** The show that is being hosted. */
export const useLiveId = () => useNavigationParam('StreamRecorder', 'liveId') ?? '';
