import { MonsterTempVo } from '../../../src/world/scene/MonsterTempVo';
import { strengthOf } from '../../content/tables/skills/strength';
import { Monster } from '../combat/Monster';
import type { Player } from '../Player';
import { Volunteer } from './Volunteer';

/** Milliseconds between two blows of each who comes: the first does about as much as a player with all his skills. */
const PACES = [850, 1000, 1200, 1450, 1800];

/** In place of one that the map has: as strong as a boss of that level, with `health` times its life, for all together. */
export function callBoss(usual: Monster, level: number, health: number): Monster {
  const { map } = usual;
  const { hp, atk, def, magicdef } = strengthOf(level, usual.template.res, true);
  const template = Object.assign(new MonsterTempVo(), usual.template, {
    lv: level,
    hp: String(Number(hp) * health),
    atk,
    def,
    magicdef,
  });
  map.remove(usual);
  return map.add(new Monster(usual.id, template, map, usual.home, usual.options));
}

/** The realm's own people of about the boss's level, as rivals of the player who has come. `landed` hears of each of their blows. */
export function callVolunteers(
  boss: Monster,
  rival: Player,
  residents: readonly Player[],
  landed: (volunteer: Player, lost: number) => void,
) {
  const distance = ({ common }: Player) => Math.abs(common.lv - boss.template.lv);
  const nearest = residents.toSorted((a, b) => distance(a) - distance(b));
  for (const [i, one] of nearest.slice(0, PACES.length).entries())
    boss.map.add(new Volunteer(one, boss, rival, PACES[i], (lost) => landed(one, lost)));
}
