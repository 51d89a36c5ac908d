import { LiveDeck } from '@/components/live/LiveDeck/LiveDeck';
import { useNavigationParam } from '@/hooks/core/navigation';
import { useGroupShows } from '@/hooks/live/useGroupShows';

/** The shows of a live group as a deck. The group's grid has loaded the first page. */
export default function LiveGroupPreview() {
  const liveGroupId = useNavigationParam('LiveGroupPreview', 'liveGroupId') ?? '';
  return <LiveDeck {...useGroupShows(liveGroupId)} />;
}
