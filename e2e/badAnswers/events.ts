import { aLiveComment } from '../../service/builders/aShow';
import { showShow } from '../../service/world/live/shows';
import { notify } from '../../service/world/messages/notifications';
import type { Scene } from '../../test/routes/scene';
import type { Random } from '../../test/storm/random';

const SHOW_EVENTS = ['viewersUpdated', 'productsChanged', 'transmissionFinished', 'vodReady'];

const tellOfShow = ({ service: { tell }, userId, productId }: Scene, showId: string) => {
  const user = { name: 'Dana', picture: '/media/dana.jpg' };
  tell('liveCommentAdded', aLiveComment(showId, { user, body: 'Lovely!', videoTimestamp: 1 }));
  const added = aLiveComment(showId, { user, type: 'AddedItem', item: { id: productId } });
  tell('liveCommentAdded.AddedItem', added);
  const { id, createdAt, fittingRoom } = added;
  tell('liveReactionAdded.Like', { id, createdAt, fittingRoom, authorId: userId });
};

/** Sends an event of every kind that leaves the open screen in front. */
export const sendEvents = (scene: Scene, random: Random) => {
  const { service, world, account, userId, postId } = scene;
  // The show that the examples watch, and the one that they host.
  for (const show of [world.shows[0], world.shows.at(-1)].flatMap(found => found ?? [])) {
    service.tell(random.pick(SHOW_EVENTS), { ...showShow(null, show), videoTimestamp: 1 });
    tellOfShow(scene, show.id);
  }
  // This one has the app fetch the customer again, whom nearly every screen draws.
  service.tell('userEmailVerified', { emailVerified: true });
  service.tell('message', world.chats.add(account, { content: 'How do they fit?' }));
  service.tell('messageError', { error: { message: 'That was too long.' } });
  notify(world, account.user._id, { type: 'gaveVote', userId, postIds: [postId] });
};

/** Opens a sheet over whatever is there. */
export const sendAnnouncement = ({ service }: Scene) =>
  service.tell('modalNotification', {
    title: 'New this week',
    description: 'Knits.',
    image: '/media/knits.jpg',
    mainActionLabel: 'Look',
    mainActionLink: 'https://mivo.test/shop',
  });
