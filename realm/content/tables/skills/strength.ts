import { BuffType } from '../../../../src/core/BuffType';
import { originalOf } from '../../models/catalogue';
import { mannerOf } from './manners';
import { monsterSkill } from './monsterSkills';

/** Those that attack from afar, by their models. */
const SPITTERS = ['bilinshe', 'jingbeizhu', 'guihuo'];
/** A boss has so many times the health and the attack of a monster. */
const BOSS = { hp: 11, atk: 1.25 };

/**
 * Above this level the lords of the story have the less life the higher they are: a fight of a minute is long enough for who has
 * to leave each circle himself.
 */
const LONG = 36;

/** Up to this level a player has the gear of his tasks, and little more. */
const STORY = 86;
/** Of those above it: up to here each level counts fully, and then a good deal less. */
const STEEP = 110;

/**
 * How much stronger than its level alone a boss is beyond the story: whoever comes there has raised all his systems. He
 * wins a hall's first boss by leaving its circles, or by better gear, but never by standing there.
 */
function beyondTheStory(level: number) {
  const steep = Math.max(Math.min(level, STEEP) - STORY, 0);
  const flat = Math.max(level - STEEP, 0);
  return { hp: 1 + (steep + flat / 2) / 50, atk: 1 + steep / 6 + flat / 30 };
}

/**
 * How a monster of a level fights. A player with the gear of his tasks fells it in some three seconds, and loses a
 * hundredth of his life with each of its blows, whatever his level. A boss lasts half a minute or more, and is won by
 * running out of the circles that it marks. `npm run bench -- balance` plays the main line and prints all that.
 */
export function strengthOf(level: number, model: string, isBoss: boolean, isLord = false) {
  const { bite, spit, sweep } = monsterSkill;
  const plain = SPITTERS.includes(originalOf(model)) ? spit : bite;
  const def = Math.round(level * 0.7);
  const more = isBoss ? beyondTheStory(level) : { hp: 1, atk: 1 };
  const { skills, trait, life } = mannerOf(model, isLord);
  const patience = isLord ? Math.min(LONG / level, 1) : 1;
  const traits = ['steadfast', ...(isLord ? [BuffType.LORD] : []), trait];
  return {
    hp: String(
      Math.round((10 + level * 38 + level ** 2 * 0.45) * (isBoss ? BOSS.hp * life * patience : 1) * more.hp),
    ),
    atk: Math.round((10 + level * 7) * (isBoss ? BOSS.atk : 1) * more.atk),
    def,
    magicdef: def,
    skills: (isBoss ? [plain, sweep, ...skills] : [plain]).join(';'),
    ...(isBoss && { buffKey: traits.join(';'), buffVisible: traits }),
  };
}
