import { fetchPostsSearch } from '@/api/endpoints/discover';
import { _postsType } from '../discover/constants';
import { createSearchSlice } from '../discover/createSearchSlice';
import { postSchema } from '../entities/schemas';

/** The looks found, for each query. */
export const postsSearch = createSearchSlice('discover/postsSearch', {
  type: _postsType,
  schema: postSchema,
  endpoint: fetchPostsSearch,
});
