import { randomBytes, randomUUID } from 'node:crypto';
import { existsSync, mkdirSync, readFileSync, renameSync, writeFileSync } from 'node:fs';
import { dirname } from 'node:path';
import type { JsonValue } from '@bufbuild/protobuf';

export interface Account {
  salt: string;
  hash: string;
  /** Where the account played last. */
  serverId?: string;
  /** From where it logged in last: making a character carries no signature or password. */
  remote?: string;
}

export interface Character {
  id: string;
  account: string;
  serverId: string;
  name: string;
  /** The player's state, as message 2 sends it. */
  state: JsonValue;
  /** What the features keep of the player, by name. */
  kept: Record<string, unknown>;
}

/** What survives a restart, in one JSON file. Without a file it lasts as long as the realm runs. */
export class Store {
  /** Signs the client's requests to the login web server. */
  readonly appKey: string;
  readonly ckinfo: string;
  readonly accounts: Map<string, Account>;
  readonly characters: Map<string, Character>;
  /** What the features keep of the whole realm, by name. */
  readonly kept: Record<string, unknown>;

  constructor(private readonly file?: string) {
    const saved = file && existsSync(file) ? read(file) : {};
    this.appKey = saved.appKey ?? randomBytes(20).toString('base64url').slice(0, 25);
    this.ckinfo = saved.ckinfo ?? `${randomUUID()}-${String(Math.random()).slice(2, 6)}`;
    this.accounts = new Map(Object.entries(saved.accounts ?? {}));
    this.characters = new Map(Object.entries(saved.characters ?? {}));
    this.kept = saved.kept ?? {};
  }

  charactersOf(account: string, serverId?: string): Character[] {
    return [...this.characters.values()].filter(
      (one) => one.account === account && (serverId === undefined || one.serverId === serverId),
    );
  }

  save() {
    const { file, appKey, ckinfo, kept } = this;
    if (!file) return;
    const accounts = Object.fromEntries(this.accounts);
    const characters = Object.fromEntries(this.characters);
    mkdirSync(dirname(file), { recursive: true });
    // Whole or not at all, also when the realm is killed meanwhile.
    writeFileSync(`${file}.new`, JSON.stringify({ appKey, ckinfo, accounts, characters, kept }));
    renameSync(`${file}.new`, file);
  }
}

interface Saved {
  appKey?: string;
  ckinfo?: string;
  accounts?: Record<string, Account>;
  characters?: Record<string, Character>;
  kept?: Record<string, unknown>;
}

function read(file: string): Saved {
  try {
    return JSON.parse(readFileSync(file, 'utf8')) as Saved;
  } catch (error) {
    throw new Error(
      `${file} holds the realm's accounts and cannot be read. Mend it, or delete it to begin anew.`,
      {
        cause: error,
      },
    );
  }
}
