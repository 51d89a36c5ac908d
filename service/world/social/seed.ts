/*
 * Fills a world with its social life: it completes the records of the people who post, invents a
 * crowd of followers, adds the customer Pia and links them to each other. seedSocial drives this
 * and changes the world in place. Who follows whom comes from positions in lists and remainders,
 * not from chance, so the same lists give the same follows. The steps build on one another: the
 * crowd and Pia must be there before the lists of followers and customers are read.
 */
import { aCustomer } from '../../builders/aCustomer';
import { aPerson, type PersonRecord } from '../../builders/aPerson';
import { listProducts } from '../shop';
import type { World } from '../world';
import { askToFollow, findRecord, link } from './follows';

/**
 * describePeople unpacks these by position. All five are strings, so two swapped entries would
 * pass the type check.
 */
type Profile = [surname: string, bio: string, hair: string, skin: string, tone: string];

// biome-ignore format: a table
const PROFILES: Readonly<Record<string, Profile>> = {
  mira:   ['Solberg',   'Florist by day, dress tester by night. If it twirls, it stays.',          'Wavy',     'Normal',      'Fair'],
  tobin:  ['Hale',      'Clothes for weather. Everything here has been rained on at least once.',  'Straight', 'Dry',         'Light'],
  yuna:   ['Seo',       'Three layers minimum. Petite, so I always tell you where the hem lands.', 'Straight', 'Combination', 'Light'],
  zola:   ['Mbeki',     'Golden hour is a dress code. Colour, glow and honest swatches.',          'Curly',    'Normal',      'Deep'],
  elif:   ['Aydin',     'Modest, never plain. Long lines and fabrics that fall well.',             'Wavy',     'Sensitive',   'Medium'],
  joris:  ['de Wit',    'I read the wool label so that you don’t have to.',                        'Wavy',     'Normal',      'Light'],
  paloma: ['Reyes',     'Size 16 and the first on the dance floor. Fit notes in every look.',      'Curly',    'Oily',        'Medium'],
  freya:  ['Lindqvist', 'Freckles stay uncovered. Linen, denim and factor 50.',                    'Curly',    'Sensitive',   'Fair'],
  kiran:  ['Rao',       'A barber’s eye for a clean line, from the collar down.',                  'Straight', 'Oily',        'Medium'],
  imani:  ['Cole',      'Dancer. If I can’t move in it, it goes back in the box.',                 'Curly',    'Combination', 'Deep'],
  odile:  ['Marchand',  'Sixty, and dressing for nobody but me. Fewer things, better ones.',       'Straight', 'Dry',         'Fair'],
  dario:  ['Conti',     'Broad shoulders, long arms, strong opinions about sleeves.',              'Wavy',     'Normal',      'Medium'],
};

const PRIVATE = ['imani', 'odile'];

/**
 * A name's index decides its handle, picture, votes and follows, so a name put in the middle
 * shifts them for those after it. Each entry needs two words, and no pair twice, since the id is
 * made of them.
 */
const CROWD = `Amara Diallo, Noah Brandt, Lucia Ferrer, Hana Kobayashi, Theo Walsh, Priya Nair,
  Greta Holm, Mateo Rojas, Nadia Karim, Iris Vogel, Jonah Pike, Selma Haddad, Wren Abbott,
  Camille Roux, Omar Sayed, Tess Donovan, Lena Novak, Felix Amadi, Rosa Marino, Yara Mansour,
  Ines Duarte, Caleb Stone, Maya Lindgren, Aiko Mori, Ruben Vos, Esme Clarke, Talia Baron,
  Nico Ferri, Asha Menon, Clara Weiss, Idris Bello, June Harper, Sofia Petrov, Levi Marsh,
  Dara Quinn, Mei Tanaka, Elsa Nyberg, Samir Joshi, Bianca Costa, Faye Sutton, Otto Keller,
  Lila Moreau, Nell Ashby, Arlo Finch, Vera Sokol, Kira Osei, Hugo Blanc, Marta Zielinski`;

/**
 * Taken in turn and put in lower case: Amara Diallo gets amara.diallo, Noah Brandt noah_wears and
 * Lucia Ferrer luciaf.
 */
const HANDLES = [
  (name: string, surname: string) => `${name}.${surname}`,
  (name: string) => `${name}_wears`,
  (name: string, surname: string) => `${name}${surname[0]}`,
];

/** Two in three show a favourite piece of the shop as their picture. */
const createCrowd = ({ shop }: World): PersonRecord[] => {
  const pictures = listProducts(shop).map(({ image }) => image);
  return CROWD.split(/,\s+/).map((fullName, index) => {
    const [name = '', surname = ''] = fullName.split(' ');
    return aPerson({
      _id: `${name}-${surname}`.toLowerCase(),
      name,
      surname,
      username: HANDLES[index % HANDLES.length]?.(name, surname).toLowerCase(),
      picture: index % 3 === 2 ? undefined : pictures[(index * 7) % pictures.length],
      totalVotes: (index * 37) % 400,
    });
  });
};

const describePeople = ({ people, social }: World) =>
  people.forEach((person, index) => {
    const [surname, bioDescription, hairType, skinType, skinTone] = PROFILES[person._id] ?? [];
    const isPublic = !PRIVATE.includes(person._id);
    const handle = `mivo.test.${person._id}`;
    // By index: 0 has only the first, 1 has both, 2 neither and 5 only the second. The pattern
    // repeats after six.
    const handles = {
      instagram: index % 3 === 2 ? null : handle,
      tikTok: index % 2 === 1 ? handle : null,
    };
    Object.assign(person, { surname, bioDescription, isPublic, social: handles });
    social.beauty.set(person._id, { hairType, skinType, skinTone, isPublic });
  });

const aPia = ({ people }: World) =>
  aCustomer({
    ...{ _id: 'pia', email: 'pia@mivo.test', username: 'pia', name: 'Pia', surname: 'Moretti' },
    gender: 'female',
    isPublic: false,
    assignedStylist: people[0]?._id,
    bioDescription: 'Mostly for friends. Ask, and I’ll probably say yes.',
    cosmeticsPreference: { hairType: 'Wavy', skinType: 'Dry', skinTone: 'Fair', isPublic: false },
  });

/** Everybody follows some others. Pia is private, and seven people wait for her answer. */
export const seedSocial = (world: World) => {
  const { people, social, accounts } = world;
  describePeople(world);
  social.crowd.push(...createCrowd(world));
  // Must come before customers is read, or a newly added Pia would get no fans below.
  const { user: pia } = accounts.find('pia@mivo.test') ?? accounts.add(aPia(world));
  const customers = accounts.all.map(({ user }) => user);
  const everybody = [...social.crowd, ...people];

  // The earlier somebody stands among the people, the more follow them.
  people.forEach((person, rank) => {
    for (const [place, fan] of everybody.entries()) {
      // Any 17 places in a row give each remainder once, so 16 - rank of them follow: 16 at rank
      // 0, 11 at rank 5, none from rank 16 on.
      if ((place * 5 + rank * 3) % 17 >= rank + 1) {
        link(world, fan, person);
      }
    }
    // Of the 48 names in CROWD each person follows eight: places 0, 6, 12 and so on at rank 0,
    // places 5, 11, 17 at rank 1.
    for (const friend of social.crowd.filter((_, place) => (place + rank) % 6 === 0)) {
      link(world, person, friend);
    }
  });

  customers.forEach((customer, rank) => {
    // Rank 0 takes crowd places 10 to 17 and rank 1 places 15 to 22, so neighbours share three
    // fans. Past the end of the crowd, slice gives fewer or none.
    const fans = [...social.crowd.slice(10 + rank * 5, 18 + rank * 5), ...people.slice(5, 9)];
    for (const fan of fans) {
      link(world, fan, customer);
    }
    // An id without a record drops out here, so link gets no undefined person.
    for (const person of ['yuna', 'paloma', 'freya'].flatMap(id => findRecord(world, id) ?? [])) {
      link(world, customer, person);
    }
  });

  // None of these seven is among the fans linked above, who start at crowd place 10 and people
  // place 5.
  for (const asker of [...social.crowd.slice(0, 4), ...people.slice(0, 3)]) {
    askToFollow(world, asker, pia);
  }
};
