/*
 * One hero raises legend pieces until his shards and souls run out. The calls build on each other,
 * so their order and the starting counts belong to what is checked.
 */
import { expect, test } from 'vitest';
import { CS1952_LegendActivateSchema, SC1951_LegendInfoSchema } from '#proto/legend';
import { PropertyType } from '../../../src/core/attributes/PropertyType';
import { LEGEND_SHARD, LEGEND_SOUL } from '../../content/tables/rows/legendEquip';
import { TIP_LADDER_TOP } from '../rules/Ladder';
import { testRealm } from '../testRealm';
import { attributes } from './legendEquip';

const realm = testRealm();

test('pieces rise to the top for their costs, and suits count at every step that they reach', () => {
  const hero = realm.play({ lv: 80, bindMoney: 1e6, items: { [LEGEND_SHARD]: 35, [LEGEND_SOUL]: 28 } });
  const raise = (id: number, zhuansheng = 0) => hero.ask(CS1952_LegendActivateSchema, { zhuansheng, id });
  const tiers = () => attributes(hero.player).filter(({ key }) => key === PropertyType.CRIT_DAM);
  // His rebirth level is below 1, so the request is passed over and nothing is shown.
  expect(raise(201, 1).heard(SC1951_LegendInfoSchema)).toEqual([]);
  // A piece starts at step 3, so four raises bring it to 6, and the fifth finds no further row.
  for (let i = 0; i < 4; i++) raise(201);
  expect(raise(201).tips).toEqual([TIP_LADDER_TOP]);
  raise(202);
  expect(tiers()).toEqual([]);
  raise(203);
  expect(raise(203).last(SC1951_LegendInfoSchema)).toMatchObject({
    type: 1,
    LegendEquipInfo1: [{ LegendEquipInfo: [{ value: 6 }, { value: 3 }, { value: 4 }] }],
  });
  // At steps 6, 3 and 4, three pieces have reached step 3 and two have reached step 4. Both tiers
  // of critical damage count side by side; the higher doesn't replace the lower.
  expect(tiers().map(({ value }) => value)).toEqual([30, 60]);
  // 30 of the 35 shards and all 28 souls are spent, so a fourth piece isn't begun and the red dot
  // is out.
  expect(raise(204).heard(SC1951_LegendInfoSchema)).toEqual([]);
  expect([hero.count(LEGEND_SHARD), hero.count(LEGEND_SOUL), hero.redDots.Equipment_Legend]).toEqual([
    5, 0, 0,
  ]);
});
