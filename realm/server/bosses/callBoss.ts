import { MonsterTempVo } from '../../../src/world/scene/MonsterTempVo';
import type { Fighter } from '../combat/Fighter';
import type { Hit } from '../combat/hooks';
import type { Monster } from '../combat/Monster';
import type { Player } from '../Player';
import { atLevel, LevelledFoe } from './LevelledFoe';
import { MOST, Volunteer } from './Volunteer';

/** Milliseconds between two blows of each who comes: the first does about as much as a player with all his skills. */
const PACES = [850, 1000, 1200, 1450, 1800];

/** A boss for many, whatever their levels: each fights one of his own. */
class SharedBoss extends LevelledFoe {
  protected override levelFor(foe: Pick<Fighter, 'player'>): number {
    const player = foe instanceof Volunteer ? foe.rival : foe.player;
    return player?.common.lv ?? this.template.lv;
  }

  override measure(hit: Hit): number {
    const lost = super.measure(hit);
    return hit.caster instanceof Volunteer ? Math.min(lost, this.hp * MOST) : lost;
  }
}

/**
 * In place of one that the map has: as strong as a boss of each one's level, with `health` times its life, for all together.
 * That is counted as one of `level` has it.
 */
export function callBoss(usual: Monster, level: number, health: number): Monster {
  const { id, template, map, home, options } = usual;
  const { hp } = template;
  const strong = Object.assign(new MonsterTempVo(), template, { hp: String(Number(hp) * health) });
  map.remove(usual);
  return map.add(new SharedBoss(id, atLevel(strong, level, true), map, home, options));
}

/** The realm's own people of about his level, as rivals of the player who has come. `landed` hears of each of their blows. */
export function callVolunteers(
  boss: Monster,
  rival: Player,
  residents: readonly Player[],
  landed: (volunteer: Player, lost: number) => void,
) {
  const distance = ({ common }: Player) => Math.abs(common.lv - rival.common.lv);
  const nearest = residents.toSorted((a, b) => distance(a) - distance(b));
  for (const [i, one] of nearest.slice(0, PACES.length).entries())
    boss.map.add(new Volunteer(one, boss, rival, PACES[i], (lost) => landed(one, lost)));
}
