import { aLiveComment } from '../../service/builders/aShow';
import { showShow } from '../../service/world/live/shows';
import { notify } from '../../service/world/messages/notifications';
import type { RouteName } from '../../src/routes/names';
import type { Scene } from '../routes/scene';

const SHOW_EVENTS = ['viewersUpdated', 'productsChanged', 'transmissionFinished', 'vodReady'];

/** What the open screen shows of the events, if they are sound. */
export const HEARD = {
  StreamViewer: 'Lovely!',
  Chat: 'How do they fit?',
  NotificationCenter: 'started following you',
} satisfies { [Route in RouteName]?: string };

const tellOfShow = ({ service: { tell }, userId, productId }: Scene, showId: string) => {
  const user = { name: 'Dana', picture: '/media/dana.jpg' };
  const body = HEARD.StreamViewer;
  tell('liveCommentAdded', aLiveComment(showId, { user, body, videoTimestamp: 1 }));
  tell('liveCommentAdded.LiveShared', aLiveComment(showId, { user, type: 'LiveShared' }));
  const added = aLiveComment(showId, { user, type: 'AddedItem', item: { id: productId } });
  tell('liveCommentAdded.AddedItem', added);
  const { id, createdAt, fittingRoom } = added;
  tell('liveReactionAdded.Like', { id, createdAt, fittingRoom, authorId: userId });
};

/** Sends an event of every kind while a route is open. */
export const sendEvents = (scene: Scene, name: RouteName) => {
  const { service, world, account, userId } = scene;
  // The show that the examples watch, and the one that they host.
  for (const show of [world.shows[0], world.shows.at(-1)].flatMap(found => found ?? [])) {
    for (const event of SHOW_EVENTS) {
      service.tell(event, { ...showShow(null, show), videoTimestamp: 1 });
    }
    tellOfShow(scene, show.id);
  }
  // This one has the app fetch the customer again, whom nearly every screen draws.
  service.tell('userEmailVerified', { emailVerified: true });
  service.tell('message', world.chats.add(account, { content: HEARD.Chat }));
  service.tell('messageError', { error: { message: 'That was too long.' } });
  notify(world, account.user._id, { type: 'follow', userId });
  // Its sheet would cover any other screen.
  if (name === 'GenericSlideupModal') {
    service.tell('modalNotification', {
      title: 'New this week',
      description: 'Knits.',
      image: '/media/knits.jpg',
      mainActionLabel: 'Look',
      mainActionLink: 'https://mivo.test/shop',
    });
  }
};
