import { randomUUID } from 'node:crypto';
import { type DescMessage, fromBinary, type MessageInitShape } from '@bufbuild/protobuf';
import { ResultTypeEnum } from '#proto/base';
import { CS202_ChatSchema } from '#proto/chat';
import { CS6_PingSchema, SC6_PingSchema } from '#proto/common';
import { CS452_InterServiceLoginSchema } from '#proto/interservice';
import { CS1_LoginCheckSchema, SC14_DoubleLoginTipsSchema, SC1_LoginCheckSchema } from '#proto/login';
import { warnMissing } from '../../src/kit/host/warnMissing';
import { messageId } from '../../src/net/messageId';
import { resultOf } from './amounts';
import { Connection, type Frame, type Socket } from './Connection';
import { beginCrossing, loseCrossing, redeemTicket } from './crossing';
import type { Feature, MessageHandler } from './feature';
import { writeFrame } from './frames';
import { Player } from './Player';
import { keepFor, type Remake, stampDates, startCalendar, wake } from './rules/calendar';
import { Clock } from './rules/Clock';
import { command, isCommand } from './rules/commands';
import { did } from './rules/deeds';
import { relationsOf } from './rules/friends';
import { settleGrowth } from './rules/growth';
import { noteStandings } from './rules/rankings';
import { noteRedDots } from './rules/redDots';
import { admitResidents } from './rules/settleResidents';
import { Turn } from './rules/Turn';
import type { Store } from './Store';
import { tablesVersion } from './tables';
import type { Tokens } from './web/Tokens';

/** Milliseconds between two savings of those who play. */
const SAVE_PERIOD = 5000;

/** Milliseconds without a connection that are no news for others. */
const OUTAGE = 5000;

export interface GameOptions {
  /** Whether every player may give commands in the chat. */
  development?: boolean;
  /** For tests: the clock stands at this moment until it is moved. */
  stoppedAt?: number;
  /** What the running clock of a new realm shows at first; the machine's time without it. */
  startsAt?: number;
  /** Hears of what a feature threw; the realm goes on. */
  report?(error: unknown): void;
}

type Hook<K extends keyof Feature> = NonNullable<Feature[K]>;

/** Lets players in, and hands their messages to the features. */
export class GameServer {
  /** Who plays now, by character. */
  readonly players = new Map<string, Player>();
  readonly turn: Turn;
  readonly clock: Clock;

  private readonly handlers = new Map<number, MessageHandler>();
  private readonly hooksByName = new Map<keyof Feature, unknown[]>();
  /** Everybody who has played or was asked for since the start. A character never has two `Player`s. */
  private readonly loaded = new Map<string, Player>();
  private readonly saving: ReturnType<typeof setInterval> | undefined;

  constructor(
    private readonly features: Feature[],
    readonly store: Store,
    private readonly tokens: Tokens,
    readonly options: GameOptions = {},
  ) {
    for (const handler of this.hooks('messages').flat()) {
      const id = messageId(handler.schema);
      if (this.handlers.has(id)) throw new Error(`Two features answer ${handler.schema.name}`);
      this.handlers.set(id, handler);
    }
    this.turn = new Turn({
      settle(player) {
        settleGrowth(player);
        noteStandings(player);
        noteRedDots(player);
      },
      save: () => this.save(),
      report: options.report ?? console.error,
    });
    this.clock = new Clock(
      () =>
        this.keep('clock', () => ({
          ahead: options.startsAt === undefined ? 0 : options.startsAt - Date.now(),
        })),
      (work) => this.turn.safely(work),
      options.stoppedAt,
    );
    this.turn.run(() => admitResidents(this));
    this.turn.run(() => startCalendar(this));
    if (options.stoppedAt === undefined) this.saving = setInterval(() => this.saveWhilePlayed(), SAVE_PERIOD);
  }

  /** The realm's time, in ms since 1970. Features never ask `Date.now()`: this one can be moved forward. */
  now(): number {
    return this.clock.now();
  }

  /** What a feature remembers of the whole realm: plain data, made on first use. */
  keep<T>(name: string, make: () => T): T {
    const { kept } = this.store;
    if (!kept.has(name)) kept.set(name, make());
    const value = kept.get(name) as T;
    this.turn.guard(value);
    return value;
  }

  /** As `keep`, but made anew each day. */
  daily<T>(name: string, make: Remake<T>): T {
    return keepFor('day', this, this.now(), name, make);
  }

  /** Any character, also one who is away: he can be read and changed like a player, and hears nothing. */
  character(id: string): Player | undefined {
    const player = this.loaded.get(id);
    // The realm's dates are stamped anew at each start: they alone are no reason to write him.
    return player ?? this.look(() => this.load(id));
  }

  /** Asks without changing anybody or anything: who is only looked at need not be written. */
  look<T>(ask: () => T): T {
    return this.store.look(ask);
  }

  /** Those of the ids who exist. */
  findCharacters(ids: readonly string[]): Player[] {
    return ids.flatMap((id) => this.character(id) ?? []);
  }

  /** Everybody, the realm's own people too. */
  get characters(): Player[] {
    return [...this.store.characters.keys()].map((id) => this.character(id)!);
  }

  /** What the features export under a name, in the order of their files. */
  hooks<K extends keyof Feature>(name: K): readonly Hook<K>[] {
    let hooks = this.hooksByName.get(name);
    if (!hooks) {
      hooks = this.features.map((feature) => feature[name]).filter((hook) => hook !== undefined);
      this.hooksByName.set(name, hooks);
    }
    return hooks as Hook<K>[];
  }

  /** Calls all that the features export under a name. One that throws is reported, and stops none of the others. */
  callHooks<K extends keyof Feature>(name: K, call: (hook: Hook<K>) => unknown) {
    for (const hook of this.hooks(name)) this.turn.safely(() => call(hook));
  }

  /** What the first feature says that does not leave the answer to others. */
  firstAnswer<K extends keyof Feature, T>(name: K, ask: (hook: Hook<K>) => T | undefined): T | undefined {
    for (const hook of this.hooks(name)) {
      const answer = ask(hook);
      if (answer !== undefined) return answer;
    }
    return undefined;
  }

  /** Of the tables that features export under a name, the entry with a key: `game.named('commands', 'level')`. */
  named<K extends keyof Feature>(name: K, key: string): Hook<K>[keyof Hook<K>] | undefined {
    return this.hooks(name).find((entries) => Object.hasOwn(entries, key))?.[key as keyof Hook<K>];
  }

  /** Sends a message to all who play. */
  broadcast<T extends DescMessage>(schema: T, fields?: MessageInitShape<T>) {
    for (const player of this.players.values()) player.send(schema, fields);
  }

  accept(socket: Socket, host?: string) {
    let player: Player | undefined;
    /** The connection of the visit that this one serves: itself, or the one that it has joined as a second. */
    let home: Connection | undefined;
    const answer = (frame: Uint8Array) => this.turn.send(connection, frame);

    const handle = ([id, body]: Frame) => {
      if (id === messageId(CS6_PingSchema)) {
        answer(writeFrame(SC6_PingSchema, { result: ResultTypeEnum.SUCCESS, serverCurTime: this.now() }));
      } else if (id === messageId(CS1_LoginCheckSchema)) {
        if (player) return;
        const { id: characterId, token, visit } = fromBinary(CS1_LoginCheckSchema, body);
        const admitted = this.admit(characterId, token);
        // A phone that wakes must not throw out who has gone on at his computer.
        if (visit && admitted?.isHeard && admitted.visitName !== visit) return sendAway(connection);
        player = admitted;
        home = connection;
        if (player) {
          player.visitName = visit || randomUUID();
          this.enter(player, connection);
        }
        answer(
          writeFrame(SC1_LoginCheckSchema, {
            result: resultOf(!!player),
            visit: player?.visitName,
            tables: tablesVersion(),
          }),
        );
      } else if (id === messageId(CS452_InterServiceLoginSchema)) {
        if (player) return;
        player = redeemTicket(this, fromBinary(CS452_InterServiceLoginSchema, body));
        home = player?.connection;
        if (player) beginCrossing(player, connection);
        // His client would send all that he asks to where nobody hears it.
        else connection.close();
      } else if (player && player.connection === home) {
        this.request(player, id, body);
      }
    };

    const connection: Connection = new Connection(
      socket,
      {
        received: (frames) => {
          player?.confirm();
          // One turn, so that the realm is written once for all that a message asks.
          this.turn.run(() => frames.forEach((frame) => this.turn.step(() => handle(frame))));
        },
        closed: () => {
          if (player?.connection === connection) this.lose(player);
          else if (player?.cross === connection) loseCrossing(player);
        },
      },
      host,
    );
  }

  /** Writes what has changed; done when it is on the disk. */
  save(): Promise<void> | undefined {
    for (const id of this.store.characters.touched) this.loaded.get(id)?.save();
    return this.store.save();
  }

  stop() {
    clearInterval(this.saving);
    this.touchAll();
    for (const player of this.players.values()) this.leave(player);
    this.clock.stop();
    this.save()?.catch(this.options.report ?? console.error);
  }

  private load(id: string): Player | undefined {
    const character = this.store.characters.get(id);
    if (!character) return undefined;
    const player = new Player(this, character);
    stampDates(player);
    this.loaded.set(id, player);
    return player;
  }

  private request(player: Player, id: number, body: Uint8Array) {
    player.isListening = true;
    if (id === messageId(CS202_ChatSchema)) {
      const { content } = fromBinary(CS202_ChatSchema, body);
      if (isCommand(this, content)) {
        if (this.options.development) command(player, content);
        return;
      }
    }
    const handler = this.handlers.get(id);
    if (!handler) return warnMissing('answer', id);
    const message = fromBinary(handler.schema, body) as never;
    if (handler.isFleeting) return this.turn.fleeting(() => handler.handle(player, message));
    if (!handler.isQuestion) player.changed();
    handler.handle(player, message);
  }

  private saveWhilePlayed() {
    if (!this.players.size) return;
    for (const player of this.players.values()) player.noteSeen();
    this.touchAll();
    this.turn.safely(() => this.turn.mustSave());
  }

  /** Also what a timer has held from an earlier turn and changed without asking for it. */
  private touchAll() {
    const { characters, kept } = this.store;
    for (const id of this.players.keys()) characters.touch(id);
    for (const name of kept.keys()) kept.touch(name);
  }

  private admit(characterId: string, token: string): Player | undefined {
    const admission = this.tokens.take(token);
    const character = this.store.characters.get(characterId);
    const isOwn = character?.account === admission?.account && character?.serverId === admission?.serverId;
    return admission && isOwn ? this.character(characterId) : undefined;
  }

  private enter(player: Player, connection: Connection) {
    const earlier = player.connection;
    const wasAway = this.isAway(player);
    if (this.players.has(player.id)) this.leave(player, this.stayOf(player) > 0);
    if (earlier) sendAway(earlier);
    player.connect(connection);
    player.tellMissed();
    this.players.set(player.id, player);
    wake(player);
    this.callHooks('enter', (enter) => enter(player));
    if (wasAway) this.callHooks('appeared', (appeared) => appeared(player));
    did(player, { kind: 'login' });
  }

  private isAway(player: Player): boolean {
    return !player.isOnline && this.now() - relationsOf(player).leftAt >= OUTAGE;
  }

  private stayOf(player: Player): number {
    return this.firstAnswer('stays', (stays) => stays(player)) ?? 0;
  }

  /** His connection is gone. Where he could be missed or hurt, his character does not go with it. */
  private lose(player: Player) {
    const stay = this.stayOf(player);
    this.clock.after(OUTAGE, () => {
      if (this.isAway(player)) this.callHooks('away', (away) => away(player));
    });
    if (stay) {
      player.setAlarm('leave', this.now() + stay, () => this.leave(player));
      player.disconnect();
    } else this.leave(player);
    player.tellMissed();
  }

  /** `isBack`: he is about to take up his character again. */
  private leave(player: Player, isBack = false) {
    this.turn.run(() => {
      this.players.delete(player.id);
      player.isListening = false;
      this.callHooks('leave', (leave) => leave(player));
      if (!isBack) this.callHooks('gone', (gone) => gone(player));
      player.connect(undefined);
      this.turn.mustSave();
    });
  }
}

/** His character is played elsewhere. */
function sendAway(connection: Connection) {
  connection.write(writeFrame(SC14_DoubleLoginTipsSchema));
  connection.close();
}
