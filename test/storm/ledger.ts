import type { VoteKind } from '@/api/records/vote';

type Held = VoteKind | undefined;

type Entry = {
  /** What the service has to hold in the end; nothing when a sign-out left that open. */
  due: Held;
  /** What it may hold should the customer sign out now. */
  possible: Set<Held>;
};

/**
 * What the customer did, as the customer sees it, and so what the service has to hold:
 *
 * - The last vote on a look counts, whatever the connection does and however often the app restarts.
 * - A skip never takes the place of a vote.
 * - What a guest did counts for the account that the guest signs in to, as if done at that moment.
 * - Signing out gives up what the phone had not sent yet, and so does a sign-in that fails half-way
 *   or a session that the service ends. A vote that was on its way may have arrived or not; one that
 *   the phone no longer keeps must have.
 */
export const createLedger = (options: {
  getIsUnsent: (look: string) => boolean;
  getHeld: (account: string, look: string) => Held;
}) => {
  const { getIsUnsent, getHeld } = options;
  const accounts = new Map<string, Map<string, Entry>>();
  const guest = new Map<string, VoteKind>();
  const faults: string[] = [];

  const open = (account: string, look: string): Entry => {
    const entries = accounts.get(account) ?? new Map<string, Entry>();
    accounts.set(account, entries);
    const entry = entries.get(look) ?? { due: undefined, possible: new Set([undefined]) };
    entries.set(look, entry);
    return entry;
  };

  const check = (account: string, look: string, { due, possible }: Entry) => {
    const held = getHeld(account, look);
    if (due ? held !== due : !possible.has(held)) {
      const wanted = due ?? [...possible].join(' or ');
      faults.push(`${account} has ${held} on ${look} instead of ${wanted}`);
    }
  };

  const give = (account: string, look: string, kind: VoteKind) => {
    const entry = open(account, look);
    if (kind !== 'skipped') {
      entry.due = kind;
      entry.possible.add(kind);
    } else if (!entry.due && entry.possible.has(undefined)) {
      entry.due = entry.possible.size === 1 ? kind : undefined;
      entry.possible.add(kind);
    }
  };

  return {
    /** `account` is nobody's for a guest. Call it before the phone hears of the vote. */
    vote(account: string | undefined, look: string, kind: VoteKind) {
      if (!account) {
        if (kind !== 'skipped' || !guest.has(look)) {
          guest.set(look, kind);
        }
        return;
      }
      const entry = open(account, look);
      if (entry.due && !getIsUnsent(look)) {
        check(account, look, entry);
        entry.possible = new Set([entry.due]);
      }
      give(account, look, kind);
    },
    signIn(account: string) {
      for (const [look, kind] of guest) {
        give(account, look, kind);
      }
      guest.clear();
    },
    /** `unsent`: what the phone still kept. */
    signOut(account: string | undefined, unsent: ReadonlySet<string>) {
      guest.clear();
      for (const [look, entry] of (account && accounts.get(account)) || []) {
        if (unsent.has(look)) {
          entry.due = undefined;
        } else if (account && entry.due) {
          check(account, look, entry);
          entry.possible = new Set([entry.due]);
        }
      }
    },
    /** What is wrong, once everything has been sent. */
    audit() {
      for (const [account, entries] of accounts) {
        for (const [look, entry] of entries) {
          check(account, look, entry);
        }
      }
      return faults.splice(0);
    },
  };
};
