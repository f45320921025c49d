/*
 * Builds everything gems need from the list of gem lines: the items, their types, the recipes for
 * mixing, the sockets on the bearers, the shop offers and some messages. The lines are first
 * spread into one flat list of gems, a gem for each line and level, which the item, recipe and
 * shop rows share. The sub type made from the line number ties an item to its type name and to the
 * socket that takes it.
 */
import { propsTables } from '../../../../src/modules/bag/tables';
import { equipmentSystems } from '../../../../src/modules/equipment/tables';
import { gemTables } from '../../../../src/modules/gem/tables';
import { LINK_GET_GEMS } from '../../../../src/modules/gem/terms';
import { GEM_LEVELS, gemBearers, gemId, gemLines } from '../gemKinds';
import { worth } from '../ladders';
import { marketCategories } from '../marketCategories';
import { rows, texts, tips } from '../rows';
import { mallLink, sell } from '../shelves';
import { links } from '../systems';

/** So many of a level make one of the next, which gives that much more. */
const MIX = 3;
/**
 * Less than `MIX`, so a higher gem gives less for the same number of first-level gems but fits in
 * one socket. Level 3 takes nine of them and gives 1.7 × 1.7 = 2.89 times as much.
 */
const GROWTH = 1.7;
/** In gold, for a gem of the first level. */
const PRICE = 5;
/**
 * Priced by the first-level gems they are made of: 5 for level 1 and 5 × 9 = 45 for level 3, so
 * buying saves nothing over mixing.
 */
const SOLD_LEVELS = [1, 3];
/**
 * By level, the first at index 0. It needs an entry for every level up to `GEM_LEVELS`.
 */
const qualities = [1, 2, 2, 3, 3, 4, 5, 6];

/**
 * Items hold it as a number, type rows and sockets as a string.
 */
const subTypeOf = (line: number) => 600 + line;
/**
 * `below` counts the levels beneath a gem, so levels run from 1 to `GEM_LEVELS`.
 */
const gems = gemLines.flatMap((facts) =>
  Array.from({ length: GEM_LEVELS }, (_, below) => ({
    ...facts,
    lv: below + 1,
    id: gemId(facts.line, below + 1),
  })),
);

/**
 * Recipes leave out level 1, which has nothing below it. A socket's `place` is its line, so a
 * bearer has one socket per line, opened at the level of that line.
 */
export default [
  rows(
    propsTables.itemVos,
    gems.map(({ id, line, lv, name, type, rates }) => {
      // The exponent is 0 at level 1, which therefore gets the plain rates.
      const [magicName, magicPar] = worth(rates, GROWTH ** (lv - 1));
      // Two levels share a picture: 1 and 2 use number 1, 3 and 4 use number 2.
      const icon = `gem${line}_${Math.ceil(lv / 2)}.png`;
      // The sentence about mixing is dropped at the top level, where there is no higher gem to
      // make.
      return {
        id,
        name: `${lv}级${name}`,
        des: `${type}，可在角色的宝石页镶嵌，镶嵌后绑定。${lv < GEM_LEVELS ? `${MIX}颗可合成一颗高一级的。` : ''}`,
        icon,
        dropicon: icon,
        mainType: 3,
        subType: subTypeOf(line),
        quality: qualities[lv - 1],
        useMagicPropar: String(lv),
        maxNum: 9999,
        magicName,
        magicPar,
        marketInfo: marketCategories.growth,
        // Made of lower ones.
        way: lv > 1 ? [String(equipmentSystems.gems)] : [],
      };
    }),
  ),
  rows(
    gemTables.gemTypeData,
    gemLines.map(({ line, type }) => ({ id: String(subTypeOf(line)), name: type })),
  ),
  rows(
    gemTables.gemMixData,
    gems
      .filter(({ lv }) => lv > 1)
      .map(({ id, line, lv }) => ({
        id,
        consumMagic: ['consumItem'],
        consumPar: [[gemId(line, lv - 1), String(MIX)]],
      })),
  ),
  rows(
    gemTables.gemData,
    gemBearers.flatMap(([id, name]) =>
      gemLines.map(({ line, opens }) => ({
        id,
        place: line,
        name,
        icon: `bearer${id}`,
        openProperty: ['checkLevel'],
        openPropertyPar: [String(opens)],
        mosaicSubType: [String(subTypeOf(line))],
      })),
    ),
  ),
  ...gems
    .filter(({ lv }) => SOLD_LEVELS.includes(lv))
    .flatMap(({ id, lv, opens }) =>
      sell(id, PRICE * MIX ** (lv - 1), {
        when: { checkSystemOpen: equipmentSystems.gems, checkLevel: opens },
      }),
    ),
  links({ [LINK_GET_GEMS]: mallLink('获取宝石') }),
  texts({ 3937: '背包里没有可镶嵌的圣石', 3938: '背包里没有可镶嵌的宝石' }),
  tips({ 15124: '宝石不足，无法升级', 15125: '背包里没有更合适的宝石' }),
];
