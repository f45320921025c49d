import { HuoYueDuTaskMainEnum as Main } from '../../../../src/modules/daily/tables';
import { LEVELS_PER_RUN } from '../../../../src/modules/expCopy/terms';
import { recoveryTables } from '../../../../src/modules/recovery/tables';
import { LUCK_STONE } from '../../items';
import { EXP_COPY_LEVEL } from '../../maps/places/expCopy';
import { carts, ESCORT_LEVEL } from '../carts';
import { difficultiesOf, materialCopies } from '../materialCopies';
import { rows } from '../rows';
import { typicalPay } from './bountyTask';
import { HIGHEST_LEVEL, needExp } from './levels';

/** A kind of reward, and its parameter with a count. */
type Reward = [kind: string, count: number, itemId?: string];
/** What one time is worth from a level on. */
type Band = [level: number, ...rewards: Reward[]];

const COINS = 'e_AddMoney';
const EXP = 'e_AddPlayerExp';

/** The levels that make everything dearer. */
const DEARER = [60, 90];
/** Between two bands of the experience dungeon; a run is worth a part of the player's own level. */
const GROWTH = 1.05;

function levelsFrom(first: number) {
  const levels = [];
  for (let level = first; level <= HIGHEST_LEVEL; level = Math.ceil(level * GROWTH)) levels.push(level);
  return levels;
}

const [materials] = materialCopies;
const [, cart] = carts;

const recoveries: [id: number, name: string, mainType: number, bands: Band[]][] = [
  [
    1,
    '悬赏任务',
    Main.BOUNTYTASK,
    typicalPay.map(({ level, exp, money }) => [level, [EXP, exp], [COINS, money]]),
  ],
  [
    2,
    '经验副本',
    Main.EXPCOPY,
    levelsFrom(EXP_COPY_LEVEL).map((level) => [level, [EXP, needExp(level) * LEVELS_PER_RUN]]),
  ],
  [
    3,
    '材料副本',
    Main.MATERIALCOPY,
    difficultiesOf(materials).map(({ level, index }) => [
      level,
      ...materials.reward.map(([itemId, count]): Reward => ['e_AddItem', count * index, itemId]),
    ]),
  ],
  [
    4,
    '全民屠魔',
    Main.KILLDRAGON,
    [30, ...DEARER].map((level, i) => [level, ['e_AddItem', 2 * (i + 1), LUCK_STONE]]),
  ],
  [5, '押镖', Main.ESCORT, [[ESCORT_LEVEL, ['e_AddShenWei', cart.prestige], [COINS, cart.money]]]],
];

const columns = (rewards: Reward[], part: number) => ({
  types: rewards.map(([kind]) => kind),
  params: rewards.map(([, count, itemId]) => [...(itemId ? [itemId] : []), String(Math.ceil(count * part))]),
});

// A normal recovery gives half of what was missed, for coins, and so no coins; an extra one all of it, for gold.
export default [
  rows(
    recoveryTables.resources,
    recoveries.flatMap(([id, name, taskType, bands]) =>
      bands.map(([level, ...rewards]) => {
        const times = 1 + DEARER.filter((from) => from <= level).length;
        const half = columns(
          rewards.filter(([kind]) => kind !== COINS),
          1 / 2,
        );
        const all = columns(rewards, 1);
        return {
          id,
          name,
          taskType,
          level,
          basisTypes: half.types,
          basisParam: half.params,
          basisBack: 'consumMoney',
          basisBackParam: String(2000 * times),
          vipTypes: all.types,
          vipParam: all.params,
          vipBack: 'consumGold',
          vipBackParam: String(10 * times),
        };
      }),
    ),
  ),
];
