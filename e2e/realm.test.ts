/*
 * Changes one player directly in the realm, step by step, and waits after each step until his page
 * or his place has followed.
 */
import { expect, test } from 'vitest';
import { command } from '../realm/server/rules/commands';
import { trade } from '../realm/server/rules/trade';
import { sceneOf } from '../realm/server/scene/Scene';
import type * as requirements from '../src/core/helpers/requirements';
import { openRealm, playAs } from './playAs';

const realm = await openRealm();

test('the client follows the realm: through levels, a refusal, an instance and into the next day', async () => {
  const { player, inRealm } = await playAs(realm, { gold: 0 });
  const { common, state } = inRealm;
  const own = () => player.ask(({ user }) => [user.lv, user.userData?.power, user.currentExp]);

  const { power } = state;
  command(inRealm, '@exp 5000');
  expect([common.lv > 1, state.power > power]).toEqual([true, true]);
  await expect.poll(own).toEqual([common.lv, state.power, state.currentExp]);
  await player.shot('realm-grown');

  // He came without gold, so a price of a single coin is already too much, and the page must say
  // so.
  trade(inRealm, [{ of: 'heavenlyCoin', count: 1 }]);
  await player.seeText('天币不足');

  const scene = sceneOf(inRealm);
  const arrivals: string[] = [];
  const town = common.mapId;
  const arrived = () => void arrivals.push(common.mapId);
  // `arrived` notes the map at the moment he gets there, so a second arrival or a wrong map would
  // show in the list.
  scene.send(inRealm, scene.open('1003', { lasts: 10 * 60_000, arrived }));
  await expect.poll(() => arrivals).toEqual(['1003']);

  const isSecondDay = () =>
    player.use('/src/core/helpers/requirements.ts', ({ checkIsEnough }: typeof requirements) =>
      checkIsEnough(['checkOpenServerDay'], ['2']),
    );
  // 1440 minutes make a whole day, far beyond the ten that the instance lasts, so he must also be
  // back in town.
  command(inRealm, `@time ${24 * 60}`);
  await expect.poll(isSecondDay).toBe(true);
  await expect.poll(() => scene.travellerOf(inRealm)?.isReady).toBe(true);
  expect(common.mapId).toBe(town);
});
