/*
 * Generates all content of the mounts: their levels, skills, skins, the suit, the items that feed
 * or activate them, and the window that shows them. Levels come from one shared ladder of steps,
 * repeated for each mount type and scaled by its position in `mountTypes`. Skills are built once
 * as lists, which then serve both the rows that unlock them and the passive skills themselves.
 * Costs and gains pass through `costs` and `columns`, which write them in the form the tables
 * hold. Many values depend on list positions, so reordering mounts or skins changes their strength
 * and prices.
 */
import { PropertyType } from '../../../../src/core/attributes/PropertyType';
import { horseTables } from '../../../../src/modules/horse/tables';
import {
  HORSE_STARS,
  horseDots,
  horseSystems,
  suitBuffs,
  TIP_HORSE_RULES,
} from '../../../../src/modules/horse/terms';
import { userTables } from '../../../../src/modules/user/tables';
import { UIEnum } from '../../../../src/ui/UIEnum';
import { buffRows } from '../buffRows';
import { itemCost, ladderSteps, material, type Rates, worth } from '../ladders';
import { mountSkins, mountTypes, pictureOf } from '../mountLooks';
import { rows, texts, tips } from '../rows';
import { type PassiveSkill, passiveSkills } from '../skills/passiveSkills';
import { links, redDots, system } from '../systems';
import { OFFERED } from '../usableItem';

const { HP, MIN_ATK, MAX_ATK, MIN_DEF, MAX_DEF, MOVESPEED, HP_ZL_P, ATTACK_ZL_P, DEFENSE_ZL_P } =
  PropertyType;
/**
 * `window` is the system itself; the other two are its tabs, and the items and links lead to them.
 */
const { window, mounts, skins } = horseSystems;

/** The levels of its two pages. */
const MOUNTS_FROM = 28;
const SKINS_FROM = 48;

/** The task of the main line that gives the first mount. */
const GIVES_THE_FIRST = '10023';

const FODDER = 'I2312000';
/**
 * The type is the last digit, so type 1 has `I2312001`. A type 0 would take the id of the fodder.
 */
const tokenOf = (type: number) => `I231200${type}`;
const skinTokenOf = (skin: number) => `I231201${skin}`;
/**
 * Prices are matched by position with `mountTypes` and `mountSkins`; a new mount or skin needs a
 * price here too.
 */
const [TOKEN_PRICES, SKIN_PRICES] = [
  [20, 288, 888],
  [588, 1288],
];
/**
 * The grades in `arts` must lie within this count, because the skill rows look up the first step
 * of that grade and read its id without a check.
 */
const GRADES = 5;
/** Gain and weight of a promotion. */
const LUCK = '10,80;20,15;50,5';
/**
 * One unit of gain. Levels, skins and suit nodes all take a multiple of it, so a change here moves
 * all three.
 */
const BASE: Rates = { [HP]: 50, [MIN_ATK]: 2, [MAX_ATK]: 4, [MIN_DEF]: 1, [MAX_DEF]: 3 };

/**
 * Names and values are two parallel lists joined by semicolons, so the n-th value belongs to the
 * n-th name.
 */
function columns(rates: Rates, times: number) {
  const [names, values] = worth(rates, times);
  return { magicName: names.join(';'), magicPar: values.join(';') };
}

function costs(item: string, count: number) {
  const [costType, costValue] = itemCost(item, count);
  return { costType, costValue };
}

// Mounts

const steps = ladderSteps({ levels: GRADES, stars: HORSE_STARS, entersAt: 0 });
/** A type's first row holds the cost of its activation, which leads to the second. */
const firstRowOf = (type: number) => type * 100;

/**
 * Row ids are the type times 100 plus the step's id, so the steps of one type must stay below 100
 * to keep clear of the next.
 */
const levelRows = mountTypes.flatMap((type, index) => {
  // Example for the second type, index 1, at step 6 of grade 2: progress needed is 30 + 60 = 90, a
  // feeding costs 2 + 1 = 3 fodder, and the gain is `BASE` taken (4 + 6) * 1.5 = 15 times. Speed
  // depends on the type alone, here 100.
  const levels = steps.map(({ id, lv, star, step, isTop }) => ({
    id: firstRowOf(type.id) + id,
    horseId: type.id,
    grade: lv,
    star,
    // At the top nothing more is gained, so it eats nothing more.
    totalValue: isTop ? 0 : 30 + 10 * step,
    probability: LUCK,
    ...costs(FODDER, lv + index),
    ...columns(BASE, (4 + step) * (1 + index / 2)),
    magicName2: MOVESPEED,
    magicPar2: String(80 + 20 * index),
    name: type.name,
    nameImg: pictureOf(type),
    act: String(type.model),
    pos: ['400', '390'],
  }));
  // The activation row copies the first level, then replaces its id and swaps the fodder for one
  // token. Both replacements must come after the spread, or the copied values would win.
  return [{ ...levels[0], id: firstRowOf(type.id), ...costs(tokenOf(type.id), 1) }, ...levels];
});

// Skills

const arts = [
  { name: '龙马精神', icon: 'horseVigour', key: HP_ZL_P, of: '生命', grade: 1 },
  { name: '铁蹄', icon: 'horseIron', key: DEFENSE_ZL_P, of: '防御', grade: 3 },
  { name: '冲阵', icon: 'horseCharge', key: ATTACK_ZL_P, of: '攻击', grade: 5 },
];

/** Each mount and each skin has its own; the later ones are stronger. */
const skillsOf = (owner: number, percent: number): PassiveSkill[] =>
  arts.map(({ name, icon, key, of }, i) => ({
    id: 231_200 + owner * 10 + i,
    name,
    icon,
    desc: `被动：角色的${of}提高${percent}%。`,
    gives: [key, percent / 100],
  }));

/**
 * The percentage is the position plus one: the second mount's skills give 2% each, passed on as
 * 0.02.
 */
const mountSkills = mountTypes.map(({ skills }, i) => skillsOf(skills, i + 1));
/**
 * The first skin keeps only the first art, the second keeps all three.
 */
const skinSkills = mountSkins.map(({ skills }, i) => skillsOf(skills, i + 1).slice(0, 1 + 2 * i));

// The suit

const constellations = [
  '80,330;150,230;240,290;300,180;390,250;440,140;510,70',
  '90,90;130,210;230,140;290,260;380,350;470,280;490,130',
  '70,250;170,340;250,240;190,110;330,80;400,210;500,340',
];
/**
 * This order must match the shares in `suitRows`: health, attack, defence. The buff pairs names
 * with values by position.
 */
const SUIT_SHARES = [HP_ZL_P, ATTACK_ZL_P, DEFENSE_ZL_P];

/**
 * The index runs on across the pages, so the 21 nodes are numbered 1 to 21, seven to a page.
 */
const suitRows = constellations
  .flatMap((places, page) => places.split(';').map((coordinate) => ({ page: page + 1, coordinate })))
  .map((node, i) => {
    // The number of the node also sets its gain and the level of both suit buffs.
    const id = i + 1;
    // Whole thousandths are multiplied first and divided once, which keeps rounding errors out of
    // the text. Node 10 gives 0.04, 0.02 and 0.03.
    const shares = [4, 2, 3].map((thousandths) => (thousandths * id) / 1000);
    // Node 10 asks for a level sum of 1 + 4 * 9 = 37, gives `BASE` 30 times and passes 200 to the
    // damage buff. The two parts of `specialMagicid` and of `buffLevel` stand in the same order.
    return {
      ...node,
      id,
      grade: 1 + 4 * i,
      ...columns(BASE, 3 * id),
      specialMagicid: `${suitBuffs.damage},${20 * id};${[suitBuffs.attributes, ...shares].join()}`,
      buffLevel: `${id};${id}`,
    };
  });

/**
 * A skill row's `costValue` is not an amount but the id of a level row: the first one of the grade
 * its art asks for. Among the tokens, only the first mount's names a task as its source; the
 * others carry the offer to use them.
 */
export default [
  rows(horseTables.tbHorseBaseData, levelRows),
  rows(
    horseTables.tbHorseSkillData,
    mountSkills.flatMap((skills, index) =>
      skills.map(({ id }, i) => ({
        id: Number(id),
        type: mountTypes[index].id,
        skillID: String(id),
        costValue: String(
          firstRowOf(mountTypes[index].id) + steps.find(({ lv }) => lv === arts[i].grade)!.id,
        ),
      })),
    ),
  ),
  rows(
    horseTables.tbHorseSkinData,
    mountSkins.map((skin, i) => {
      // Speed is no part of `BASE`, so it is appended to both lists below; adding it to one alone
      // would shift the pairs. The first skin gets 20 units and speed 120, the second 40 units and
      // 130.
      const { magicName, magicPar } = columns(BASE, 20 * (i + 1));
      return {
        id: skin.id,
        ...costs(skinTokenOf(skin.id), 1),
        magicName: `${magicName};${MOVESPEED}`,
        magicPar: `${magicPar};${120 + 10 * i}`,
        name: skin.name,
        nameImg: pictureOf(skin),
        act: String(skin.model),
        pos: ['400', '390'],
        skillArr: skinSkills[i].map(({ id }) => String(id)),
      };
    }),
  ),
  rows(horseTables.tbHorseSuitData, suitRows),
  rows(
    userTables.bikeAction,
    [...mountTypes, ...mountSkins].map(({ model }) => ({
      id: String(model),
      action: ['stand_ride', 'run_ride'],
    })),
  ),
  ...passiveSkills([...mountSkills, ...skinSkills].flat()),
  buffRows([
    {
      id: suitBuffs.damage,
      name: '铁骑',
      icon: 'attackUp',
      des: '铁骑 {lv}级：伤害加深 {share}',
      row: { needShow: 0 },
    },
    {
      id: suitBuffs.attributes,
      name: '人马合一',
      icon: 'attackUp',
      des: '人马合一 {lv}级：生命提升 {hp}，攻击提升 {attack}，防御提升 {defence}',
      row: { needShow: 0, effectFirstMagicParam: SUIT_SHARES.join(';') },
    },
  ]),

  ...material({
    id: FODDER,
    name: '灵草料',
    icon: 'horseFodder',
    quality: 2,
    des: '仙山灵草拌成的草料，提升坐骑的材料。',
    price: 4,
    usedAt: mounts,
    system: mounts,
  }),
  ...mountTypes.flatMap((type, i) =>
    material({
      id: tokenOf(type.id),
      name: `${type.name}缰绳`,
      icon: pictureOf(type),
      quality: 3 + i,
      des: `用于激活坐骑「${type.name}」。${i ? '' : '主线任务会赠送一副。'}`,
      price: TOKEN_PRICES[i],
      lv: MOUNTS_FROM,
      usedAt: mounts,
      isSingle: true,
      // The first comes when its page opens.
      ...(i ? { autoUseTip: OFFERED } : { givenBy: GIVES_THE_FIRST }),
      system: mounts,
    }),
  ),
  ...mountSkins.flatMap((skin, i) =>
    material({
      id: skinTokenOf(skin.id),
      name: `${skin.name}之魂`,
      icon: pictureOf(skin),
      quality: 5,
      des: `用于激活坐骑幻化「${skin.name}」。`,
      price: SKIN_PRICES[i],
      lv: SKINS_FROM,
      usedAt: skins,
      isSingle: true,
      autoUseTip: OFFERED,
      system: skins,
    }),
  ),

  ...system({
    id: window,
    name: '坐骑',
    level: MOUNTS_FROM,
    icon: 'horse',
    window: UIEnum.HORSE_MODULE,
    menu: { place: 'bottom' },
    tabs: [
      { id: mounts, name: '坐骑', dots: [horseDots.up, horseDots.suit] },
      { id: skins, name: '幻化', level: SKINS_FROM },
    ],
  }),
  redDots([
    { id: horseDots.up },
    { id: horseDots.suit, MdrName: 'HorseMediator', BtnInfo: 'horseSuitBtn', pos: ['54', '2'] },
  ]),
  links({
    [mounts]: { name: '坐骑', icon: 'horse', system: mounts, opens: [UIEnum.HORSE_MODULE, 1] },
    [skins]: { name: '坐骑幻化', icon: 'horse', system: skins, opens: [UIEnum.HORSE_MODULE, 2] },
  }),
  texts({ 3804: '{times}倍暴击' }),
  tips({
    [TIP_HORSE_RULES]: [
      '1. 激活的坐骑与幻化，属性和技能全部生效；移动速度只在骑乘时生效。',
      '2. 消耗灵草料提升坐骑，有几率获得2倍或5倍进度；五星圆满后进入下一阶。',
      '3. 所有坐骑的等级之和达到要求，即可依次点亮坐骑套装。',
      '4. 施放技能或受到攻击时会下马，脱离战斗后自动上马。',
    ].join('\\n'),
    23_120: '请先激活',
    23_121: '已经激活过了',
    23_122: '请按顺序激活套装',
    23_123: '坐骑总等级达到{lv}级后可激活',
  }),
];
