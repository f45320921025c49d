/*
 * Builds the privileges of each noble level from its position in `needs`, and the links to the
 * noble and top-up pages. Levels run from 0 to 15, so a threshold inserted in the middle shifts
 * the privileges of those above it.
 */
import { PropertyType as P } from '../../../../src/core/attributes/PropertyType';
import { GameEnum } from '../../../../src/core/GameEnum';
import { nobleTables } from '../../../../src/modules/noble/tables';
import { UIEnum } from '../../../../src/ui/UIEnum';
import { rows } from '../rows';
import { links } from '../systems';

/** Gold from top-ups, for each level from 0. */
const needs = [
  0, 60, 300, 1000, 2000, 4000, 7000, 11_000, 16_000, 24_000, 36_000, 52_000, 75_000, 110_000, 160_000,
  240_000,
];

/**
 * `every` rounds up, so the first extra comes at level 1: with steps of 3, levels 1 to 3 add one
 * and levels 4 to 6 add two. At level 15, `worldBuy` is 1 + 5 = 6.
 */
export default [
  rows(
    nobleTables.NobleConfigObj,
    needs.map((needRecharge, lv) => {
      /** One more every so many levels. */
      const every = (levels: number, first = 0) => first + Math.ceil(lv / levels);
      // Level 0 has no attributes: spreading the number 0 adds no columns.
      return {
        lv,
        needRecharge,
        ...(lv && {
          magicName: [P.HP, P.MIN_ATK, P.MAX_ATK].join(';'),
          magicPar: [lv * 80, lv * 4, lv * 6].join(';'),
        }),
        worldBuy: every(3, 1),
        abyssBuy: every(4, 1),
        expCopy: every(3, 1),
        goldCopy: every(2, 1),
        treasure1Copy: every(3),
        treasure2Copy: every(3),
        weaponGod1: every(4),
        weaponGod2: every(4),
        arenaBuy: every(1, 3),
        arenaCanQuick: Number(lv >= 2),
        digPrecious: Number(lv >= 3),
        lotteryPackages: 1,
      };
    }),
  ),
  links({
    [GameEnum.LINK_ID_NOBLE]: { name: '贵宾', icon: 'noble', opens: [UIEnum.NOBLE, 1] },
    [GameEnum.LINK_ID_TOP_UP]: { name: '充值', icon: 'charge', opens: [UIEnum.NOBLE, 2] },
  }),
];
