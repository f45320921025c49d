// Plays the realm in a test: all features and the real tables, without a browser, a socket or a running clock.
import { EventEmitter } from 'node:events';
import {
  create,
  type DescMessage,
  fromBinary,
  type MessageInitShape,
  type MessageShape,
  toBinary,
} from '@bufbuild/protobuf';
import {
  CS19_NoticeOperateSchema,
  CS3_InitEyeShotSchema,
  SC19_NoticeOperateSchema,
  SC8_GameTipSchema,
} from '#proto/common';
import { CS1_LoginCheckSchema, CS2_PlayerLoginSchema, CS5_LoginSuccessSchema } from '#proto/login';
import { messageId } from '../../src/net/messageId';
import { type Amounts, setAmounts } from './amounts';
import type { Socket } from './Connection';
import type { Feature } from './feature';
import { CLIENT_HEAD, SERVER_HEAD } from './frames';
import { type GameOptions, GameServer } from './GameServer';
import { inventoryOf } from './items/Inventory';
import { loadFeatures } from './loadFeatures';
import { newCharacter } from './newCharacter';
import type { Player } from './Player';
import { command } from './rules/commands';
import { countOf } from './rules/conditions';
import { seedDraws } from './rules/draws';
import { setLevel } from './rules/growth';
import { settleRedDots } from './rules/redDots';
import { Store } from './Store';
import { Tokens } from './web/Tokens';

/** A Wednesday's noon, far from any change of the clocks. */
const NOON = new Date(2027, 0, 6, 12).getTime();

export const allFeatures = await loadFeatures();

export interface TestOptions extends Pick<GameOptions, 'development' | 'stoppedAt'> {
  /** Made up by the test, beside the real ones. */
  features?: Feature[];
  /** To start again from what another realm has written. Everybody waits for the disk: answers come at once. */
  file?: string;
  /** In place of a file: one that is written as in play. */
  store?: Store;
}

/** Who a character is to be. He also has what every newcomer has. */
export interface Seed extends Amounts {
  lv?: number;
  /** Counts by id. */
  items?: Record<string, number>;
}

/** `const hero = testRealm().play({ lv: 80, gold: 500 })`. What a feature throws fails the test. */
export const testRealm = (options: TestOptions = {}) => new TestRealm(options);

export class TestRealm {
  readonly game: GameServer;
  readonly tokens = new Tokens();
  private readonly _errors: unknown[] = [];

  constructor({ features = [], file, store = new Store(file, true), ...options }: TestOptions) {
    this.game = new GameServer([...allFeatures, ...features], store, this.tokens, {
      stoppedAt: NOON,
      report: (error) => this._errors.push(error),
      ...options,
    });
    // What fails once in a hundred runs would stop somebody who has changed nothing.
    seedDraws(this.game, 1);
    this.check();
  }

  /** A new character, standing in the world. He has heard nothing yet. */
  play({ lv = 1, items = {}, ...amounts }: Seed = {}): TestClient {
    const { characters } = this.game.store;
    const id = `test${characters.size}`;
    characters.set(id, newCharacter(id, { account: id, serverId: '1', name: id, vocation: 1, gender: 1 }));
    const client = this.playAs(id);
    setLevel(client.player, lv);
    setAmounts(client.player, amounts);
    const gifts = Object.entries(items).map(([item, count]) => ({ id: item, count }));
    if (!inventoryOf(client.player).give(...gifts))
      throw new Error(`Cannot give ${Object.keys(items).join()}`);
    client.forget();
    return client;
  }

  /** Logs in a character that exists. */
  playAs(id: string): TestClient {
    return new TestClient(this, this.game.character(id)!).logIn();
  }

  /** Moves the clock; timers and midnights on the way happen. */
  pass(ms: number) {
    this.game.clock.advance(ms);
    this.check();
  }

  /** Throws what a feature has thrown. */
  check() {
    if (this._errors.length) throw this._errors.splice(0)[0];
  }
}

/** Plays one character by real messages, and remembers the answers to the last request and what came since. */
export class TestClient {
  private _socket = new TestSocket(() => {});
  private _frames: { id: number; body: Uint8Array }[] = [];
  private readonly _redDots: Record<string, number> = {};

  constructor(
    readonly realm: TestRealm,
    readonly player: Player,
  ) {}

  get state() {
    return this.player.state;
  }

  /** The red dots as a client would show them a moment later. */
  get redDots(): Record<string, number> {
    this.player.game.turn.safely(() => settleRedDots(this.player));
    this.realm.check();
    return this._redDots;
  }

  /** Of an item in the bag, or of the money that it stands for. */
  count(id: string): number {
    return countOf(this.player, id);
  }

  /** Forgets what was heard, and sends a request: `hero.ask(CS326_…Schema, { id }).last(SC349_…Schema)`. */
  ask<T extends DescMessage>(schema: T, fields?: MessageInitShape<T>): this {
    this.forget();
    return this.send(schema, fields);
  }

  /** "@item I0100001 5" */
  command(text: string): this {
    if (!command(this.player, text)) throw new Error(`"${text}" was refused`);
    this.realm.check();
    return this;
  }

  /** All that was heard, as it came. */
  get frames(): readonly { id: number; body: Uint8Array }[] {
    return this._frames;
  }

  heard<T extends DescMessage>(schema: T, id = messageId(schema)): MessageShape<T>[] {
    this.realm.check();
    return this._frames.filter((frame) => frame.id === id).map(({ body }) => fromBinary(schema, body));
  }

  last<T extends DescMessage>(schema: T, id?: number): MessageShape<T> | undefined {
    return this.heard(schema, id).at(-1);
  }

  /** The numbers of the messages heard, in their order. */
  get order(): number[] {
    return this._frames.map(({ id }) => id);
  }

  get tips(): number[] {
    return this.heard(SC8_GameTipSchema).map(({ id }) => id);
  }

  forget() {
    this._frames = [];
  }

  /** As the client does it; all that it is told on the way has been heard. */
  logIn(): this {
    const { account, serverId, id } = this.player.character;
    this._socket = new TestSocket((frame) => this.hear(frame));
    this.realm.game.accept(this._socket);
    this.ask(CS1_LoginCheckSchema, { id, token: this.realm.tokens.give(account, serverId) });
    for (const schema of [
      CS2_PlayerLoginSchema,
      CS5_LoginSuccessSchema,
      CS19_NoticeOperateSchema,
      CS3_InitEyeShotSchema,
    ]) {
      this.send(schema);
    }
    return this;
  }

  logOut(): this {
    this._socket.close();
    this.realm.check();
    return this;
  }

  /** As `ask`, but forgets nothing. */
  send<T extends DescMessage>(schema: T, fields?: MessageInitShape<T>): this {
    this._socket.emit('message', clientFrame(schema, fields), true);
    this.realm.check();
    return this;
  }

  private hear(frame: Uint8Array) {
    const [id, body] = [Buffer.from(frame).readInt16BE(SERVER_HEAD - 2), frame.subarray(SERVER_HEAD)];
    this._frames.push({ id, body });
    if (id !== messageId(SC19_NoticeOperateSchema)) return;
    for (const { key, value } of fromBinary(SC19_NoticeOperateSchema, body).data) this._redDots[key] = value;
  }
}

class TestSocket extends EventEmitter implements Socket {
  readonly bufferedAmount = 0;

  constructor(readonly send: (frame: Uint8Array) => void) {
    super();
  }

  close() {
    this.emit('close');
  }

  terminate() {
    this.close();
  }
}

/** A request as the client frames it. */
export function clientFrame<T extends DescMessage>(schema: T, fields?: MessageInitShape<T>): Buffer {
  const body = toBinary(schema, create(schema, fields));
  const frame = Buffer.alloc(CLIENT_HEAD + body.length);
  frame.writeUInt16BE(frame.length);
  frame.writeUInt8(3, 2);
  frame.writeUInt16BE(messageId(schema), 3);
  frame.set(body, CLIENT_HEAD);
  return frame;
}
