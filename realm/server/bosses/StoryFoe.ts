import { MINUTE } from '../../../src/core/timeUnits';
import { huntingGround } from '../../content/tables/tasks/branch';
import { story } from '../../content/tables/tasks/story';
import type { Fighter } from '../combat/Fighter';
import type { Player } from '../Player';
import { LevelledFoe } from './LevelledFoe';

/** At the end of the first evening's story he is a match for its last lord. Each level above that takes so much more power. */
const POWER = 7500;
const PER_LEVEL = 410;
/** Milliseconds for which a lord stays away from whoever doesn't need him: his end is part of the story. */
const GONE = 20 * MINUTE;

/**
 * A chapter opens to everybody: whom his task sends to it, it meets at a level that fits his power, if that is below its own.
 * Who comes every evening and plays on behind each chapter meets it as it is: `npm run bench -- week` tells.
 */
export class StoryFoe extends LevelledFoe {
  protected override levelFor({ player }: Pick<Fighter, 'player'>): number {
    const { lv } = this.template;
    if (!player || !this.isHuntedBy(player)) return lv;
    const beyond = Math.max(this.powerAtFirst(player) - POWER, 0) / PER_LEVEL;
    return Math.min(lv, lastLord() + Math.round(beyond));
  }

  /** Whoever loses to it, grows, and comes back shall find it easier. */
  private powerAtFirst(player: Player): number {
    const met = player.visit('storyFoes', (): Record<string, number> => ({}));
    return (met[this.template.id] ??= player.state.power);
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
