import { monsterSkill } from './monsterSkills';

/** Those that attack from afar, by their models. */
const SPITTERS = ['bilinshe', 'jingbeizhu', 'guihuo'];
/** A boss has so many times the health and the attack of a monster. */
const BOSS = { hp: 12, atk: 1.3 };

/**
 * How a monster of a level fights. A player of that level, in the gear of that level, fells it with three or four
 * plain blows, and could stand a score of its own.
 */
export function strengthOf(level: number, model: string, isBoss: boolean) {
  const { bite, spit, sweep, quake } = monsterSkill;
  const plain = SPITTERS.includes(model) ? spit : bite;
  const def = Math.round(level * 0.7);
  return {
    hp: String(Math.round((20 + level * 14 + level ** 2 * 0.7) * (isBoss ? BOSS.hp : 1))),
    atk: Math.round((7 + level * 2.2 + level ** 2 * 0.04) * (isBoss ? BOSS.atk : 1)),
    def,
    magicdef: def,
    skills: (isBoss ? [plain, sweep, quake] : [plain]).join(';'),
  };
}
