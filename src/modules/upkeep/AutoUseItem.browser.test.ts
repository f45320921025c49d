/*
 * Plays `AutoUseItem` through an invented clock and compares the log of what it did. Stubs for the
 * socket, scene and models write a word into `done`. Each expectation goes on from the clock,
 * cooldowns and last message that the one before has left, so their order matters.
 */
import { expect, test, vi } from 'vitest';
import { HOME_SCROLL } from '../../core/commonItems';
import { Global } from '../../core/Global';
import { SetType } from '../../core/SetType';
import { giveModels } from '../../core/testModels';
import { ClientSocket } from '../../net/ClientSocket';
import { SceneProxy } from '../../world/scene/SceneProxy';
import { AutoUseItem } from './AutoUseItem';

test('drinks, buys the next meanwhile, or tells; flees while a potion works, but not from the city', () => {
  let now = 100_000;
  vi.spyOn(Global, 'serverTime', 'get').mockImplementation(() => now);
  const done: string[] = [];
  // A purchase arrives at once here. The stub may name `held` before its declaration because it is
  // called only when frames are played.
  vi.spyOn(ClientSocket, 'send').mockImplementation(() => {
    done.push('buy');
    held.potion++;
  });
  vi.spyOn(SceneProxy.instance, 'sendUseHuiChengFu').mockImplementation(() => void done.push('flee'));
  const held: Record<string, number> = { potion: 1, [HOME_SCROLL]: 0 };
  const inBag = (id: string) => (held[id] ? { id } : undefined);
  let [isBuying, money, hasRoom] = [true, 5, true];
  // The shop's key has to match the row that `AutoUseItem` looks up, or nothing could be bought.
  const user = {
    suishenShop: { SUISHEN_I0100001: { shopId: 's', price: 5 } },
    checkMoneyEnough: (price: number) => money >= price,
    getGameSetVo: () => ({ value: '3000' }),
  };
  const scene = { currentMapID: 'city', mainMapId: 'city', checkShow: () => true };
  giveModels({
    user,
    scene,
    settings: {
      SetVo: {
        [SetType.keys.USE_MEDICINE]: { itemId: 'potion' },
      },
      isOn: () => isBuying,
    },
    props: {
      itemVos: { potion: { cdTime: '2000' }, great: { cdTime: '2000' } },
      getPropCount: (id: string) => held[id],
      getItemByID: inBag,
      // Prefers the strong potion whenever there is one, so a plain one in the log shows that the
      // strong one was spared.
      getItemOrLike: (id: string) => inBag('great') ?? inBag(id),
      hasRoom: () => hasRoom,
      makeRoom: () => false,
    },
    propsProxy: {
      mayUse: () => true,
      usePropByBaseID(id: string) {
        done.push(id === 'great' ? 'drink great' : 'drink');
        held[id]--;
      },
    },
    tips: { showTip: () => done.push('tell') },
  });
  const items = new AutoUseItem();
  items.isUseMedicine = Global.isSocketConnect = true;
  /** What happens in some seconds of frames. */
  const during = (seconds: number) => {
    // Steps of 50 ms, finer than the 200 ms between two looks. With a cooldown of 2000 he drinks
    // at 0, 2000 and 4000 and buys 200 ms after each, which gives three pairs in six seconds.
    for (const end = now + seconds * 1000; now < end; now += 50) {
      Global.currentTime = now;
      items.run();
    }
    return done.splice(0).join(' ');
  };

  // One that has to be bought comes no later.
  expect(during(6)).toBe('drink buy drink buy drink buy');
  // A strong one is kept for need.
  Object.assign(held, { potion: 2, great: 1 });
  const plain = during(1);
  held.potion = 0;
  const bought = during(3);
  items.isInNeed = true;
  expect([plain, bought, during(1)]).toEqual(['drink', 'buy drink buy', 'drink great']);
  isBuying = items.isInNeed = false;
  Object.assign(held, { potion: 0, great: 1 });
  // The message comes 1.8 seconds before the second stretch begins. That one lasts a single
  // second, so the pause of 3000 isn't over and the log stays empty.
  expect([during(3), during(1)]).toEqual(['drink great tell', '']);
  // Nor does he ask again and again for what can't be had.
  isBuying = true;
  hasRoom = false;
  expect(during(3)).toBe('tell');
  money = 0;
  expect(during(3)).toBe('tell');
  items.isUseMedicine = false;
  items.isUseBackItem = true;
  expect(during(3)).toBe('');
  scene.currentMapID = 'wood';
  // No shop opens over the fight.
  expect(during(3)).toBe('tell');
  held[HOME_SCROLL] = 1;
  expect(during(2)).toBe('flee');
  items.isUseMedicine = true;
  held.potion = 2;
  // The first drink ends that look, and the last flight's pause of 3000 still has a second to run.
  // He flees when it is over, drinks again 2000 ms after the first, and then has neither potion
  // nor money.
  expect(during(3)).toBe('drink flee drink tell');
});
