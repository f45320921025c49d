import { originalOf } from '../../models/catalogue';
import { monsterSkill } from './monsterSkills';

/** Those that attack from afar, by their models. */
const SPITTERS = ['bilinshe', 'jingbeizhu', 'guihuo'];
/** A boss has so many times the health and the attack of a monster. */
const BOSS = { hp: 11, atk: 1.25 };

/**
 * How a monster of a level fights. A player with the gear of his tasks fells it in some three seconds, and loses a
 * hundredth of his life with each of its blows, whatever his level. A boss lasts half a minute or more, and is won by
 * running out of the circles that it marks. `npm run bench -- balance` plays the main line and prints all that.
 */
export function strengthOf(level: number, model: string, isBoss: boolean) {
  const { bite, spit, sweep, quake } = monsterSkill;
  const plain = SPITTERS.includes(originalOf(model)) ? spit : bite;
  const def = Math.round(level * 0.7);
  return {
    hp: String(Math.round((10 + level * 38 + level ** 2 * 0.45) * (isBoss ? BOSS.hp : 1))),
    atk: Math.round((10 + level * 7) * (isBoss ? BOSS.atk : 1)),
    def,
    magicdef: def,
    skills: (isBoss ? [plain, sweep, quake] : [plain]).join(';'),
  };
}
