import { expect, test } from 'vitest';
import { CS661_FengHaoSchema, SC661_FengHaoSchema } from '#proto/fenghao';
import {
  CS1960_EquipmentCollectInfoSchema,
  CS1961_EquipmentCollectActivateSchema,
  SC1960_EquipmentCollectInfoSchema,
  SC1961_EquipmentCollectActivateSchema,
} from '#proto/item';
import { equipmentDots, equipmentTables } from '../../../src/modules/equipment/tables';
import { inventoryOf } from '../items/Inventory';
import { handTo } from '../items/tradable';
import { rowsOf } from '../tables';
import { testRealm } from '../testRealm';

const MERIT = 'I1510001';
const TIP_LEVEL = 13;

test('a title takes its level and all its costs, and adds to the power', () => {
  const realm = testRealm();
  // He has the 100 coins that the first title costs but none of the merit item, so a request that
  // took the coins before it looked for the item would show in the balance.
  const poor = realm.play({ lv: 32, heavenlyCoin: 100 });
  expect(poor.ask(CS661_FengHaoSchema).last(SC661_FengHaoSchema)).toBeUndefined();
  expect(poor.player.state.heavenlyCoin).toBe(100);

  const hero = realm.play({ lv: 32, heavenlyCoin: 1000, items: { [MERIT]: 10 } });
  const { power } = hero.player.state;
  expect(hero.redDots[equipmentDots.titles]).toBe(1);
  expect(hero.ask(CS661_FengHaoSchema).last(SC661_FengHaoSchema)).toMatchObject({ fenghaoLv: 1 });
  expect([hero.player.state.heavenlyCoin, inventoryOf(hero.player).count(MERIT)]).toEqual([900, 9]);
  expect(hero.player.state.power).toBeGreaterThan(power);
  // The first title is his by now, and at level 32 the second is refused with a tip.
  expect(hero.ask(CS661_FengHaoSchema).tips).toEqual([TIP_LEVEL]);
});

test('the highest title is raised no further', () => {
  const hero = testRealm().play({ lv: 300, heavenlyCoin: 1e6, items: { [MERIT]: 99 } });
  hero.command('@title 10');
  expect(hero.ask(CS661_FengHaoSchema).last(SC661_FengHaoSchema)).toBeUndefined();
});

test('pieces count once owned, a stage goes step by step, and its reward is paid once', () => {
  const stages = rowsOf(equipmentTables.equipmentCollectVos);
  const [, { id, requiredItems, rewardPar }] = stages;
  const [reward, count] = rewardPar.split(',');
  const hero = testRealm().play({ lv: 30 });
  const inventory = inventoryOf(hero.player);
  const activate = () =>
    hero.ask(CS1961_EquipmentCollectActivateSchema, { id }).last(SC1961_EquipmentCollectActivateSchema)?.data
      ?.progress;
  const own = (pieces: string[]) => {
    // Each piece is gone again at once, so the stage can advance only by what was once owned, not
    // by what he holds.
    for (const piece of pieces) {
      hero.command(`@item ${piece} 1`);
      inventory.transaction(() => inventory.remove(piece, 1));
    }
  };
  const info = hero.ask(CS1960_EquipmentCollectInfoSchema).last(SC1960_EquipmentCollectInfoSchema);
  expect(info?.dataList).toHaveLength(stages.length);

  own(requiredItems.slice(0, 9));
  const { power } = hero.player.state;
  const before = inventory.count(reward);
  // Nine pieces carry the stage from 0 to 4, then to 8; a third request finds no further step
  // until the tenth piece counts.
  expect([activate(), activate(), activate()]).toEqual([4, 8, undefined]);
  expect(hero.player.state.power).toBeGreaterThan(power);
  // Also one that another player has handed over.
  const [last] = requiredItems.slice(9);
  inventory.transaction(() => handTo(hero.player, { id: last, realId: 'traded', count: 1, bind: false }));
  inventory.transaction(() => inventory.remove(last, 1));
  expect([activate(), activate()]).toEqual([10, undefined]);
  // `before` was read ahead of the first activation, so this sum covers all five requests: only
  // the step to 10 may pay.
  expect(inventory.count(reward)).toBe(before + Number(count));
});

test('the dot of the collection tells how many stages wait', () => {
  const hero = testRealm().play({ lv: 400 });
  const [first, second] = rowsOf(equipmentTables.equipmentCollectVos);
  const lit = [first, second].map(({ requiredItems }) => {
    for (const piece of requiredItems) hero.command(`@item ${piece} 1`);
    return hero.redDots[equipmentDots.collection];
  });
  // Nothing is activated in between, so the first stage still waits when the second joins it.
  expect(lit).toEqual([1, 2]);
});
