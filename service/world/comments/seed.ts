import type { CommentTag } from '@/api/records/comments';
import type { PersonRecord } from '../../builders/aPerson';
import type { LookRecord } from '../../builders/aPost';
import type { World } from '../world';
import { getDisplayName } from './comments';

/** Who writes, what, and how many like it. ">" begins a reply to the comment above it. */
type Line = readonly [author: string, body: string, likes?: number];

const MINUTE = 60_000;

/** Under the first look, the oldest first. "@poster" and "@brand" mention the look's own. */
// biome-ignore format: a table
const THREAD: readonly Line[] = [
  ['amara-diallo',   'Oh, this one moves beautifully.', 4],
  ['lucia-ferrer',   'Is it lined? I have been caught out before.'],
  ['poster',         '>Lined to the knee, nothing shows in the sun.', 3],
  ['hana-kobayashi', 'That colour on you!', 2],
  ['greta-holm',     'Saved for a wedding in June.'],
  ['zola',           'Stop it. I only just closed my box.', 9],
  ['nadia-karim',    'Pockets or no pockets? This decides everything.', 6],
  ['poster',         '>No pockets, I am sorry to report.', 1],
  ['iris-vogel',     'Came for the outfit, stayed for the backdrop.'],
  ['elif',           'Lovely with a long cardigan over it, too.', 2],
  ['selma-haddad',   'How does it take the wash?'],
  ['freya',          '>Cold wash and a hanger. Mine has never met the iron.', 5],
  ['wren-abbott',    'Not my shape, but so very yours.', 1],
  ['camille-roux',   'Thank you for showing the back as well.'],
  ['tess-donovan',   'Third time I have watched this today.'],
  ['yuna',           'I kept mine! At 5 ft 1 it lands mid-calf, so I had the hem taken up an inch. The waist sits where it should, and it survived a whole day of trains without a crease.', 12],
  ['lena-novak',     '@brand please make this in green.', 7],
  ['priya-nair',     'How is the sizing? I am usually between two.', 3],
  ['poster',         '>True to size for me, and the tie gives you some room.', 4],
  ['paloma',         '>I went one up for the bust and it was just right.', 8],
  ['priya-nair',     '>@paloma that helps so much, thank you'],
  ['rosa-marino',    '>Same here, take the larger one.'],
  ['priya-nair',     '>Both sizes are in my box now.', 2],
  ['yara-mansour',   '@poster you have done it again.', 1],
  ['ines-duarte',    'My favourite thing from @brand this season.', 5],
];

const REMARKS = [
  'This suits you so well.',
  'How is the quality up close?',
  'Straight into my next box.',
  'I have this too and reach for it every week.',
  'Love how you styled it.',
  'Was not sure from the photos. Now I am.',
  'The most useful review I have seen of this.',
];

const writeThread = (
  { comments, clock, shop, social }: World,
  people: readonly PersonRecord[],
  look: LookRecord,
  lines: readonly Line[],
) => {
  const findPerson = (id: string) =>
    people.find(({ _id }) => _id === (id === 'poster' ? look.user?._id : id));
  const findTag = (word: string): CommentTag | undefined => {
    const brand = shop.brands.find(({ _id }) => _id === look.item?.brandId);
    const person = findPerson(word);
    return word === 'brand'
      ? brand && { id: brand._id, text: brand.name ?? '', type: 'brand' }
      : person && { id: person._id, text: getDisplayName(person), type: 'user' };
  };

  let parentId: string | undefined;
  lines.forEach(([authorId, line, likes = 0], index) => {
    const author = findPerson(authorId);
    if (!author) {
      throw new Error(`Nobody is called ${authorId}`);
    }
    const isReply = line.startsWith('>');
    const tags: CommentTag[] = [];
    const commentBody = line.slice(isReply ? 1 : 0).replace(/@(\w+)/g, (word, name: string) => {
      const tag = findTag(name);
      tags.push(...(tag ? [tag] : []));
      return tag ? `@${tag.id}` : word;
    });
    const body = { commentBody, tags, replyTo: isReply ? parentId : undefined };
    const time = clock.now() - (lines.length - index) * 7 * MINUTE;
    const { _id } = comments.add(look, {
      ...comments.draft(author, look, body, time),
      verifiedBuyer: likes >= 8,
      likedBy: new Set(social.crowd.slice(0, likes).map(person => person._id)),
    });
    parentId = isReply ? parentId : _id;
  });
};

/** A long thread under the first look, and up to three remarks under each of the others. */
export const seedComments = (world: World, people: readonly PersonRecord[]) => {
  const { crowd } = world.social;
  world.looks.forEach((look, index) => {
    const remarks = Array.from(
      { length: index % 4 },
      (_, place): Line => [
        crowd[(index * 5 + place * 11) % crowd.length]?._id ?? '',
        REMARKS[(index + place * 3) % REMARKS.length] ?? '',
        (index + place) % 3,
      ],
    );
    writeThread(world, people, look, index === 0 ? THREAD : remarks);
  });
};
