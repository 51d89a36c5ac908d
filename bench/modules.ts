import path from 'node:path';
import { setTimeout as pause } from 'node:timers/promises';
import { startService } from '../service/startService';
import { exportBundles } from '../test/phones/bundles';
import { type Phone, type PhoneOptions, startPhone } from '../test/phones/startPhone';
import { STRAIGHT_TO_FEED } from '../test/routes/scene';

/** The count while the app had its Feed and its sign-in. All other screens may add a tenth. */
export const MODULES_MARK = 1216;

const PATIENCE = 60_000;

/** Android's release bundle, of our app or of another project. */
export const exportRelease = async (folder: string, project?: string) => {
  const [exported] = await exportBundles({
    build: 'release',
    platforms: ['android'],
    folder,
    project,
  });
  if (!exported) {
    throw new Error('Metro wrote no bundle');
  }
  return exported;
};

export type ReleaseBundle = Awaited<ReturnType<typeof exportRelease>>;

/** How many modules have run when React commits a view with this test id. */
const countUntil = async (testID: string, options: PhoneOptions) => {
  let count: number | undefined;
  const phone: Phone = startPhone({
    ...options,
    onCommit: views => {
      if (views.some(({ props }) => props['testID'] === testID)) {
        count ??= phone.countModulesRun();
      }
    },
  });
  const deadline = Date.now() + PATIENCE;
  while (count === undefined && Date.now() < deadline) {
    await pause(20);
  }
  phone.close();
  if (count === undefined) {
    throw new Error(`The phone never showed ${testID}\n${phone.faults.join('\n')}`);
  }
  return count;
};

/** The modules that Android's release bundle runs before a guest's first look, and a bare app's. */
export const countStartModules = async (app: ReleaseBundle, bareProject: string) => {
  const bare = await exportRelease(path.join(bareProject, 'phone'), bareProject);
  const service = await startService();
  try {
    return {
      ours: await countUntil('PostContainer', {
        ...app,
        serviceUrl: service.url,
        stored: STRAIGHT_TO_FEED,
      }),
      theirs: await countUntil('first', bare),
    };
  } finally {
    await service.close();
  }
};
