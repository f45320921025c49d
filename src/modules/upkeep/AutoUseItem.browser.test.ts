import { expect, test, vi } from 'vitest';
import { Global } from '../../core/Global';
import { SetType } from '../../core/SetType';
import { giveModels } from '../../core/testModels';
import { ClientSocket } from '../../net/ClientSocket';
import { SceneProxy } from '../../world/scene/SceneProxy';
import { AutoUseItem } from './AutoUseItem';

test('drinks what the bag holds, then buys or tells; flees while a potion works, but not from the city', () => {
  let now = 100_000;
  vi.spyOn(Global, 'serverTime', 'get').mockImplementation(() => now);
  const done: string[] = [];
  vi.spyOn(ClientSocket, 'send').mockImplementation(() => void done.push('buy'));
  vi.spyOn(SceneProxy.instance, 'sendUseHuiChengFu').mockImplementation(() => void done.push('flee'));
  let potions = 1;
  let isBuying = true;
  const user = {
    suishenShop: { SUISHEN_I0100001: { shopId: 's', price: 5 } },
    checkMoneyEnough: () => true,
    getGameSetVo: () => ({ value: '3000' }),
  };
  const scene = { currentMapID: 'city', mainMapId: 'city', checkShow: () => true };
  giveModels({
    user,
    scene,
    settings: { SetVo: { [SetType.keys.USE_MEDICINE]: { itemId: 'p' } }, isOn: () => isBuying },
    props: { itemVos: { p: { cdTime: '1000' } }, getPropCount: () => potions-- },
    propsProxy: { obstacleTo: () => 0, usePropByBaseID: () => done.push('drink') },
    tips: { showTip: () => done.push('tell') },
  });
  const items = new AutoUseItem();
  items.isUseMedicine = Global.isSocketConnect = true;
  /** What happens in some seconds of frames. */
  const during = (seconds: number) => {
    for (const end = now + seconds * 1000; now < end; now += 50) {
      Global.currentTime = now;
      items.run();
    }
    return done.splice(0).join(' ');
  };

  expect(during(1)).toBe('drink');
  potions = 0;
  expect(during(1)).toBe('buy');
  isBuying = false;
  for (const told of ['tell', '']) {
    potions = 0;
    expect(during(1)).toBe(told);
  }
  items.isUseMedicine = false;
  items.isUseBackItem = true;
  expect(during(3)).toBe('');
  scene.currentMapID = 'wood';
  expect(during(2)).toBe('flee');
});
