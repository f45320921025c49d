import type { DescMessage, MessageInitShape } from '@bufbuild/protobuf';
import {
  SC180_CopyInsideInfoSchema,
  SC181_UpdateCopyInsideInfoSchema,
  SC1067_GateInfoNoticeSchema,
} from '#proto/copymap';
import { midnightOf } from '../../../src/core/helpers/days';
import type { Fighter } from '../combat/Fighter';
import { Monster } from '../combat/Monster';
import { revive } from '../combat/revival';
import type { Player } from '../Player';
import type { Timer } from '../rules/Clock';
import { did } from '../rules/deeds';
import { settleGrowth } from '../rules/growth';
import type { Instance } from '../scene/Instance';
import { sceneOf } from '../scene/Scene';
import type { SceneMap } from '../scene/SceneMap';
import { type Wave, wavesOf } from './waves';

// Milliseconds.
const PAUSE = 1500;
const OVER_CD = 10_000;
/** A client shows the result a little late, and leaves by itself. */
const GRACE = 8000;

/** "left": the last player went before it was decided. */
export type Outcome = 'won' | 'lost' | 'left';

export interface CopyRules {
  /** Milliseconds from the first arrival until it is lost. */
  lasts: number;
  /** By default those of the map's rows. With none, only `finish` wins it. */
  waves?: readonly Wave[];
  /** Milliseconds between a wave's announcement and its monsters. */
  pause?: number | ((wave: number) => number);
  /** Milliseconds that its result shows; who stays much longer is put out. */
  overCd?: number;
  /** For message 180. After a change of `run.extraParam`, `run.inform()`. */
  extraParam?: string;
  /** All who enter the map under this key meet in one run, with the rules of the first. */
  key?: string;
  /** It is lost when all in it lie dead. */
  losesOnDeath?: boolean;
  /** To last until its time is up wins it. */
  winsOnTime?: boolean;
  /** The map that the deed `dungeon` names; by default its own. */
  countsAs?: string;

  /** A player has been sent message 180: the time for the kind's own progress. */
  arrived?(run: CopyRun, player: Player): void;
  /** `run.wave` has been announced by 1067; its monsters come at `run.nextWaveTime`. */
  announced?(run: CopyRun): void;
  /** They stand, and nobody has seen them yet: their health may be set. */
  spawned?(run: CopyRun, monsters: readonly Monster[]): void;
  killed?(run: CopyRun, monster: Monster): void;
  /**
   * Once: the time to reward and to send the result. After "left", `run.players` is empty. With false a victory is none, as he
   * can't pay for it any more, and nothing counts it.
   */
  ended(run: CopyRun, outcome: Outcome): void | false;
  /** A player has gone, before or after the end. */
  left?(run: CopyRun, player: Player): void;
}

const runs = new WeakMap<SceneMap, CopyRun>();

/** The run on a map, or the one that a player is in. */
export function runOf(where: Player | SceneMap): CopyRun | undefined {
  const map = 'facts' in where ? where : sceneOf(where).instanceOf(where);
  return map && runs.get(map);
}

/** Takes a player into a new instance of a map. Ask for its price first, and take that when he has won. */
export function startCopy(player: Player, mapId: string, rules: CopyRules): CopyRun {
  const scene = sceneOf(player);
  const map = scene.open(mapId, {
    key: rules.key,
    opened: (map) => runs.set(map, new CopyRun(map, rules)),
    arrived: (comer, map) => runs.get(map)!.welcome(comer),
    left: (goer, map) => runs.get(map)!.dismiss(goer),
  });
  scene.send(player, map);
  return runs.get(map)!;
}

/** One fight through the waves of a dungeon. It begins when the first client has built the map. */
export class CopyRun {
  readonly waves: readonly Wave[];
  readonly monsterCount: number;
  /** Those that live. */
  readonly monsters = new Set<Monster>();
  /** The last one announced, from 1. */
  wave = 0;
  nextWaveTime = 0;
  kills = 0;
  /** 0 until it has begun. */
  startTime = 0;
  endTime = 0;
  extraParam: string;
  outcome: Outcome | undefined;
  /** When it was asked for, before anybody's client had built the map. */
  readonly openTime: number;
  private _limit: Timer | undefined;
  private _next: Timer | undefined;
  /** Of its monsters, where the player stands wherever the last fight has ended: they come to him. */
  private _sight: number | undefined;

  constructor(
    readonly map: Instance,
    readonly rules: CopyRules,
  ) {
    this.waves = rules.waves ?? wavesOf(map.facts.id);
    this.monsterCount = this.waves.flat().reduce((sum, { count }) => sum + count, 0);
    this.extraParam = rules.extraParam ?? '';
    this.openTime = map.game.now();
    map.isDecided = false;
  }

  get players(): Player[] {
    return this.map.players;
  }

  /** Milliseconds since it began. */
  get elapsed(): number {
    return this.startTime && this.map.game.now() - this.startTime;
  }

  /** Over midnight it is still fought for the day before: what a day grants or counts is not taken from the new one. */
  get isOfToday(): boolean {
    return midnightOf(this.openTime) === midnightOf(this.map.game.now());
  }

  /** To all in it. */
  send<T extends DescMessage>(schema: T, fields: MessageInitShape<T>) {
    for (const player of this.players) player.send(schema, fields);
  }

  inform(to: readonly Player[] = this.players) {
    const { monsterCount, kills: killCount, endTime, extraParam } = this;
    const overCd = this.rules.overCd ?? OVER_CD;
    for (const player of to)
      player.send(SC180_CopyInsideInfoSchema, { monsterCount, killCount, endTime, overCd, extraParam });
  }

  /** Decides it, unless it is decided. A victory is the deed `dungeon` of all in it. */
  finish(outcome: Outcome) {
    if (this.outcome) return;
    this.outcome = outcome;
    this.stop();
    const { map, rules } = this;
    map.isDecided = true;
    this._limit = map.after((rules.overCd ?? OVER_CD) + GRACE, () => map.close());
    // A level that the last kill has brought is known before the result, which may offer what it opens.
    for (const player of this.players) settleGrowth(player);
    const isPaid = rules.ended(this, outcome) !== false;
    if (outcome !== 'won') return;
    if (!isPaid) this.outcome = 'lost';
    else
      for (const player of this.players)
        did(player, { kind: 'dungeon', mapId: rules.countsAs ?? map.facts.id });
  }

  /** Another run on the same map, at once and without loading it: the next floor of a tower. */
  goOn(rules: CopyRules): CopyRun {
    this.stop();
    const next = new CopyRun(this.map, rules);
    next._sight = Infinity;
    runs.set(this.map, next);
    for (const player of this.players) {
      // Whom poison or a late blow has felled after the victory.
      revive(player);
      next.welcome(player);
    }
    return next;
  }

  // ---------------------------------------------------------------- told by the scene and the fight

  welcome(player: Player) {
    const isFirst = !this.startTime && !this.outcome;
    if (isFirst) {
      const { lasts, winsOnTime } = this.rules;
      this.startTime = this.map.game.now();
      this.endTime = this.startTime + lasts;
      this._limit = this.map.after(lasts, () => this.finish(winsOnTime ? 'won' : 'lost'));
    }
    this.inform([player]);
    this.rules.arrived?.(this, player);
    if (isFirst && this.waves.length && !this.outcome) this.announce();
  }

  dismiss(player: Player) {
    if (!this.players.length) this.finish('left');
    this.rules.left?.(this, player);
  }

  /** Its times are put off with its timers. */
  standStill(ms: number) {
    if (!this.startTime) return;
    this.startTime += ms;
    this.endTime += ms;
    this.nextWaveTime += ms;
  }

  mourn(victim: Fighter) {
    if (this.outcome) return;
    if (!(victim instanceof Monster)) {
      if (this.rules.losesOnDeath && this.players.every(({ common }) => common.death)) this.finish('lost');
      return;
    }
    if (!this.monsters.delete(victim)) return;
    this.send(SC181_UpdateCopyInsideInfoSchema, { killCount: ++this.kills });
    this.rules.killed?.(this, victim);
    if (this.monsters.size || this.outcome) return;
    if (this.wave < this.waves.length) this.announce();
    else this.finish('won');
  }

  private announce() {
    const { pause = PAUSE } = this.rules;
    this.wave++;
    const wait = typeof pause === 'number' ? pause : pause(this.wave);
    this.nextWaveTime = this.map.game.now() + wait;
    this._next = this.map.after(wait, () => this.spawn());
    this.send(SC1067_GateInfoNoticeSchema, { wave: this.wave, endTime: this.endTime });
    this.rules.announced?.(this);
  }

  private spawn() {
    for (const { templateId, count, tile, radius } of this.waves[this.wave - 1])
      for (let i = 0; i < count; i++)
        this.monsters.add(this.map.spawn(templateId, tile, radius, { sight: this._sight }));
    this.rules.spawned?.(this, [...this.monsters]);
  }

  private stop() {
    this._limit?.cancel();
    this._next?.cancel();
    // Also those that came between the waves: nobody is bitten over his result.
    for (const sprite of this.map.sprites.values())
      if (sprite instanceof Monster && !sprite.isDead) this.map.remove(sprite);
    this.monsters.clear();
  }
}
