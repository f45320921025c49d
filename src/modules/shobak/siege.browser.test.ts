import { expect, onTestFinished, test, vi } from 'vitest';
import { GameEnum } from '../../core/GameEnum';
import { Global } from '../../core/Global';
import { testStage } from '../../kit/testing/stage';
import { testField } from '../../world/auto/testField';
import { SiegeCopy } from './SiegeCopy';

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
