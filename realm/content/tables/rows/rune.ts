/*
 * Builds the rune system from its kinds: a rune for each kind and quality, a level row for each
 * kind and level, the slots, the heart, the chest and the essence. The list of runes feeds the
 * rune table, the items, the chest and the resolving rows, so they agree on the ids. Names,
 * strengths and yields are lists by quality that start at 0, while qualities start at 1, so each
 * list needs an entry for every quality.
 */
import { propsTables } from '../../../../src/modules/bag/tables';
import { runeTables } from '../../../../src/modules/rune/tables';
import { FLOORS_PER_SLOT, levelId, RUNE_DOT, RUNE_SYSTEM, RUNE } from '../../../../src/modules/rune/terms';
import { material, worth } from '../ladders';
import { questions, rows, texts, tips } from '../rows';
import { RUNE_ESSENCE, RUNE_QUALITIES, runeId, runeKinds } from '../runes';
import { shelve } from '../shelves';
import { links, redDots, system } from '../systems';
import { usableItem } from '../usableItem';

/**
 * The first slot has no condition. Each later one asks for FLOORS_PER_SLOT more floors than the
 * one before, so the eighth asks for seven times that number.
 */
const SLOTS = 8;
const LEVELS = 30;
/**
 * The heart rises once for every 20 rune levels in total and adds 0.03 each time: 0.09 at its
 * third level, and 0.36 at its twelfth, which takes 240 rune levels.
 */
const HEART = { id: 'I1611001', levels: 12, runeLevels: 20, share: 0.03 };
const CHEST = 'I1611002';
const BOX = 5;
/** The first of the runes' rows among those of resolving. */
const RESOLVE_ROWS = 16_100;

/**
 * Counts from 1, so count(3) gives 1, 2, 3. Slots, levels and qualities are all numbered that way.
 */
const count = (most: number) => Array.from({ length: most }, (_, i) => i + 1);
const colours = ['绿色', '蓝色', '紫色', '橙色', '粉色'];
const grades = ['凡', '灵', '玄', '地', '天'];
/** By quality: how much a rune gives, and the essence that it is resolved into. */
const strengths = [1, 1.5, 2.2, 3, 4];
/**
 * Read at the quality minus one: a rune of quality 3 is resolved into 30 essence.
 */
const yields = [5, 12, 30, 80, 200];

/**
 * The order matters, because a resolving row's id is RESOLVE_ROWS plus the position here. A kind
 * put in the middle would shift the ids of those after it.
 */
const runes = runeKinds.flatMap(([type, name]) =>
  count(RUNE_QUALITIES).map((quality) => ({ id: runeId(type, quality), type, quality, name })),
);

/**
 * One row serves all qualities of a kind at one level. The costs are joined by # in the order of
 * quality, and the effects go into columns numbered from 0, so quality 1 reads getMagic0. At level
 * 10 the costs of the first three qualities are 40, 60 and 88 essence.
 */
const levels = runeKinds.flatMap(([type, , , rates]) =>
  count(LEVELS).map((lv) => ({
    id: levelId(type, lv),
    costMagic: 'consumItem',
    costValue: strengths.map((strength) => `${RUNE_ESSENCE},${Math.round(4 * lv * strength)}`).join('#'),
    ...Object.fromEntries(
      strengths.flatMap((strength, column) => {
        // Level 1 gives the plain strength, and each further level adds a quarter of it. At level
        // 5 the factor is 2, so a strength of 3 becomes 6.
        const [names, values] = worth(rates, strength * (1 + (lv - 1) / 4));
        return [
          [`getMagic${column}`, names.join(';')],
          [`getValue${column}`, values.join(';')],
        ];
      }),
    ),
  })),
);

/**
 * The chest leaves out the lowest and the highest quality and lists the others with a count of one
 * each. Its description names the same range in words, so a change to the filter needs a new text
 * too. The heart's description is built from its numbers and follows them.
 */
export default [
  ...system({
    id: RUNE_SYSTEM,
    name: '符文',
    level: 36,
    icon: 'rune',
    window: RUNE,
    menu: { place: 'top' },
    dots: [RUNE_DOT],
  }),
  redDots([{ id: RUNE_DOT }]),
  links({ [RUNE_SYSTEM]: { name: '符文', icon: 'rune', system: RUNE_SYSTEM, opens: [RUNE] } }),
  rows(
    runeTables.tbRunePosData,
    count(SLOTS).map((id) =>
      id > 1 ? { id, needGod: 'checkYaoTaLv', addExp: String((id - 1) * FLOORS_PER_SLOT) } : { id },
    ),
  ),
  rows(
    runeTables.tbRuneItemData,
    runes.map(({ id, type }) => ({ id, type })),
  ),
  rows(runeTables.tbRuneUpLevelData, levels),
  rows(runeTables.tbRuneConfigData, [
    { id: 'distinguish', value: '1' },
    {
      id: 'addhurt',
      value: count(HEART.levels)
        .map((lv) => (lv * HEART.share).toFixed(2))
        .join(';'),
    },
    { id: 'levelsPerHeart', value: String(HEART.runeLevels) },
    { id: 'runeheart', value: HEART.id },
    { id: 'colorType', value: colours.map((name, i) => `${i + 1},${name}`).join(';') },
  ]),
  rows(propsTables.itemVos, [
    ...runes.map(({ id, type, quality, name }) => ({
      id,
      quality,
      name: `${grades[quality - 1]}品·${name}符`,
      des: '镶嵌于符文孔位，同类符文只能镶嵌一枚。多余的可分解为符文精华。',
      icon: `rune${type}.png`,
      dropicon: `rune${type}.png`,
      mainType: 3,
      subType: 4,
      maxNum: 999,
    })),
    {
      id: HEART.id,
      name: '符文之心',
      des: `符文的总等级每满${HEART.runeLevels}级，全部符文的属性提升${HEART.share * 100}%，最多提升${HEART.levels}次。`,
      icon: 'runeHeart.png',
      quality: 5,
      mainType: 3,
      subType: 4,
    },
    usableItem({
      id: CHEST,
      name: '符文宝匣',
      icon: 'runeChest',
      des: '打开后随机获得一枚灵品至地品的符文。',
      quality: 4,
      mainType: 4,
      subType: BOX,
      batch: 1,
      useMagicProId: 'M_RandomItem',
      useMagicPropar: runes
        .filter(({ quality }) => quality > 1 && quality < RUNE_QUALITIES)
        .map(({ id }) => `${id},1`)
        .join(';'),
    }),
  ]),
  rows(
    propsTables.resolveitem,
    runes.map(({ id, quality }, i) => ({
      id: RESOLVE_ROWS + i,
      consumparams: id,
      reward: 'e_AddItem',
      rewarditem: [RUNE_ESSENCE, String(yields[quality - 1])],
    })),
  ),
  ...material({
    id: RUNE_ESSENCE,
    name: '符文精华',
    icon: 'FW002',
    quality: 3,
    des: '用于提升符文的等级，可由分解符文获得。',
    price: 1,
    usedAt: RUNE_SYSTEM,
    system: RUNE_SYSTEM,
  }),
  shelve('mall', CHEST, 68, { when: { checkSystemOpen: RUNE_SYSTEM } }),
  texts({ 3621: '背包里没有适合此孔位的符文', 3730: '符文塔{floor}层开启' }),
  tips({
    443: '通关符文塔第{floor}层后开启',
    444: '符文升级成功',
    711: '请先镶嵌一枚符文',
    16110: '这枚符文不能镶嵌于此',
  }),
  questions({
    710: '所选符文中有你还用得上的，确定要分解吗？',
  }),
];
