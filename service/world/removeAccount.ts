import type { Account } from './accounts';
import { findRecord, unfollow } from './social/follows';
import { findLook, type World } from './world';

const cutFollows = (world: World, account: Account) => {
  const { social } = world;
  const id = account.user._id;
  for (const followedId of [...social.followedBy(id)]) {
    const followed = findRecord(world, followedId);
    if (followed) {
      unfollow(world, account, followed);
    }
  }
  for (const followerId of social.followersOf(id)) {
    social.followedBy(followerId).delete(id);
    const follower = findRecord(world, followerId);
    if (follower?.following) {
      follower.following -= 1;
    }
  }
  social.followersOf(id).clear();
  social.requests = social.requests.filter(({ fromId, toId }) => fromId !== id && toId !== id);
};

const removeTraces = (world: World, id: string) => {
  for (const comment of world.comments.ofAuthor(id)) {
    world.comments.remove(findLook(world, comment.postId), comment._id);
  }
  for (const other of world.accounts.all) {
    const held = world.notifications.of(other);
    held.splice(0, held.length, ...held.filter(({ userId }) => userId !== id));
  }
};

/** The customer goes, with all that others could see of them. Their orders stay in the books. */
export const removeAccount = (world: World, account: Account) => {
  const isOthers = ({ user }: { user?: { _id?: string | null } | null }) =>
    user?._id !== account.user._id;
  cutFollows(world, account);
  removeTraces(world, account.user._id);
  world.looks = world.looks.filter(isOthers);
  world.drafts = world.drafts.filter(isOthers);
  world.shows = world.shows.filter(isOthers);
  world.accounts.remove(account);
};
