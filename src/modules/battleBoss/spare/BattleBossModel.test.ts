import { expect, test } from 'vitest';
import { giveModels } from '../../../core/testModels';
import { BattleBossModel } from './BattleBossModel';

test('a better boss is the last that the player may visit, and two bosses are marked at most', () => {
  const boss = (id: string, canEnter: boolean) => ({
    id,
    type: 1,
    index: Number(id),
    checkCanEnter: () => canEnter,
  });
  giveModels({ tabBase: { tbFieldBossData: [boss('1', true), boss('2', true), boss('3', false)] } });
  const bosses = new BattleBossModel();
  // From 1 the better boss is 2, as 3 bars entry; from 2 there is none, as he is himself the best.
  expect([bosses.getBetterFieldBoss('1', 1)?.id, bosses.getBetterFieldBoss('2', 1)]).toEqual([
    '2',
    undefined,
  ]);
  for (const id of ['a', 'b', 'c']) bosses.updateHongdianBossId(id);
  // The third mark pushes out the oldest.
  expect(bosses.showHongdianBossIds).toEqual(['b', 'c']);
});
