import type { LiveGroupRecord } from '@/api/records/live';
import type { ShowRecord } from '../../builders/aShow';
import type { MediaFile } from '../../http/media';
import type { Account } from '../accounts';
import type { World } from '../world';

export const findShow = ({ shows }: World, id: string | undefined) =>
  shows.find(({ _id }) => _id === id);

export const getIsHost = (account: Account | null | undefined, { user }: ShowRecord) =>
  !!account && user?._id === account.user._id;

export const getHasEnded = ({ externalMediaStatus }: ShowRecord) =>
  externalMediaStatus === 'transcoding' || externalMediaStatus === 'ready';

/** A show as this customer sees it. Whoever knows the channel can publish: only the host does. */
export const showShow = (account: Account | null, show: ShowRecord): ShowRecord =>
  getIsHost(account, show) ? show : { ...show, liveChannel: undefined };

const getRank = (show: ShowRecord) => (show.status === 1 ? 0 : getHasEnded(show) ? 2 : 1);

/** What lists offer: the shows on air, then those to come, then the recordings. No drafts. */
export const listShows = ({ shows }: World) =>
  shows
    .filter(({ publishStatus }) => publishStatus !== 'draft')
    .sort((a, b) => getRank(a) - getRank(b))
    .map(show => showShow(null, show));

export const listLiveGroups = (world: World): LiveGroupRecord[] =>
  world.live.groups.map(({ showIds, ...group }) => ({
    ...group,
    hasShowOnline: showIds.some(id => findShow(world, id)?.status === 1),
  }));

const listHosted = ({ shows }: World, userId: string) =>
  shows.filter(({ user, publishStatus }) => user?._id === userId && publishStatus !== 'draft');

/** What a person's record says of their shows. "None" is null: the app merges records by field. */
export const describeHost = (world: World, userId: string) => {
  const hosted = listHosted(world, userId);
  return {
    onlineLiveFittingRoomId: hosted.find(({ status }) => status === 1)?._id ?? null,
    liveFittingRoomId: hosted.find(getHasEnded)?._id ?? null,
  };
};

/** The scheduled or published show that a host has yet to end. */
export const findShowToContinue = (world: World, { user }: Account) =>
  listHosted(world, user._id).find(show => !getHasEnded(show))?._id ?? null;

/** A show's playlist or one of its segments, by its name below "/media/". */
export const findStreamFile = (world: World, name: string): MediaFile | undefined => {
  const [folder, showId, file] = name.split('/');
  const show = folder === 'streams' ? findShow(world, showId) : undefined;
  if (!show) {
    return undefined;
  }
  const { stream } = world.live.stageOf(show._id);
  return file === 'index.m3u8'
    ? {
        bytes: Buffer.from(stream.writePlaylist(getHasEnded(show))),
        type: 'application/vnd.apple.mpegurl',
      }
    : stream.findFile(name);
};
