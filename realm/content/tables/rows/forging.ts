/*
 * Generates the tables of forging: strengthening, soul casting, stars and luck, with their
 * materials, tabs and texts. Small rates per kind of slot are multiplied by a factor that grows
 * with the level, and each table differs mainly in that factor and in its cost. Two generic
 * helpers lay out the rows, one per slot and level, the other per suit and tier of five levels.
 * Tables run up to the caps of the last rebirth; the exported cap functions give the limits for a
 * lower one.
 */
import { PropertyType } from '../../../../src/core/attributes/PropertyType';
import { EquipPosEnum } from '../../../../src/core/EquipPosEnum';
import { nested } from '../../../../src/core/tables/derived';
import { forgingTables, forgingTabBase } from '../../../../src/modules/forging/tables';
import { forgedSlots, forgingSystems } from '../../../../src/modules/forging/terms';
import { userTables } from '../../../../src/modules/user/tables';
import { UIEnum } from '../../../../src/ui/UIEnum';
import { IRON, LUCK_STONE, STAR_STONE, STONE } from '../../items';
import { rebirthNames } from '../../pictures/rebirthNames';
import { itemCost, material, type Rates, worth } from '../ladders';
import { questions, rows, texts, tips } from '../rows';
import { links, system } from '../systems';

const { HP, MIN_ATK, MAX_ATK, MIN_DEF, MAX_DEF, APPEND_DAM, CRIT_DAM, CRIT_DEF, HURT_RATIO, RHURT_RATIO } =
  PropertyType;
const { WUQI, TOUKUI, YIFU, XIANGLIAN, HUSHOU1, JIEZHI2, baseEquipPos, zhuxianEquipPos } = EquipPosEnum;

/**
 * The last two are defined as items in the export below, the others come from the item list.
 */
export const stones = {
  strength: STONE,
  iron: IRON,
  luck: LUCK_STONE,
  star: STAR_STONE,
  soul: 'I1610001',
  holyStar: 'I1610002',
} as const;

/** The level of the stars. */
export const STARS_FROM = 42;

/** The link of each tab has the number of its system. */
export const forgingLinks = forgingSystems;

/** By the kind of suit: base, sheji, zhuxian. */
export const strengthenCaps = (rebirths: number) => [30, 20, 20].map((cap) => cap + 5 * rebirths);
/**
 * Grows by 5 for every second rebirth: at 3 rebirths the caps are 20, 15 and 15. Caps must stay
 * multiples of TIER, since tierRows divides by it.
 */
export const castingSoulCaps = (rebirths: number) =>
  [15, 10, 10].map((cap) => cap + 5 * Math.floor(rebirths / 2));

const LAST_REBIRTH = rebirthNames.length;
const TIER = 5;
const STARS = 10;
const LUCK_LEVELS = 7;
/** Up to here there are whole suits and spare pieces; later rebirths have only the treasures that they grant. */
const LAST_SUITED = 2;
/**
 * The slots that still get star rows after LAST_SUITED.
 */
const treasureSlots: readonly number[] = [XIANGLIAN, HUSHOU1, JIEZHI2];
const luckSlots = [WUQI, TOUKUI, YIFU, XIANGLIAN, HUSHOU1, JIEZHI2];

/**
 * Includes both ends; with last one below first it is empty.
 */
const range = (first: number, last: number) => Array.from({ length: last - first + 1 }, (_, i) => first + i);

const attack: Rates = { [MIN_ATK]: 2, [MAX_ATK]: 3 };
const defence: Rates = { [MIN_DEF]: 1, [MAX_DEF]: 2 };
/**
 * Decides more than attack against defence: luck rates and the critical bonus of soul casting
 * follow this list too.
 */
const attackers = [WUQI, ...treasureSlots, ...zhuxianEquipPos];
const isAttacker = (slot: number) => attackers.includes(slot);
const ratesOf = (slot: number): Rates =>
  isAttacker(slot) ? { ...attack, [HP]: 8 } : { ...defence, [HP]: 24 };

/**
 * Adapts itemCost to tables that want arrays: the kinds are split at semicolons and the parameters
 * go through nested.
 */
function cost(stone: string, count: number, coins: number) {
  const [kinds, params] = itemCost(stone, count, coins);
  return { itemcost: kinds.split(';'), needsl: nested(params) };
}

/**
 * Starts at level 0, so an untouched slot has a row as well. Each slot's cap is looked up by its
 * suit type, which counts from 1. The id gives the level three digits: slot 4 at level 12 is 4012.
 */
function levelRows<R>(caps: number[], make: (slot: number, lv: number) => R) {
  return forgedSlots.flatMap((posId) =>
    range(0, caps[EquipPosEnum.getEquipSuitType(posId)! - 1]).map((lv) => ({
      id: posId * 1000 + lv,
      posId,
      ...make(posId, lv),
    })),
  );
}

/**
 * One row for every fifth level: a cap of 40 makes tiers 1 to 8. The position in caps plus 1 is
 * the suit type.
 */
function tierRows<R>(caps: number[], make: (suitType: number, tier: number) => R) {
  return caps.flatMap((cap, i) =>
    range(1, cap / TIER).map((tier) => ({ suitType: i + 1, ...make(i + 1, tier) })),
  );
}

const tierRates: Rates[] = [
  { [HP]: 300 },
  { [MIN_ATK]: 20, [MAX_ATK]: 30 },
  { [MIN_DEF]: 10, [MAX_DEF]: 20 },
];

/** Whole numbers, all of them: the pages cut off fractions. */
const ownRates: Rates[] = [{ [APPEND_DAM]: 6 }, { [HP]: 80 }, { [CRIT_DAM]: 8 }, { [CRIT_DEF]: 8 }];

/**
 * Holds both the ordinary star and its super variant. The id packs rebirth, slot and star: rebirth
 * 1, slot 3, star 4 is 10304, so slots must stay below 100.
 */
function starRow(zsLv: number, equipPos: number, lv: number) {
  const isBase = baseEquipPos.includes(equipPos);
  // Rebirth 2 doubles the gains: star 5 then has a basic factor of 4 * 5 * 2 = 40, and 3 * 5 * 2 =
  // 30 for the super star.
  const growth = 1 + zsLv / 2;
  // The four rates take turns, so star 5 brings the same property as star 1.
  const own = ownRates[(lv - 1) % ownRates.length];
  const quality = zsLv ? 6 : isBase ? 3 : 5;
  // Writes quality and count of the spare equipment consumed. Suits other than base need a
  // quarter, rounded up: star 7 asks for 4 base pieces but 1 of the others. After LAST_SUITED it
  // is empty, because no spare pieces exist to be consumed.
  const pieces = (count: number) =>
    zsLv > LAST_SUITED ? '' : `${quality},${isBase ? count : Math.ceil(count / 4)}`;
  const [consumeMagic, consumeParam] = itemCost(stones.star, lv + zsLv, 2000 * lv);
  const [consumeMagicSuper, consumeParamSuper] = itemCost(stones.holyStar, lv + zsLv, 5000 * lv);
  const [basicProperty, basicPropertyValue] = worth(ratesOf(equipPos), 4 * lv * growth);
  const [otherProperty, otherPropertyValue] = worth(own, (1 + lv / 2) * growth);
  // The super star names its properties through the ordinary ones, so its values must be computed
  // from the same rates to stay aligned. It consumes lv pieces where the ordinary star takes half,
  // rounded up.
  return {
    id: zsLv * 10_000 + equipPos * 100 + lv,
    zsLv,
    equipPos,
    lv,
    consumeMagic,
    consumeParam,
    consumeEquip: pieces(Math.ceil(lv / 2)),
    basicProperty,
    basicPropertyValue,
    otherProperty,
    otherPropertyValue,
    consumeMagicSuper,
    consumeParamSuper,
    consumeEquipSuper: pieces(lv),
    basicPropertySuper: basicProperty,
    basicPropertyValueSuper: worth(ratesOf(equipPos), 3 * lv * growth)[1],
    otherPropertySuper: otherProperty,
    otherPropertyValueSuper: otherPropertyValue,
  };
}

/**
 * The rebirth raises the stones needed but not the gain: star stones aside, level 4 at rebirth 2
 * costs 6 luck stones and 12000 coins, and its factor is 12 at any rebirth.
 */
function luckRow(zsLv: number, equipPos: number, lv: number) {
  const rates: Rates = isAttacker(equipPos)
    ? { ...attack, [HURT_RATIO]: 0.0005 }
    : { [HP]: 30, [RHURT_RATIO]: 0.0005 };
  const [parameterStr, materialsPar] = itemCost(stones.luck, lv + zsLv, 3000 * lv);
  const [MagicPropertyId, MagicPropertyPar] = worth(rates, 3 * lv);
  return { zsLv, equipPos, lv, parameterStr, materialsPar, MagicPropertyId, MagicPropertyPar };
}

/**
 * The order fixes the page numbers, as each link opens its index plus 1; a tab moved here must
 * move in the window too.
 */
const tabs = [
  { id: forgingSystems.strengthen, name: '强化' },
  { id: forgingSystems.castingSoul, name: '铸魂', level: 48 },
  { id: forgingSystems.star, name: '升星', level: STARS_FROM },
  { id: forgingSystems.luck, name: '幸运', level: 56 },
  { id: forgingSystems.synthesis, name: '合成', level: 28 },
];

/**
 * Up to LAST_SUITED all forged slots get star rows, afterwards just the treasure slots; luck
 * covers its six slots at every rebirth.
 */
export default [
  rows(
    forgingTables.roleEquipstrengthenVos,
    levelRows(strengthenCaps(LAST_REBIRTH), (slot, lv) => {
      // Grows faster than the level: level 25 gives 25 * 1.5 = 37.5, level 50 gives 100, and level
      // 0 gives nothing.
      const [magicID, magicPar] = worth(ratesOf(slot), lv * (1 + lv / 50));
      return {
        strengthenlevel: lv,
        ...cost(stones.strength, Math.ceil(lv / 3), 200 * lv),
        magicID,
        magicPar,
      };
    }),
  ),
  rows(
    forgingTables.suitattributevos,
    tierRows(strengthenCaps(LAST_REBIRTH), (suitType, tier) => {
      // Shifts the turn of the three rates by suit, so tier 1 brings health to suit 1, attack to
      // suit 2 and defence to suit 3, and tier 4 starts over.
      const [magicname, magiccount] = worth(tierRates[(tier + suitType - 2) % tierRates.length], tier);
      return { id: suitType * 100 + tier, strengnum: tier * TIER, magicname, magiccount };
    }),
  ),
  rows(
    forgingTables.roleCastingSoulVos,
    levelRows(castingSoulCaps(LAST_REBIRTH), (slot, lv) => {
      // One critical property joins the slot's own rates, by the same split of attackers and the
      // rest.
      const rates = { ...ratesOf(slot), [isAttacker(slot) ? CRIT_DAM : CRIT_DEF]: 1 };
      const [magicID, magicPar] = worth(rates, 2 * lv);
      // Level 5 takes 3 soul stones, half the level rounded up, and 800 * 5 = 4000 coins.
      return { Castingsoullevel: lv, ...cost(stones.soul, Math.ceil(lv / 2), 800 * lv), magicID, magicPar };
    }),
  ),
  rows(
    forgingTables.castingSoulSuiteVos,
    tierRows(castingSoulCaps(LAST_REBIRTH), (_, tier) => {
      // The suit is ignored, so equal tiers are worth the same in each suit; tier 3, at level 15,
      // is worth three times these rates.
      const [magicname, magiccount] = worth({ [HP]: 400, [APPEND_DAM]: 20, [HURT_RATIO]: 0.002 }, tier);
      return { CastingsoulLv: tier * TIER, magicname, magiccount };
    }),
  ),
  rows(
    forgingTabBase.forgingUpstar,
    range(0, LAST_REBIRTH).flatMap((zsLv) =>
      (zsLv > LAST_SUITED ? treasureSlots : forgedSlots).flatMap((slot) =>
        range(1, STARS).map((lv) => starRow(zsLv, slot, lv)),
      ),
    ),
  ),
  rows(
    forgingTabBase.forgingLucks,
    range(0, LAST_REBIRTH).flatMap((zsLv) =>
      luckSlots.flatMap((slot) => range(1, LUCK_LEVELS).map((lv) => luckRow(zsLv, slot, lv))),
    ),
  ),
  rows(userTables.gameSet, [{ id: 'equipRisingStaColor', value: '4' }]),

  ...material({
    id: stones.soul,
    name: '铸魂石',
    icon: 'soulStone',
    quality: 3,
    des: '封存着古战场英魂的晶石，为装备铸魂的材料。',
    price: 15,
    usedAt: forgingLinks.castingSoul,
    system: forgingSystems.castingSoul,
  }),
  ...material({
    id: stones.holyStar,
    name: '圣星石',
    icon: 'holyStarStone',
    quality: 5,
    des: '星辰石百炼而得的精华，神话升星的材料。',
    price: 150,
    usedAt: forgingLinks.star,
    system: forgingSystems.star,
  }),

  ...system({
    id: forgingSystems.window,
    name: '锻造',
    level: 22,
    icon: 'forging',
    window: UIEnum.FORGING,
    menu: { place: 'bottom' },
    tabs,
  }),
  links(
    Object.fromEntries(
      tabs.map(({ id, name }, page) => [
        id,
        { name: `锻造·${name}`, icon: 'forging', system: id, opens: [UIEnum.FORGING, page + 1] },
      ]),
    ),
  ),
  texts({
    2138: '余件',
    3071: '全套强化',
    3616: '镶嵌成功',
    3782: '上限',
    3787: '星',
    3791: '强化成功',
    3796: '升级成功',
    3805: '铸魂成功',
    3806: '铸魂',
    3812: '白,绿,蓝,紫,橙,粉,红',
    3813: '色',
    3900: '全套铸魂',
  }),
  questions({
    821: '需要{count}件闲置的{lv}转{quality}色{suit}，是否前往获取？',
  }),
  tips({
    387: [
      '1. 橙色及以上的普通装备、紫色及以上的社稷与诛仙装备可以升星。',
      '2. 升星消耗星辰石与同转数、同套系的闲置装备，你还要穿的装备不会被消耗。',
      '3. 每升一星，另得一条升星属性。',
      '4. 星级属于部位，更换装备后依然保留。',
    ].join('\\n'),
    522: [
      '1. 强化必定成功，等级属于部位，更换装备后依然保留。',
      '2. 每一转的装备各有强化上限，转数越高，上限越高。',
      '3. 穿齐同一套系的装备后，全套每强化5级，激活一条套装属性，各条叠加。',
    ].join('\\n'),
    816: '合成材料不足',
    819: [
      '1. 铸魂必定成功，等级属于部位，更换装备后依然保留。',
      '2. 每一转的装备各有铸魂上限。',
      '3. 穿齐同一套系的装备后，全套每铸魂5级，激活一组套装属性，各组叠加。',
    ].join('\\n'),
    857: [
      '1. 神话升星提升基础属性，并使对应星级的升星属性翻倍。',
      '2. 神话星级不能超过普通星级。',
      '3. 圣星石可在商城购买，也可以合成。',
    ].join('\\n'),
    16_101: '该部位没有穿戴装备',
    16_102: '已达当前上限',
    16_103: '装备品质不足，无法升星',
    16_104: '所选的装备不能作为升星材料',
    16_105: '该配方尚未开放',
    16_106: '合成成功',
  }),
];
