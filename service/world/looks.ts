import { aPerson, type PersonRecord } from '../builders/aPerson';
import { aPost, type LookRecord } from '../builders/aPost';
import { addressOf, clipOf } from '../builders/clip';
import * as drawn from '../media/manifest';
import { listProducts, type Shop } from './shop';
import { getVoteResult } from './votes';

/** The drawings don't say it, and the feed is asked for women's or men's looks. */
const MEN = ['tobin', 'joris', 'kiran', 'dario'];

const HOUR = 3_600_000;

export const createPeople = (): PersonRecord[] =>
  drawn.people.map(({ id, firstName, userName, portrait }, index) =>
    aPerson({
      _id: id,
      name: firstName,
      username: userName,
      gender: MEN.includes(id) ? 'male' : 'female',
      picture: addressOf(portrait),
      totalVotes: 900 + index * 53,
    }),
  );

/** A pseudo-random number that is the same at every start. */
const scatter = (seed: number, below: number) => ((seed * 7919 + 104_729) % 9973) % below;

/**
 * Everybody reviews each thing that they wear in a look of its own, as customers do with a box: the
 * clip is the same, the product and the votes are not. All first reviews come before the second.
 */
export const createLooks = (people: readonly PersonRecord[], shop: Shop): LookRecord[] => {
  const products = listProducts(shop);
  const mostWorn = Math.max(...drawn.looks.map(({ productIds }) => productIds.length));
  const rounds = Array.from({ length: mostWorn }, (_, place) =>
    drawn.looks.flatMap(look => {
      const item = products.find(({ sizelessSku }) => sizelessSku === look.productIds[place]);
      return item ? [{ look, item, place }] : [];
    }),
  );
  return rounds.flat().map(({ look, item, place }, index) => {
    const user = people.find(({ _id }) => _id === look.personId);
    const recommendedCount = 40 + scatter(index, 460);
    const disapprovedCount = 8 + scatter(index + 50, 90);
    const voted = recommendedCount + disapprovedCount;
    return aPost({
      _id: `${look.id}-${place + 1}`,
      ...clipOf(look),
      user,
      gender: user?.gender ?? undefined,
      item,
      recommendedCount,
      disapprovedCount,
      voted,
      voteResult: getVoteResult({ recommendedCount, voted }),
      votedUsersSamples: people
        .filter((person, other) => person !== user && (other + index) % 4 === 0)
        .slice(0, 3),
      createdAt: new Date(Date.now() - (index + 1) * 3 * HOUR).toISOString(),
      views: voted * 6,
      reviewId: look.id,
      review: { size: look.productIds.length, postIndex: place },
    });
  });
};
