import { MonsterTempVo } from '../../../src/world/scene/MonsterTempVo';
import { strengthOf } from '../../content/tables/skills/strength';
import type { Fighter } from '../combat/Fighter';
import type { Hit } from '../combat/hooks';
import { Monster } from '../combat/Monster';
import type { Player } from '../Player';
import { LAST_BREATH, Volunteer } from './Volunteer';

/** Milliseconds between two blows of each who comes: the first does about as much as a player with all his skills. */
const PACES = [850, 1000, 1200, 1450, 1800];

/**
 * A boss for many, whatever their levels: each fights one of his own. Its health is that of one level for all to see, and a
 * blow takes the share of it that it would take from the striker's own.
 */
class SharedBoss extends Monster {
  private readonly _byLevel = new Map<number, MonsterTempVo>();

  constructor(
    { id, template, map, home, options }: Monster,
    level: number,
    private readonly _health: number,
  ) {
    super(id, ofLevel(template, level, _health), map, home, options);
  }

  override metBy(foe: Pick<Fighter, 'player'>): MonsterTempVo {
    const player = foe instanceof Volunteer ? foe.rival : foe.player;
    const level = player?.common.lv ?? this.template.lv;
    let template = this._byLevel.get(level);
    if (!template) this._byLevel.set(level, (template = ofLevel(this.template, level, this._health)));
    return template;
  }

  override measure({ caster, amount }: Hit): number {
    const lost = Math.max(1, (amount * Number(this.template.hp)) / Number(this.metBy(caster).hp));
    return caster instanceof Volunteer ? Math.min(lost, this.hp - LAST_BREATH) : lost;
  }
}

function ofLevel(usual: MonsterTempVo, level: number, health: number): MonsterTempVo {
  const { hp, atk, def, magicdef } = strengthOf(level, usual.res, true);
  return Object.assign(new MonsterTempVo(), usual, {
    lv: level,
    hp: String(Number(hp) * health),
    atk,
    def,
    magicdef,
  });
}

/**
 * In place of one that the map has: as strong as a boss of each one's level, with `health` times its life, for all together.
 * That is counted as one of `level` has it.
 */
export function callBoss(usual: Monster, level: number, health: number): Monster {
  usual.map.remove(usual);
  return usual.map.add(new SharedBoss(usual, level, health));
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
