import { IRON, LUCK_STONE, STONE } from '../../../../src/core/commonItems';
import { HuoYueDuTaskMainEnum as Main } from '../../../../src/modules/daily/tables';
import { recoveryTables } from '../../../../src/modules/recovery/tables';
import { EXP_COPY_LEVEL } from '../../maps/places/expCopy';
import { ESCORT_LEVEL } from '../carts';
import { rows } from '../rows';

/** What one time is worth in the first band: a kind of reward, and its parameter with a count. */
type Reward = [kind: string, count: number, itemId?: string];

/** The first levels of the later bands; each is worth once more. */
const BANDS = [60, 90];

const recoveries: [id: number, name: string, mainType: number, level: number, rewards: Reward[]][] = [
  [1, '悬赏任务', Main.BOUNTYTASK, 28, [['e_AddPlayerExp', 600]]],
  [2, '经验副本', Main.EXPCOPY, EXP_COPY_LEVEL, [['e_AddPlayerExp', 2500]]],
  [
    3,
    '材料副本',
    Main.MATERIALCOPY,
    30,
    [
      ['e_AddItem', 1, STONE],
      ['e_AddItem', 2, IRON],
    ],
  ],
  [4, '全民屠魔', Main.KILLDRAGON, 30, [['e_AddItem', 1, LUCK_STONE]]],
  [5, '押镖', Main.ESCORT, ESCORT_LEVEL, [['e_AddShenWei', 10]]],
];

const params = (rewards: Reward[], times: number) =>
  rewards.map(([, count, itemId]) => [...(itemId ? [itemId] : []), String(count * times)]);

// A normal recovery gives about half of what was missed, for coins; an extra one all of it, for gold.
export default [
  rows(
    recoveryTables.resources,
    recoveries.flatMap(([id, name, taskType, first, rewards]) =>
      [first, ...BANDS].map((level, band) => ({
        id,
        name,
        taskType,
        level,
        basisTypes: rewards.map(([kind]) => kind),
        basisParam: params(rewards, band + 1),
        basisBack: 'consumMoney',
        basisBackParam: String(2000 * (band + 1)),
        vipTypes: rewards.map(([kind]) => kind),
        vipParam: params(rewards, 2 * (band + 1)),
        vipBack: 'consumGold',
        vipBackParam: String(10 * (band + 1)),
      })),
    ),
  ),
];
