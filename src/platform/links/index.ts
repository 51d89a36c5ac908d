import { Config } from '@/config/build';
import { linkService } from './linkService';
import { phoneLinks } from './phoneLinks';
import type { Links } from './types';

/** Builds without an account at Branch do without its links. */
export const links: Links = Config.BRANCH_KEY ? linkService : phoneLinks;
