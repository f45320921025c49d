import { MINUTE } from '../../../src/core/timeUnits';
import { huntingGround } from '../../content/tables/tasks/branch';
import { story } from '../../content/tables/tasks/story';
import type { Fighter } from '../combat/Fighter';
import type { Hit } from '../combat/hooks';
import type { Player } from '../Player';
import { LevelledFoe } from './LevelledFoe';

/**
 * With so much power a lord of the level of the first evening's last falls after a defeat or two, also to who runs out of no
 * circle. Each level is so much of it: who has done nothing but the story has less, and meets a milder one.
 */
const POWER = 13_000;
const PER_LEVEL = 440;
/** Milliseconds for which a lord stays away from whoever doesn't need him: his end is part of the story. */
const GONE = 20 * MINUTE;

/** By template, the levels of the lords whom he has met and not felled since: who loses, grows and comes back finds it easier. */
export const lordsMet = (player: Player) => player.keep('lordsMet', (): Record<string, number> => ({}));

/** The most power that he has had: who undresses for the first blow makes none of them weaker. */
export const prime = (player: Player) => player.keep('prime', () => ({ power: 0 }));

/**
 * A chapter opens to everybody: whom a task sends to it, it meets at a level that fits his power, if that is below its own. It
 * stays what it is to him until their fight is over, whatever becomes of that task meanwhile.
 * Who comes every evening and plays on behind each chapter meets it as it is: `npm run bench -- week` tells.
 */
export class StoryFoe extends LevelledFoe {
  /** By player, until it is home again. */
  private _met: Record<string, number> = {};

  protected override levelFor({ player }: Pick<Fighter, 'player'>): number {
    if (!player) return this.template.lv;
    const [met, key] = this.memoryOf(player);
    if (!met[key] && !this.isHuntedBy(player)) return this.template.lv;
    // What fits may have become milder since they met.
    return Math.min(met[key] ?? Infinity, this.levelFitting(player));
  }

  private levelFitting(player: Player): number {
    const beyond = (Math.max(player.state.power, prime(player).power) - POWER) / PER_LEVEL;
    return Math.min(this.template.lv, lastLord() + Math.round(beyond));
  }

  private memoryOf(player: Player): [met: Record<string, number>, key: string] {
    return this.isBoss ? [lordsMet(player), this.template.id] : [this._met, player.id];
  }

  private remember({ player }: Fighter) {
    if (!player) return;
    const [met, key] = this.memoryOf(player);
    if (!met[key] && this.isHuntedBy(player)) met[key] = this.levelFitting(player);
  }

  override meet(foe: Fighter) {
    super.meet(foe);
    this.remember(foe);
  }

  override measure(hit: Hit): number {
    this.remember(hit.caster);
    return super.measure(hit);
  }

  override forget() {
    super.forget();
    this._met = {};
  }

  override mayReturn(sinceDeath: number): boolean {
    return !this.isBoss || sinceDeath >= GONE || this.map.players.some((player) => this.isHuntedBy(player));
  }

  private isHuntedBy(player: Player): boolean {
    return this.map.game.hooks('hunts').some((hunts) => hunts(player, this.template.id));
  }
}

let known = 0;
const lastLord = () =>
  (known ||= huntingGround(story.findLast(({ kill }) => kill?.[1] === 1)!.kill![0]).level);
