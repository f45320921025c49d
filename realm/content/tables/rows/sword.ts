/*
 * Builds the divine swords: the pieces to wear, the cases that hold them, the souls that are
 * raised, and what a resolved sword gives back. Every position has one piece per grade, and that
 * list feeds the equipment, the contents of the cases and the resolving. Quality ties the parts
 * together, as it sets a piece's attributes, the number of soul slots it opens and the case it
 * comes from. Soul stones go round: resolving yields them, unlocking and raising use them up.
 */
import { PropertyType } from '../../../../src/core/attributes/PropertyType';
import { GameEnum } from '../../../../src/core/GameEnum';
import { propsTables } from '../../../../src/modules/bag/tables';
import {
  baseSwords,
  soulSlots,
  swordPositions,
  swordSystems,
  swordTables,
} from '../../../../src/modules/sword/tables';
import { SWORD_ITEM, SWORD_RESOLVE } from '../../../../src/modules/sword/terms';
import { material, type Rates, worth } from '../ladders';
import { laterLevels } from '../laterLevels';
import { rows, texts, tips } from '../rows';
import { mallLink, shelve } from '../shelves';
import { links, system } from '../systems';
import { swords, swordSouls } from '../treasureLooks';
import { usableItem } from '../usableItem';

const { HP, MIN_ATK, MAX_ATK, MIN_DEF, MAX_DEF, APPEND_DAM, CRIT_DAM, CRIT_DEF } = PropertyType;
/**
 * Ids of two systems, not names of windows; `window` hides the browser's global of that name
 * throughout this module.
 */
const { window, resolve } = swordSystems;

/**
 * Both the sword system and the resolving open at this level.
 */
const OPENS_AT = laterLevels.swords;
/** Below the system's level: whoever has had it for long goes on. */
const WORN_FROM = 66;
/**
 * Ten unlock a position, raises take more, and resolving pays them out.
 */
const SOUL_STONE = 'I35060006';
const SWORD_HEART = 'I2411001';
/** From this level on a raise takes sword hearts too. */
const HEARTS_FROM = 5;

/** By quality, from 1: each opens one more soul slot. */
const grades = ['凡铁', '青锋', '寒光', '紫电', '龙吟', '天诛'];
/** By soul slot. */
const rates: Rates[] = [
  { [HP]: 120 },
  { [MIN_ATK]: 8, [MAX_ATK]: 12 },
  { [MIN_DEF]: 5, [MAX_DEF]: 8 },
  { [APPEND_DAM]: 8 },
  { [CRIT_DAM]: 14 },
  { [CRIT_DEF]: 14 },
];
/** In percent, by the level that is left. */
const chances = [100, 90, 80, 70, 60, 50, 45, 40, 35, 30];

/**
 * The last character of a base id is replaced by the quality, 1 to 6, so there is room for nine
 * grades at most. Positions, base ids and names are matched by index, and must keep the same
 * order.
 */
const pieces = swordPositions.flatMap((slot, i) =>
  grades.map((grade, step) => ({
    id: `${baseSwords[i].slice(0, -1)}${step + 1}`,
    name: `${grade}·${swords[i].name}`,
    quality: step + 1,
    look: `sword${i + 1}`,
    slot,
  })),
);

/** Each with the link that leads to it in the mall. */
const cases = [
  { id: 'I2411002', name: '藏锋剑匣', qualities: [1, 2], price: 60, link: 24_130 },
  { id: 'I2411003', name: '名剑宝匣', qualities: [3, 4], price: 360, link: 24_131 },
  { id: 'I2411004', name: '上古剑匣', qualities: [5, 6], price: 1280, link: 24_132 },
];

/**
 * `lv` is the level being left. Level 0 costs 2 stones; level 5 costs 12 stones and 1 heart; level
 * 9 costs 20 stones and 5 hearts.
 */
const costAt = (lv: number) =>
  [
    `${SOUL_STONE},${2 * (lv + 1)}`,
    ...(lv < HEARTS_FROM ? [] : [`${SWORD_HEART},${lv - HEARTS_FROM + 1}`]),
  ].join(';');

/**
 * Resolving pays the square of the quality plus one: 2 stones for the lowest, 37 for the highest.
 * A case shows the higher of its two qualities. The tips for locked slots take 494 to 498, one for
 * each grade after the first; a seventh grade would reach 499, where the later entry would replace
 * it.
 */
export default [
  rows(
    propsTables.equipVos,
    pieces.map(({ id, name, quality, look, slot }) => {
      // The two lists go into the row as they are, whereas the soul rows below join theirs with
      // semicolons.
      const [attributeNames, attributeValues] = worth({ [MIN_ATK]: 20, [MAX_ATK]: 30, [HP]: 150 }, quality);
      return {
        id,
        name,
        quality,
        phase: quality,
        lv: WORN_FROM,
        posStr: String(slot),
        canEquip: 1,
        subType: GameEnum.SWORD_EQUIP,
        attributeNames,
        attributeValues,
        avatarStr: look,
        icon: `${look}.png`,
        dropicon: `${look}.png`,
        way: cases.flatMap(({ qualities, link }) => (qualities.includes(quality) ? String(link) : [])),
        des: `上古名剑，可开启${quality}道剑魂。`,
      };
    }),
  ),
  rows(
    swordTables.swordUnlockVos,
    swordPositions.map((pos) => ({ pos, attributeParam: `${SOUL_STONE},10` })),
  ),
  rows(
    swordTables.swordPosOpenVos,
    soulSlots.map((pos) => ({ pos, needGod: pos })),
  ),
  rows(
    swordTables.swordUpVos,
    swordPositions.flatMap((equipPos) =>
      soulSlots.flatMap((position) =>
        [...chances, 0].map((successRate, positionLv) => {
          // Growth speeds up with the level: 1 gives 1.1, 5 gives 7.5 and 10 gives 20. Slots must
          // count from 1, as they index `rates`. The 0 added to the chances makes the row of level
          // 10, and being falsy it leaves out every cost there. Certain success costs the missing
          // percent times the level: 50 × 5 = 250 at level 5, nothing at level 0.
          const [names, values] = worth(rates[position - 1], positionLv * (1 + positionLv / 10));
          return {
            equipPos,
            position,
            positionLv,
            successRate,
            attributeNames: names.join(';'),
            attributeValues: values.join(';'),
            ...(successRate && {
              consumItem: 'consumItem',
              consumParams: costAt(positionLv),
              addSuccessMagic: 'consumHeavenlyCoin',
              addSuccessPar: String((100 - successRate) * positionLv),
            }),
          };
        }),
      ),
    ),
  ),
  rows(
    swordTables.swordResolve,
    pieces
      .toSorted((a, b) => a.quality - b.quality)
      .map(({ id, quality }, i) => ({
        id: i + 1,
        consumparams: id,
        rewarditem: [SOUL_STONE, String(quality ** 2 + 1)],
      })),
  ),

  ...material({
    id: SOUL_STONE,
    name: '剑魂石',
    icon: 'swordSoulStone',
    quality: 3,
    des: '剑气凝成的晶石，提升剑魂的材料。分解神剑也可得到。',
    price: 12,
    usedAt: window,
    system: window,
    ways: [resolve],
  }),
  ...material({
    id: SWORD_HEART,
    name: '剑心',
    icon: 'swordHeart',
    quality: 5,
    des: `剑魂达到${HEARTS_FROM}阶之后，继续提升所需的材料。`,
    price: 40,
    usedAt: window,
    system: window,
  }),
  rows(
    propsTables.itemVos,
    cases.map(({ id, name, qualities }) =>
      usableItem({
        id,
        name,
        icon: 'swordCase',
        quality: qualities[1],
        mainType: 4,
        batch: 1,
        des: `打开后随机获得一把${qualities.map((quality) => grades[quality - 1]).join('或')}品质的神剑。`,
        useMagicProId: 'M_RandomItem',
        useMagicPropar: pieces
          .filter(({ quality }) => qualities.includes(quality))
          .map((piece) => `${piece.id},1`)
          .join(';'),
      }),
    ),
  ),
  ...cases.map(({ id, price }) => shelve('mall', id, price, { when: { checkSystemOpen: window } })),

  ...system({
    id: window,
    name: '神剑',
    level: OPENS_AT,
    icon: 'divineSword',
    window: SWORD_ITEM,
    menu: { place: 'top' },
  }),
  links({
    [window]: { name: '神剑', icon: 'divineSword', system: window, opens: [SWORD_ITEM] },
    [resolve]: { name: '神剑分解', icon: 'swordResolve', system: resolve, opens: [SWORD_RESOLVE] },
    ...Object.fromEntries(cases.map(({ id, name, link }) => [link, mallLink(name, [id])])),
  }),
  ...system({
    id: resolve,
    name: '神剑分解',
    level: OPENS_AT,
    icon: 'swordResolve',
    window: SWORD_RESOLVE,
    menu: { place: 'top' },
  }),
  texts(Object.fromEntries(swordSouls.map(({ name }, i) => [3379 + i, name]))),
  tips({
    ...Object.fromEntries(grades.slice(1).map((grade, i) => [494 + i, `佩戴${grade}品质的神剑后开启`])),
    499: '剑魂升级成功',
    500: '剑魂升级失败',
    501: [
      '1. 佩戴神剑即可提升它的剑魂；品质每高一级，多开启一道剑魂。',
      '2. 升级可能失败：材料照常消耗，等级不会下降。消耗天币可使下一次必定成功。',
      '3. 更换神剑不影响剑魂的等级，但只有已开启的剑魂生效。',
      '4. 多余的神剑可以分解为剑魂石。',
    ].join('\\n'),
    24_110: '这道剑魂尚未开启',
    24_111: '下一次升级已必定成功',
  }),
];
