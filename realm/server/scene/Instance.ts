import { MINUTE } from '../../../src/core/timeUnits';
import type { MapFacts } from '../../content/maps';
import { dropsOn, mayTake } from '../drops/Drops';
import type { GameServer } from '../GameServer';
import type { Player } from '../Player';
import type { Timer } from '../rules/Clock';
import { SceneMap, STAY } from './SceneMap';
import type { Traveller } from './Traveller';

declare module '../feature' {
  interface Feature {
    /** A fight has not moved on for so many milliseconds: whatever in it waits for a moment has to wait longer. */
    stoodStill?(map: Instance, ms: number): void;
  }
}

export interface InstanceRules {
  /** All who open the map under this key meet in one instance, with the rules of the first. Without, it is private. */
  key?: string;
  /** Milliseconds until its time is up; it has no limit without. */
  lasts?: number;
  /** It is new, and nobody is in it yet. */
  opened?(instance: Instance): void;
  /** A player's client has built the map, also after a leap inside it. */
  arrived?(player: Player, instance: Instance): void;
  /** A player has gone back, gone elsewhere or logged out. */
  left?(player: Player, instance: Instance): void;
  /** Takes the place of closing: to show a result first, and close later. */
  timeUp?(instance: Instance): void;
  closed?(instance: Instance): void;
}

/** What an instance needs of the scene. */
interface Host {
  game: GameServer;
  sendBack(player: Player): void;
  forget(): void;
}

/** A copy of a map, for as long as somebody is in it. */
export class Instance extends SceneMap {
  private readonly _timers = new Set<Timer>();
  private _limit: Timer | undefined;

  constructor(
    facts: MapFacts,
    readonly rules: InstanceRules,
    private readonly _host: Host,
  ) {
    super(facts, _host.game);
    const { lasts, timeUp = () => this.close() } = rules;
    if (lasts !== undefined) this._limit = this.after(lasts, () => timeUp(this));
  }

  /** Nobody else can come: his fight stands still until his client is there again. */
  private get isPrivate(): boolean {
    return this.rules.key === undefined;
  }

  override stayOf({ player }: Traveller): number {
    const hasLoot = () => dropsOn(this).all.some((drop) => mayTake(player, drop));
    if (!this.isOpen || (this.isDecided && !hasLoot())) return 0;
    return this.isPrivate ? MINUTE : STAY;
  }

  override advance(ms: number) {
    if (!this.isPrivate || [...this.travellers].some(({ isLost }) => !isLost)) return super.advance(ms);
    for (const timer of this._timers) timer.postpone(ms);
    this.game.callHooks('stoodStill', (stoodStill) => stoodStill(this, ms));
  }

  /** A timer that ends with the instance. */
  after(ms: number, work: () => void): Timer {
    const timer = this.game.clock.after(ms, () => {
      this._timers.delete(timer);
      work();
    });
    if (this.isOpen) this._timers.add(timer);
    else timer.cancel();
    return timer;
  }

  /** It is decided: the time limit counts no more, and who stays longer than this is put out. */
  closeAfter(ms: number) {
    this.isDecided = true;
    this._limit?.cancel();
    this._limit = this.after(ms, () => this.close());
  }

  /** Sends everybody back. */
  close() {
    if (!this.isOpen) return;
    this.isOpen = false;
    this._host.forget();
    for (const timer of this._timers) timer.cancel();
    for (const player of this.players) this._host.sendBack(player);
    this.sprites.clear();
    this.rules.closed?.(this);
  }

  override dismiss(traveller: Traveller) {
    super.dismiss(traveller);
    this.rules.left?.(traveller.player, this);
    if (!this.travellers.size) this.close();
  }
}
