/*
 * Generates the upgrade ladder of the dual blades, from which each level and star gets its
 * bonuses, steel cost and battle power. All of these grow in a straight line with the running
 * step, except the cost, which depends on the level alone. The list of blades fixes the number of
 * levels and also supplies names, pictures and icon items. The steel, the system, its links and
 * its red dot are registered alongside.
 */
import { PropertyType } from '../../../../src/core/attributes/PropertyType';
import { propsTables } from '../../../../src/modules/bag/tables';
import { dualBladesTables } from '../../../../src/modules/dualBlades/tables';
import { ID_DUAL_BLADES, DUAL_BLADES } from '../../../../src/modules/dualBlades/terms';
import { UIEnum } from '../../../../src/ui/UIEnum';
import { BLADE_STEEL } from '../../items';
import { blades } from '../bladeLooks';
import { itemCost, ladderSteps, material, worth } from '../ladders';
import { laterLevels } from '../laterLevels';
import { rows, texts, tips } from '../rows';
import { links, redDots, system } from '../systems';
import { powerRateOf } from './attributes';

const { ADD_RHAND_ATTRPER, ATTACKSPEED_ZL_P, IGNORE_DEFENSE } = PropertyType;
const SYSTEM = ID_DUAL_BLADES;
const LINK_OF_VIEWED_PLAYER = 15_172;
/**
 * Used for the ladder and for the `advanced` column, so both agree on when a level is full.
 */
const STARS = 10;

/**
 * Gain per step of the ladder, not per level; the values of a row are these times its `step`.
 */
const rates = { [ADD_RHAND_ATTRPER]: 0.015, [ATTACKSPEED_ZL_P]: 0.003 };
/**
 * Kept out of `rates` because it is written to the `specialEffect` columns, but its power is still
 * counted below.
 */
const PIERCING = 0.005;
/**
 * Battle power of one step: each gain weighted by the rate of its property. A property added to
 * `rates` is counted here without further changes.
 */
const POWER = Object.entries({ ...rates, [IGNORE_DEFENSE]: PIERCING }).reduce(
  (sum, [key, rate]) => sum + rate * powerRateOf(key),
  0,
);

/** It is never held: it only lends the level its icon. */
const signOf = (lv: number) => `I151501${lv}`;

export default [
  rows(
    dualBladesTables.dualblades,
    ladderSteps({ levels: blades.length, stars: STARS }).map(({ id, lv, star, step }) => {
      const [propertyNames, propertyValues] = worth(rates, step);
      // The price is the same for all stars of a level and rises with the next: 2 steel at level
      // 1, 6 at level 3.
      const [kind, cost] = itemCost(BLADE_STEEL, 2 * lv);
      // Each step adds 0.005, so three decimals lose nothing and trim the tails of floating point:
      // step 7 gives 0.035. Power is rounded from the full product, so rounding errors don't add
      // up from step to step.
      return {
        id,
        lv,
        start: star,
        propertyNames,
        propertyValues,
        costmagic: [kind],
        costitem: cost.split(','),
        specialEffectmagic: IGNORE_DEFENSE,
        specialEffectvalue: Number((PIERCING * step).toFixed(3)),
        battle: Math.round(POWER * step),
      };
    }),
  ),
  rows(
    dualBladesTables.dualbladescontent,
    blades.map(({ name }, i) => ({
      lv: i + 1,
      name,
      icon: ['Star', 'Ruby'],
      advanced: STARS,
      imgicon: signOf(i + 1),
      image: `blade${i + 1}`,
    })),
  ),
  rows(
    propsTables.itemVos,
    blades.map(({ name }, i) => ({
      id: signOf(i + 1),
      name,
      quality: i + 1,
      icon: `dualBlades${i + 1}.png`,
      maxNum: 1,
    })),
  ),
  ...material({
    id: BLADE_STEEL,
    name: '寒星铁',
    icon: 'bladeSteel',
    quality: 4,
    des: '天外坠落的寒铁，淬炼双刃的材料。',
    price: 20,
    usedAt: SYSTEM,
    system: SYSTEM,
  }),

  ...system({
    id: SYSTEM,
    name: '双刃',
    level: laterLevels.dualBlades,
    icon: 'dualBlades',
    window: DUAL_BLADES,
    menu: { place: 'top' },
    dots: ['DualBlades_up', UIEnum.KNIFE_SOUL],
  }),
  links({
    [SYSTEM]: { name: '双刃', icon: 'dualBlades', system: SYSTEM, opens: [DUAL_BLADES] },
    [LINK_OF_VIEWED_PLAYER]: { name: '查看双刃', opens: [DUAL_BLADES, 1], extras: [';1'] },
  }),
  redDots([{ id: 'DualBlades_up' }]),
  texts({ 3346: '需{name}{stars}重' }),
  tips({
    472: [
      '1. 消耗寒星铁淬炼双刃，必定成功；长按按钮可连续升级。',
      '2. 每阶十重，十重圆满后进入下一阶。',
      '3. “武器属性提升”增强所持武器的基础属性。',
      '4. “攻击速度”缩短普通攻击的间隔。',
    ].join('\\n'),
  }),
];
