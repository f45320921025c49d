import { expect, onTestFinished, test, vi } from 'vitest';
import { GameEnum } from '../../core/GameEnum';
import { Global } from '../../core/Global';
import { giveModels } from '../../core/testModels';
import { testStage } from '../../kit/testing/stage';
import { UIManager } from '../../ui/UIManager';
import { testField } from '../../world/auto/testField';
import { serverQuestions } from './feature';
import { ShobakShopItem } from './ShobakShopItem';
import { SiegeCopy } from './SiegeCopy';
import { TbSandCityExchange } from './tables';
import { ShobakTip, SiegeReward } from './terms';

await testStage();

test('before the palace of the siege, with nobody left in sight, he goes through the gate', () => {
  const { run } = testField();
  const { autoPlay, scene } = Global.model;
  onTestFinished(() => void Object.assign(scene, { currentMap: undefined, curCopy: undefined }));
  const startAutoMove = vi.spyOn(autoPlay, 'startAutoMove').mockReturnValue(true);
  const targetMapId = GameEnum.MAP_ID_SHOBAK_PALACE;
  const currentMap = { copyType: GameEnum.MAP_COPY_TYPE_SHOBAK };
  Object.assign(scene, { currentMapID: GameEnum.MAP_ID_SHOBAK, currentMap, curCopy: new SiegeCopy() });
  Object.assign(scene.teleportMap, { [scene.currentMapID]: [{ targetMapId, targetx: 5, targetY: 6 }] });
  autoPlay.startAutoFight();
  run(4000);
  expect(startAutoMove.mock.lastCall![0]).toMatchObject({ targetMap: targetMapId, x: 5, y: 6 });
});

test('who reads on when the siege ends is led to his reward afterwards, unless he has claimed it', () => {
  const { run } = testField();
  const shobak = { reward: 0 };
  const showTip = vi.fn();
  giveModels({ shobak, tips: { showTip } });
  vi.spyOn(UIManager, 'prepare').mockReturnValue(undefined);
  const isReading = vi.spyOn(UIManager, 'isOccupied', 'get');
  const questionsAfter = (reward: number) => {
    isReading.mockReturnValue(true);
    shobak.reward = SiegeReward.FIGHTERS;
    serverQuestions![ShobakTip.OVER](['']);
    run(8000);
    expect(showTip).not.toHaveBeenCalled();
    shobak.reward = reward;
    isReading.mockReturnValue(false);
    run(8000);
    return showTip.mock.calls.map(([id]) => id);
  };
  expect(questionsAfter(0)).toEqual([]);
  expect(questionsAfter(SiegeReward.FIGHTERS)).toEqual([ShobakTip.OVER]);
});

test('a discounted price and the one before it stand together over the middle of their button', () => {
  giveModels({ shobak: { score: 100, useless: [] } });
  const item = new ShobakShopItem();
  const priceOf = (consumeMagic: string, consumeMagicAtt: string) => {
    item.dataSource = Object.assign(new TbSandCityExchange(), { consumeMagic, consumeMagicAtt });
    const { x, width } = item.lb_price.parent!;
    return x + width / 2 - (item.btn_change.x + item.btn_change.width / 2);
  };
  const offsets = [priceOf('', '120'), priceOf('100', '80'), priceOf('50', '40'), priceOf('', '20')];
  for (const offset of offsets) expect(Math.abs(offset)).toBeLessThanOrEqual(1);
});
