import { MonsterTempVo } from '../../../src/world/scene/MonsterTempVo';
import { strengthOf } from '../../content/tables/skills/strength';
import { Monster } from '../combat/Monster';
import type { Player } from '../Player';
import { Volunteer } from './Volunteer';

/** So many of the realm's own people come, of about the boss's level. */
const VOLUNTEERS = 5;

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

/** `landed` hears of each of their blows. */
export function callVolunteers(
  boss: Monster,
  residents: readonly Player[],
  landed: (volunteer: Player, lost: number) => void,
) {
  const distance = ({ common }: Player) => Math.abs(common.lv - boss.template.lv);
  for (const one of residents.toSorted((a, b) => distance(a) - distance(b)).slice(0, VOLUNTEERS))
    boss.map.add(new Volunteer(one, boss, (lost) => landed(one, lost)));
}
