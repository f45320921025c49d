import { theSeven } from '../../content/tables/tasks/theSeven';
import type { Fighter } from '../combat/Fighter';
import { LevelledFoe } from './LevelledFoe';

/** Whoever comes only for the story has the strength with which its later chapters begin. */
const [{ level: LEAST }] = theSeven;
/** Levels by which it stays behind him: at his level others have raised more than he has. */
const BEHIND = 5;

/** A chapter opens whatever his level: whom his task sends to it, it meets at one that fits him, if that is below its own. */
export class StoryFoe extends LevelledFoe {
  protected override levelFor({ player }: Pick<Fighter, 'player'>): number {
    const { id, lv } = this.template;
    const isSent = !!player && this.map.game.hooks('hunts').some((hunts) => hunts(player, id));
    return isSent ? Math.min(lv, Math.max(LEAST, player.common.lv - BEHIND)) : lv;
  }
}
