/*
 * Turns a stored notification, which holds ids and millisecond times, into the record that the app
 * receives. The ids are looked up in the world on every call, so the result follows later changes
 * to people, looks, products and requests. The notification itself is not changed.
 */
import type { ActivityRecord } from '@/api/records/messages';
import type { Account } from '../accounts';
import { findShow, showShow } from '../live/shows';
import { findSize } from '../shop';
import { findLook, listPeople, showLook, showPerson, showProduct, type World } from '../world';
import type { Notification } from './notifications';

const VOTERS_SHOWN = 2;

/** A notification with its records as they are now. */
export const showNotification = (
  world: World,
  account: Account,
  notification: Notification,
): ActivityRecord => {
  const { id, type, read, userId, otherIds, postIds = [], requestId } = notification;
  const everybody = listPeople(world);
  // `userId` leads and `otherIds` follow in their order, which decides who becomes `user` or gets
  // into the vote sample. An id that matches nobody yields an empty array and drops out, so
  // `voted` is 3 when one of four voters is gone.
  const people = [userId, ...otherIds]
    .flatMap(personId => everybody.find(({ _id }) => _id === personId) ?? [])
    .map(person => showPerson(world, account, person));
  const posts = postIds
    .flatMap(postId => findLook(world, postId) ?? [])
    .map(look => showLook(world, account, look));
  const show = findShow(world, notification.showId);
  const product = findSize(world.shop, notification.productId);
  // Without a matching request the status stays undefined.
  const request = world.social.requests.find(({ _id }) => _id === requestId);
  return {
    id,
    type,
    read,
    createdAt: new Date(notification.createdAt).toISOString(),
    refreshedAt: new Date(notification.refreshedAt).toISOString(),
    data: {
      ...(type === 'gaveVote'
        ? { votedSample: people.slice(0, VOTERS_SHOWN), voted: people.length }
        : { user: people[0] }),
      ...(type === 'magicPost' ? { post: posts[0] } : { posts }),
      ...(notification.commentId && {
        commentId: notification.commentId,
        commentAuthorsCount: otherIds.length,
      }),
      ...(product && {
        item: showProduct(world, account, product),
        sizelessSku: product.sizelessSku,
      }),
      fittingRoom: show && { ...showShow(account, show), ownerName: show.user?.name ?? undefined },
      requestId,
      followRequestStatus: request?.status === 'accept' ? 'accepted' : request?.status,
      action: notification.action,
    },
  };
};
