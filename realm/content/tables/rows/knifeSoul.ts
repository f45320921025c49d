/*
 * Produces the upgrade ladder of the three blade souls, the suits for raising all of them, and the
 * material they consume. Every soul walks the same steps with its own rates, so they differ in
 * what they gain but not in cost or chance. The soul's button and links belong to the dual blades
 * system, which has no entry of its own here.
 */
import { PropertyType } from '../../../../src/core/attributes/PropertyType';
import { ID_DUAL_BLADES } from '../../../../src/modules/dualBlades/terms';
import { knifeSoulTables } from '../../../../src/modules/knifeSoul/tables';
import { UIEnum } from '../../../../src/ui/UIEnum';
import { itemCost, ladderSteps, material, type Rates, worth } from '../ladders';
import { rows, texts, tips } from '../rows';
import { links, onButton, redDots } from '../systems';

const { HP, MIN_ATK, MAX_ATK, MIN_DEF, MAX_DEF, ATTACK_ZL_P, DEFENSE_ZL_P, HP_ZL_P } = PropertyType;
const SYSTEM = ID_DUAL_BLADES;
const LINK = 15_173;
/**
 * Opens the same window as `LINK`, with an extra argument for looking at another player's souls.
 */
const LINK_OF_VIEWED_PLAYER = 15_174;
const ESSENCE = 'I1515004';

/** By the soul's type. */
const rates: Rates[] = [
  { [MIN_ATK]: 6, [MAX_ATK]: 9, [MIN_DEF]: 1, [MAX_DEF]: 2, [HP]: 20 },
  { [MIN_ATK]: 2, [MAX_ATK]: 3, [MIN_DEF]: 4, [MAX_DEF]: 7, [HP]: 30 },
  { [MIN_ATK]: 2, [MAX_ATK]: 3, [MIN_DEF]: 1, [MAX_DEF]: 2, [HP]: 100 },
];
/** By the level. */
const chances = [1, 0.9, 0.8, 0.7, 0.6, 0.5];
/**
 * The number of chances sets the number of ranks, so adding a chance adds a rank of five stars.
 */
const steps = ladderSteps({ levels: chances.length, stars: 5 });

export default [
  rows(
    knifeSoulTables.KnifeSoulVos,
    rates.flatMap((own, i) =>
      steps.map(({ id, lv, star, step }) => {
        const [magic, value] = worth(own, step);
        // A try costs as many essences as the rank, from 1 up to 6.
        const [costmagic, costvalue] = itemCost(ESSENCE, lv);
        // Mind the columns: `Multiplicity` holds the rank, and `lv` holds the star within it. Ids
        // start from the type times 100, which keeps the three souls apart.
        const state = { id: (i + 1) * 100 + id, type: String(i + 1), Multiplicity: lv, lv: star };
        // Ranks count from 1 and the list from 0: rank 1 always succeeds, rank 6 half the time.
        return { ...state, magic, value, costmagic, costvalue, propbability: chances[lv - 1] };
      }),
    ),
  ),
  rows(
    knifeSoulTables.KnifeSoultSuit,
    [2, 3, 4, 5, 6].map((strengnum, i) => {
      // The first suit needs rank 2. Shares grow with the suit's number, so the fifth, at rank 6,
      // gives 5% attack and defence and 10% health.
      const [magicname, magiccount] = worth(
        { [ATTACK_ZL_P]: 0.01, [DEFENSE_ZL_P]: 0.01, [HP_ZL_P]: 0.02 },
        i + 1,
      );
      // The first value stays at 0.1, while the second grows from 0.2 to 0.6.
      const effectvalue = [0.1, (i + 2) / 10].map(String);
      return { id: i + 1, strengnum, magicname, magiccount, effectvalue };
    }),
  ),
  ...material({
    id: ESSENCE,
    name: '刀魄',
    icon: 'bladeSoul',
    quality: 4,
    des: '名刀折断时逸出的精魄，滋养刀魂的材料。',
    price: 20,
    usedAt: LINK,
    system: SYSTEM,
  }),

  redDots([{ id: UIEnum.KNIFE_SOUL, MdrName: 'DualBladesMediator', BtnInfo: 'btn_soul', ...onButton }]),
  links({
    [LINK]: { name: '刀魂', icon: 'dualBlades', system: SYSTEM, opens: [UIEnum.KNIFE_SOUL] },
    [LINK_OF_VIEWED_PLAYER]: { name: '查看刀魂', opens: [UIEnum.KNIFE_SOUL], extras: [';1'] },
  }),
  texts({ 3363: '全部刀魂达到{level}阶', 3364: '攻击时有{chance}%几率多造成{bonus}%伤害' }),
  tips({
    473: [
      '1. 消耗刀魄提升刀魂；长按按钮可连续升级。',
      '2. 升级可能失败：材料照常消耗，等级不会下降。',
      '3. 三个刀魂都达到指定阶数，即激活套装；只有最高的一套生效。',
    ].join('\\n'),
  }),
];
