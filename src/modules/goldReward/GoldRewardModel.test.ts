/*
 * Checks which bosses the bounty model lists for a map, in what order, and how a hunt ends.
 */
import { create } from '@bufbuild/protobuf';
import { expect, test, vi } from 'vitest';
import { YBRewardMsgVoSchema } from '#proto/common';
import { giveModels, tableOf } from '../../core/testModels';
import { GoldRewardModel } from './GoldRewardModel';
import { GoldRewardVo } from './tables';

// The model imports UIManager, but nothing tested here calls it, so an empty object will do.
vi.mock('../../ui/UIManager', () => ({ UIManager: {} }));

test("the map's wanted bosses, the weakest first, once for each bounty that the server has told of", () => {
  const levels = { a: 60, b: 9, c: 40, d: 1, e: 2 };
  const monsterTemps = Object.fromEntries(Object.entries(levels).map(([id, lv]) => [id, { lv }]));
  // Boss a spawns twice and must still be listed once for its bounty.
  const spawns = [...'aabcde'].map((monstermodelid) => ({ monstermodelid }));
  giveModels({ scene: { currentMapID: '1', monsterMap: { 1: spawns }, monsterTemps } });
  const value = tableOf(GoldRewardVo, 'id', [
    {
      id: 1,
      bossid: ['a', 'b', 'elsewhere'],
      linkid: ['11', '12', '13'],
      rewardKinds: ['e_AddGold'],
      rewardParams: ['24'],
    },
    { id: 2, bossid: ['b', 'c', 'd'], linkid: ['21', '22', '23'] },
    { id: 3, bossid: ['e'], linkid: ['31'] },
  ]);
  const model = Object.defineProperty(new GoldRewardModel(), 'bounties', { value });
  model.GoldRewardInfo = [{ id: 1 }, { id: 2, killsMonsterId: ['d'] }].map((one) =>
    create(YBRewardMsgVoSchema, one),
  );
  // b (level 9) comes twice, for bounties 1 and 2, then c (40) and a (60). d is already killed,
  // and e belongs to bounty 3, which is not among the messages.
  expect(model.monsterListKill.map(({ id }) => id).join('')).toBe('bbca');
  expect(model.monsterListKill.at(-1)?.rewards).toEqual([{ of: 'gold', count: 24 }]);
  const hunt = model.huntFor('c');
  // Asked before the kill is added; the same hunt then has to notice the change in the model.
  const isRunning = [hunt.isRunning()];
  model.GoldRewardInfo[1].killsMonsterId.push('c');
  expect([...isRunning, hunt.isRunning()]).toEqual([true, false]);
  // b is named by both bounties, with links 12 and 21, and the later one wins.
  expect(model.monstIdToLink).toMatchObject({ a: 11, b: 21 });
});
