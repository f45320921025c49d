/*
 * Checks what a click on btn_2 leads to for a price in bound money or in gold, once just within
 * the player's means (500 and 20) and once a single unit above them.
 */
import { expect, test } from 'vitest';
import { giveModels } from '../../core/testModels';
import { testStage } from '../../kit/testing/stage';
import { addLayers } from '../../ui/layers';
import { fakeContent } from '../../ui/testing/fakeContent';
import { TreasureMapEnterModule } from './TreasureMapEnterModule';

await testStage();
await fakeContent();
addLayers();

test.each([
  ['consumBindMoney', 500, 'sells map2'],
  ['consumBindMoney', 501, 'sells 1 coinBag'],
  ['consumGold', 20, 'sells map2'],
  ['consumGold', 21, 'lacks gold'],
])('a map for %s %i: %s', (kind, amount, said) => {
  const heard: string[] = [];
  giveModels({
    props: { fast_coin_id: 'coinBag' },
    tips: {
      // Absent parts are filtered out: a plain sale of map2 reads "sells map2", while 1 missing
      // coin reads "sells 1 coinBag".
      showFastBuy: (id: string, _type = 0, missing?: number) =>
        heard.push(['sells', missing, id].filter(Boolean).join(' ')),
    },
    treasureMap: { getConfig: () => `${kind};${amount}`, treasureMapItemId: ['map1', 'map2'] },
    user: { userData: { bindMoney: 500, gold: 20 }, diamondNotEnoughTip: () => heard.push('lacks gold') },
  });
  const page = new TreasureMapEnterModule();
  // The page is set up directly, without being shown; the brackets reach the protected method.
  page['initMdr']();
  page.getView().btn_2.event('click');
  expect(heard).toEqual([said]);
});
