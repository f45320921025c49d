import { randomBytes, randomUUID } from 'node:crypto';
import { existsSync, mkdirSync, readFileSync, renameSync } from 'node:fs';
import { dirname } from 'node:path';
import type { JsonValue } from '@bufbuild/protobuf';
import { open, type RootDatabase } from 'lmdb';
import { Records } from './Records';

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

/** By key; without a text the record is gone. */
type Texts = Map<string, string | undefined>;

/**
 * What survives a restart: a record for each account, each character, and each thing that the features keep of the whole
 * realm. Without a file it lasts as long as the realm runs.
 */
export class Store {
  /** Signs the client's requests to the login web server. */
  readonly appKey: string;
  readonly ckinfo: string;
  readonly accounts = new Records<Account>('account', this);
  readonly characters = new Records<Character>('character', this);
  /** What the features keep of the whole realm. */
  readonly kept = new Records<unknown>('kept', this);
  isLooking = false;

  private readonly _own = new Records<string>('own', this);
  private readonly _all: Records<unknown>[] = [this.accounts, this.characters, this.kept, this._own];
  private readonly _file: RootDatabase<string, string> | undefined;
  /** Newer than the file: what the next transaction takes, and what the one under way has taken. */
  private _waiting: Texts = new Map();
  private _leaving: Texts = new Map();
  private _next: Promise<void> | undefined;
  private _current: Promise<void> | undefined;

  constructor(
    file?: string,
    /** For tests: everybody waits for the disk, and `save` has no promise to give. */
    private readonly _isPatient = false,
  ) {
    if (file) {
      this._file = openFile(file);
      for (const { key, value } of this._file.getRange()) this.load(key, value);
      this.refuseCompany(file);
      this.takeOver(`${file.replace(/\.lmdb$/, '')}.json`);
    }
    this.appKey = this.own('appKey', () => randomBytes(20).toString('base64url').slice(0, 25));
    this.ckinfo = this.own('ckinfo', () => `${randomUUID()}-${String(Math.random()).slice(2, 6)}`);
  }

  charactersOf(account: string, serverId?: string): Character[] {
    const own: Character[] = [];
    for (const one of this.characters.values())
      if (one.account === account && (serverId === undefined || one.serverId === serverId)) own.push(one);
    return own;
  }

  /** Asks without changing anything: what is touched in it need not be compared with the file. */
  look<T>(ask: () => T): T {
    const wasLooking = this.isLooking;
    this.isLooking = true;
    try {
      return ask();
    } finally {
      this.isLooking = wasLooking;
    }
  }

  /**
   * Writes what has changed since the last time, all or nothing. What it answers is done when this and all before it are
   * on the disk; without an answer they are there already. Turns that end while the disk is busy share the next
   * transaction.
   */
  save(): Promise<void> | undefined {
    this.gather();
    if (this._isPatient) this.writeNow();
    if (this._waiting.size) this._next ??= this.write(this._current);
    return this._next ?? this._current;
  }

  async close() {
    await this.save();
    await this._file?.close();
  }

  /** Whoever has read the file is known to it until he closes it or ends, however he ends. */
  private refuseCompany(path: string) {
    this._file!.readerCheck();
    const readers = this._file!.readerList().matchAll(/^ *(\d+) /gm);
    const [other] = Array.from(readers, ([, id]) => Number(id)).filter((id) => id !== process.pid);
    if (!other) return;
    void this._file!.close();
    throw new StoreInUse(path, other);
  }

  private gather() {
    for (const records of this._all) {
      const touched = records.takeTouched();
      if (!this._file) continue;
      for (const name of touched) {
        const [key, text] = [records.keyOf(name), records.textOf(name)];
        if (text !== this.textOf(key)) this._waiting.set(key, text);
      }
    }
  }

  private textOf(key: string): string | undefined {
    for (const newer of [this._waiting, this._leaving]) if (newer.has(key)) return newer.get(key);
    return this._file!.get(key);
  }

  private async write(last: Promise<void> | undefined) {
    // Who is told of a failure is who has waited for it.
    await last?.catch(() => {});
    this._current = this._next;
    this._next = undefined;
    this._leaving = this._waiting;
    this._waiting = new Map();
    try {
      await this._file!.batch(() => this.put(this._leaving));
    } catch (error) {
      // Later changes build on these: they are written together or not at all.
      this._waiting = new Map([...this._leaving, ...this._waiting]);
      throw error;
    } finally {
      this._leaving = new Map();
      this._current = undefined;
    }
  }

  private writeNow() {
    if (this._waiting.size) this._file!.transactionSync(() => this.put(this._waiting));
    this._waiting = new Map();
  }

  private put(texts: Texts) {
    for (const [key, text] of texts) {
      if (text === undefined) void this._file!.remove(key);
      else void this._file!.put(key, text);
    }
  }

  private load(key: string, text: string) {
    const [, kind, place, name] = /^(\w+) (\d+) (.*)$/s.exec(key)!;
    this._all.find((records) => records.kind === kind)?.load(Number(place), name, text);
  }

  private own(name: string, make: () => string): string {
    const value = this._own.get(name) ?? make();
    this._own.set(name, value);
    return value;
  }

  /** Realms used to be one JSON text. It is kept under another name, and never read again. */
  private takeOver(file: string) {
    if (!existsSync(file)) return;
    if (!this._own.size) {
      const { accounts = {}, characters = {}, kept = {}, ...own } = read(file);
      for (const [records, saved] of [
        [this.accounts, accounts],
        [this.characters, characters],
        [this.kept, kept],
        [this._own, own],
      ] as [Records<unknown>, object][]) {
        for (const [name, value] of Object.entries(saved)) records.set(name, value);
      }
      this.gather();
      this.writeNow();
    }
    renameSync(file, `${file}.old`);
  }
}

interface Saved {
  accounts?: Record<string, Account>;
  characters?: Record<string, Character>;
  kept?: Record<string, unknown>;
  appKey?: string;
  ckinfo?: string;
}

/** Two realms would write over each other's accounts. */
export class StoreInUse extends Error {
  constructor(path: string, processId: number) {
    super(
      `${path} is in use by process ${processId}. End that realm first, or start one with accounts of its own: PORT=8090 npm start`,
    );
  }
}

const unreadable = (file: string, cause: unknown) =>
  new Error(`${file} holds the realm's accounts and cannot be read. Mend it, or delete it to begin anew.`, {
    cause,
  });

function read(file: string): Saved {
  try {
    return JSON.parse(readFileSync(file, 'utf8')) as Saved;
  } catch (error) {
    throw unreadable(file, error);
  }
}

function openFile(path: string): RootDatabase<string, string> {
  mkdirSync(dirname(path), { recursive: true });
  try {
    // Without overlapping, a transaction is done when it is on the disk, not when it can be read.
    return open({ path, noSubdir: true, encoding: 'string', overlappingSync: false });
  } catch (error) {
    throw unreadable(path, error);
  }
}
