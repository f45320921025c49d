/*
 * Plays one bounty from start to finish in a test field: no rows at first, then the search for the
 * boss, the kill, the announcement and the payment. The steps share one hero's state, so their
 * order matters.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { SC204_ShowTvSchema } from '#proto/chat';
import * as common from '#proto/common';
import { mainTask } from '../../content/tables/tasks/story';
import { fighterOf } from '../combat/PlayerFighter';
import { strike } from '../combat/strike';
import { field, kindOf } from '../combat/testField';

afterEach(() => void vi.restoreAllMocks());

test('a wanted boss is found, his death is announced, and his bounty is paid once', () => {
  const { join, spawn } = field();
  const [hero, onlooker, other] = [join({ lv: 40 }), join(), join()];
  const monsterId = kindOf('黑风寨主');
  const seek = () =>
    hero
      .ask(common.CS2332_GetYBRewardTaskXYSchema, { monsterId })
      .last(common.SC2332_GetYBRewardTaskXYSchema);
  const claim = () => {
    const before = hero.state.gold;
    return hero.ask(common.CS2331_GetYBRewardSchema, { id: 1 }).state.gold - before;
  };
  expect(hero.ask(common.CS2330_GetYBRewardInfoSchema).last(common.SC2330_GetYBRewardInfoSchema)?.vo).toEqual(
    [],
  );

  hero.command(`@task ${mainTask('寨主伏诛')}`);
  // The boss hasn't been spawned yet, so the reply carries no position and the map id is empty.
  expect(seek()).toMatchObject({ mapId: '', isAllKill: false });
  const boss = spawn('黑风寨主', 4);
  expect(seek()).toMatchObject({ mapId: '1002', spriteId: boss.id, point: boss.tile });
  expect(claim()).toBe(0);

  // Somebody else has hurt it more.
  strike(fighterOf(other.player), [boss], { skillId: '110000', amount: boss.hp - 1 });
  // `boss.hp` is read anew here, after the first strike, so the amount is what that one has left
  // him.
  strike(fighterOf(hero.player), [boss], { skillId: '110000', amount: boss.hp });
  expect(hero.last(common.SC2330_GetYBRewardInfoSchema)?.vo[0].killsMonsterId).toEqual([monsterId]);
  expect(onlooker.last(SC204_ShowTvSchema)?.tvIdPars).toContain('黑风寨主');
  // The elements are evaluated from left to right: the first claim pays 30 gold, the second finds
  // the bounty claimed and pays 0.
  expect([seek()?.isAllKill, claim(), claim()]).toEqual([true, 30, 0]);
});
