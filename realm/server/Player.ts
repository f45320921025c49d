import { type DescMessage, fromJson, type MessageInitShape, toJson } from '@bufbuild/protobuf';
import { type SC2_PlayerLogin, SC2_PlayerLoginSchema } from '#proto/login';
import type { Connection } from './Connection';
import { writeFrame } from './frames';
import type { GameServer } from './GameServer';
import { keepFor, momentFor, type Remake } from './rules/calendar';
import type { Timer } from './rules/Clock';
import { relationsOf } from './rules/friends';
import type { Character } from './Store';

/** Milliseconds for which messages may be under way, there and back. */
const UNDER_WAY = 500;

/** His client pings every two seconds. After so many milliseconds without a word its line is as good as dead. */
const SILENCE = 6000;

/** A character, in the game or away. It is the same object for as long as the realm runs. */
export class Player {
  /** The client has asked for something since it logged in. Before that it could make nothing of a message. */
  isListening = false;
  /** The second socket of a cross-server event. While it is there, he hears everything on it. */
  cross: Connection | undefined;
  /** By this his client takes his visit up again after an outage. */
  visitName = '';
  private readonly _state: SC2_PlayerLogin;
  private _connection: Connection | undefined;
  private _ofVisit: Record<string, unknown> = {};
  private readonly _alarms = new Map<string, Timer>();
  private _heardAt = 0;
  private _unconfirmed: { since: number; missed: () => void }[] = [];

  constructor(
    readonly game: GameServer,
    readonly character: Character,
  ) {
    this._state = fromJson(SC2_PlayerLoginSchema, character.state, { ignoreUnknownFields: true });
  }

  get id(): string {
    return this.character.id;
  }

  /** Everything the client learns at login. Features read and change it; it is kept when the player leaves. */
  get state(): SC2_PlayerLogin {
    this.touch();
    return this._state;
  }

  /** The part of the state that other players see. */
  get data() {
    return this.state.playerData!;
  }

  /** Name, level and place. */
  get common() {
    return this.data.commonData!;
  }

  get connection() {
    return this._connection;
  }

  /** Whether he can be reached. Without a connection he may still be in the world for a while. */
  get isOnline(): boolean {
    return !!this._connection;
  }

  /** Whether somebody is there: a line may be dead for half a minute before it ends. */
  get isHeard(): boolean {
    return this.isOnline && this.game.now() - this._heardAt < SILENCE;
  }

  /** A visit begins, or ends. */
  connect(connection: Connection | undefined) {
    this.disconnect();
    this._connection = connection;
    if (connection) this._heardAt = this.game.now();
    this._ofVisit = {};
    for (const name of this._alarms.keys()) this.cancelAlarm(name);
  }

  /** He hears nothing any more. His visit may go on: see the hook `stays`. */
  disconnect() {
    this.noteSeen();
    this.isListening = false;
    this.cross?.close();
    this.cross = undefined;
    this._connection = undefined;
  }

  /** Until now he was there. It is noted all the time, as a realm that is killed takes leave of nobody. */
  noteSeen() {
    if (this._connection) relationsOf(this).leftAt = this.game.now();
  }

  /**
   * For what he must not miss. A dead line is noticed late: `missed` runs if his was so when he was told of it, and at
   * once if he hears nothing anyway.
   */
  ifMissed(missed: () => void) {
    this.game.turn.later(() => {
      const since = this.game.now();
      if (!this.isListening) missed();
      else if (since - this._heardAt >= UNDER_WAY) this._unconfirmed.push({ since, missed });
    });
  }

  /** His last connection is gone, and nobody knows since when it was dead. */
  tellMissed() {
    for (const { missed } of this._unconfirmed.splice(0)) this.game.turn.safely(missed);
  }

  /** His client has sent something, so its line was not dead. */
  confirm() {
    this._heardAt = this.game.now();
    if (!this._unconfirmed.length) return;
    this._unconfirmed = this._unconfirmed.filter(({ since }) => this._heardAt - since < UNDER_WAY);
  }

  /** Who is away hears nothing. */
  send<T extends DescMessage>(schema: T, fields?: MessageInitShape<T>, id?: number) {
    if (this._connection && this.isListening)
      this.game.turn.send(this.cross ?? this._connection, writeFrame(schema, fields, id));
  }

  /** What a feature remembers of the player between visits: plain data, made on first use. */
  keep<T>(name: string, make: () => T): T {
    this.touch();
    this.game.turn.guard(this.character.kept);
    return (this.character.kept[name] ??= make()) as T;
  }

  /** As `keep`, but made anew each day, also for who was away at midnight. */
  daily<T>(name: string, make: Remake<T>): T {
    return keepFor('day', this, momentFor(this), name, make);
  }

  /** As `keep`, but made anew each Monday. */
  weekly<T>(name: string, make: Remake<T>): T {
    return keepFor('week', this, momentFor(this), name, make);
  }

  /** What lasts until the player leaves. It may be anything, and no failed transaction takes it back. */
  visit<T>(name: string, make: () => T): T {
    return (this._ofVisit[name] ??= make()) as T;
  }

  /**
   * A timer that ends with his visit, and takes the place of the last of its name. Who is away gets none. Once it has
   * rung, his attributes and red dots are looked at again: often that is all it is for.
   */
  setAlarm(name: string, time: number, work?: () => void) {
    this.cancelAlarm(name);
    if (!this.isOnline || time === Infinity) return;
    const ring = () => {
      this.changed();
      work?.();
    };
    this._alarms.set(name, this.game.clock.at(time, ring));
  }

  cancelAlarm(name: string) {
    this._alarms.get(name)?.cancel();
    this._alarms.delete(name);
  }

  /** Has attributes and red dots looked at again. His own requests and alarms, transactions and deeds do that by themselves. */
  changed() {
    this.game.turn.changed(this);
  }

  /** Brings his record up to date, for the next writing. */
  save() {
    this.character.state = toJson(SC2_PlayerLoginSchema, this._state);
  }

  private touch() {
    this.game.store.characters.touch(this.id);
  }
}
