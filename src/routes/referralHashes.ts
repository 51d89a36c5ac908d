const HASH_LENGTH = 8;

/** How a shared profile was reached: the route's parameter `preHash`. */
export const USER_LINK = 'us';
export const USER_FOLLOW_LINK = '/user/follow';

const cut = (hash: string) => [hash.slice(0, HASH_LENGTH), hash.slice(HASH_LENGTH)] as const;
const isSingle = (hash: string) => hash.length === HASH_LENGTH;
const isDouble = (hash: string) => hash.length === 2 * HASH_LENGTH;

/** The hashes of the feed's links: who invites, or a post and who shared it. */
export const getFeedReferral = (hash: string) => {
  if (isSingle(hash)) {
    return { userHash: hash };
  }
  const [postHash, authHash] = cut(hash);
  return isDouble(hash) ? { postHash, authHash } : {};
};

export const getItemReferral = (hash: string) =>
  isSingle(hash) ? { authHash: null, postHash: hash } : {};

/** The hashes of a profile's link, by how the profile was reached. */
export const getUserReferral = (hash: string | null | undefined, via?: string | null) => {
  if (!hash || !(isSingle(hash) || isDouble(hash))) {
    return {};
  }
  const [userHash, authHash] = cut(hash);
  switch (via) {
    case USER_FOLLOW_LINK:
      return isSingle(hash) ? { authHash: null, userFollowHash: hash } : {};
    case USER_LINK:
      return { authHash: userHash, userHash };
    default:
      return { userHash, authHash };
  }
};
