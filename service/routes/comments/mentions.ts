/*
 * Suggests up to ten people or brands for a mention while a customer types. Both routes map their
 * records to one shape and leave the matching and the cut to a shared function.
 */
import type { MentionSuggestion } from '@/api/records/comments';
import { type Call, type Route, readQuery, route } from '../../http/route';
import { getDisplayName } from '../../world/comments/comments';
import { listPeople } from '../../world/world';

const suggest = (call: Call, suggestions: readonly MentionSuggestion[]) => {
  const wanted = readQuery(call, 'query').toLowerCase();
  // A match in either name is enough. Brands have no username here, so they are matched by name
  // alone, and an empty query suits every suggestion with a name.
  const suits = ({ name, username }: MentionSuggestion) =>
    [name, username].some(text => text?.toLowerCase().includes(wanted));
  return { data: suggestions.filter(suits).slice(0, 10) };
};

export const mentionRoutes: readonly Route[] = [
  route('GET /api/advice/comments/suggest/users/v1', call => {
    // Gives 1 for the author of the post and 0 for others, to sort by.
    const isPoster = ({ id }: MentionSuggestion) => Number(id === readQuery(call, 'postAuthorId'));
    const people = listPeople(call.world).map(person => ({
      id: person._id,
      name: getDisplayName(person),
      username: person.username ?? undefined,
      picture: person.picture ?? undefined,
    }));
    // The author moves to the front before the cut to ten, so a long list cannot push them out.
    // The others keep their order, and the sort works on the new array made by map.
    return suggest(
      call,
      people.sort((a, b) => isPoster(b) - isPoster(a)),
    );
  }),
  route('GET /api/advice/comments/suggest/brands/v1', call =>
    suggest(
      call,
      call.world.shop.brands.map(({ _id, name, logoUrl }) => ({ id: _id, name, logoUrl })),
    ),
  ),
];
