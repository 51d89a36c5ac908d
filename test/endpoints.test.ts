/*
 * Calls what the endpoint modules export against the local service and collects the names whose
 * path it does not know. A second test tries to delete a look of somebody else and checks both the
 * answer and the world.
 */
import { readdirSync } from 'node:fs';
import { join } from 'node:path';
import { deletePost } from '@/api/endpoints/posts';
import type { ApiResponse } from '@/api/responses';
import { aCustomer } from '../service/builders/aCustomer';
import { startApp } from './startApp';

const FOLDER = join(__dirname, '../src/api/endpoints');

type Endpoint = (...data: unknown[]) => Promise<ApiResponse<{ code?: string }>>;

/** An id, a list and a record in one: endpoints only put it into a request. */
const anything = Object.assign([], { toString: () => 'x', type: 'users' });

test('the local service knows every path that the app asks', async () => {
  await startApp();
  const endpoints = readdirSync(FOLDER)
    .filter(file => !file.includes('.test.'))
    .flatMap(file =>
      Object.entries(jest.requireActual<Record<string, Endpoint>>(join(FOLDER, file))),
    );
  // Names are gathered and compared once at the end, so a failure lists all the unknown ones
  // together.
  const unknown: string[] = [];
  for (const [name, endpoint] of endpoints) {
    const { data } = await endpoint(anything, 'x');
    // Other refusals pass, since the arguments are made up and only the path matters here.
    if (data?.code === 'SRV404') {
      unknown.push(name);
    }
  }
  expect(unknown).toEqual([]);
});

test('somebody else’s look is not deleted, and the answer says so', async () => {
  const { world } = (await startApp({ signedInAs: aCustomer() })).service;
  const [look] = world.looks;
  expect(await deletePost({ postId: look?._id ?? '' })).toMatchObject({ status: 403 });
  expect(world.looks).toContain(look);
});
