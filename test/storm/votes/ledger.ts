import type { VoteKind } from '@/api/records/posts';

type Held = VoteKind | undefined;

type Entry = {
  /** What the service has to hold in the end; nothing when a sign-out left that open. */
  due: Held;
  /** What it may hold if the customer signs out before everything is sent. */
  possible: Set<Held>;
};

type Options = {
  /** The phone still keeps a vote or a skip of this look. */
  getIsUnsent: (look: string) => boolean;
  getHeld: (account: string, look: string) => Held;
};

/**
 * What the customer did, and so what the service has to hold:
 *
 * - The last vote on a look counts, whatever the connection does and however often the app restarts.
 * - A skip never takes the place of a vote.
 * - What a guest did counts for the account that the guest signs in to, as if done at that moment.
 * - Signing out gives up what the phone had not sent yet, and so does a session that the service ends.
 *   Such a vote may have arrived or not; but one that the phone no longer keeps must have.
 * - What was refused or lost waits on the phone until the next vote or the next start.
 */
export const createLedger = ({ getIsUnsent, getHeld }: Options) => {
  const accounts = new Map<string, Map<string, Entry>>();
  /** A look that a guest both skipped and voted on is sent as both, and the skip may arrive alone. */
  const guest = new Map<string, { skip?: VoteKind; vote?: VoteKind }>();
  const faults = new Set<string>();

  const open = (account: string, look: string) => {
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
      faults.add(`${account} has ${held} on ${look} instead of ${wanted}`);
    }
  };

  /** The phone has nothing left to send of this look: the service must have it. */
  const confirm = (account: string, look: string, entry: Entry) => {
    if (entry.due) {
      check(account, look, entry);
      entry.possible = new Set([entry.due]);
    }
  };

  const write = (entry: Entry, kind: VoteKind) => {
    if (kind !== 'skipped') {
      entry.due = kind;
      entry.possible.add(kind);
    } else if (!entry.due && entry.possible.has(undefined)) {
      entry.due = entry.possible.size === 1 ? kind : undefined;
      entry.possible.add(kind);
    }
  };

  return {
    /** Called before the phone hears of it. A guest has no account. */
    give(account: string | undefined, look: string, kind: VoteKind) {
      if (account) {
        const entry = open(account, look);
        if (!getIsUnsent(look)) {
          confirm(account, look, entry);
        }
        write(entry, kind);
      } else {
        guest.set(look, { ...guest.get(look), [kind === 'skipped' ? 'skip' : 'vote']: kind });
      }
    },
    signIn(account: string) {
      for (const [look, { skip, vote }] of guest) {
        for (const kind of [skip, vote]) {
          if (kind) {
            write(open(account, look), kind);
          }
        }
      }
      guest.clear();
    },
    /** `unsent`: the looks of which the phone still kept something. */
    signOut(account: string, unsent: ReadonlySet<string>) {
      for (const [look, entry] of accounts.get(account) ?? []) {
        if (unsent.has(look)) {
          entry.due = undefined;
        } else {
          confirm(account, look, entry);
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
      return [...faults];
    },
  };
};
