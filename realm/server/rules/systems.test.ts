import { expect, test } from 'vitest';
import { GameEnum } from '../../../src/core/GameEnum';
import { testRealm } from '../testRealm';
import { demandOpen, isOpen } from './systems';

const { ID_BAG, ID_VIP } = GameEnum;
const WITHOUT_ROW = 9999;

test('a system is open by the terms of its row, and never without one', () => {
  const hero = testRealm().play();
  const open = () => [ID_BAG, ID_VIP, WITHOUT_ROW].filter((id) => isOpen(hero.player, id));
  expect(open()).toEqual([ID_BAG]);
  expect([demandOpen(hero.player, ID_VIP), demandOpen(hero.player, WITHOUT_ROW)]).toEqual([false, false]);
  expect(hero.tips).toEqual([13, 21]);
  hero.command('@level 80');
  expect(open()).toEqual([ID_BAG, ID_VIP]);
});
