/*
 * Plays one hold on an open 60 by 60 map, from press through two drags to release, against a real
 * stage and stubbed models. The walk is observed as the targets handed to the path finder, so no
 * character moves.
 */
import { expect, test, vi } from 'vitest';
import { EventEnum } from '../../../core/EventEnum';
import { MessageManager } from '../../../core/MessageManager';
import { giveModels } from '../../../core/testModels';
import { pointer, testStage } from '../../../kit/testing/stage';
import { timer } from '../../../kit/time/Timer';
import { addLayers } from '../../../ui/layers';
import { MapEditorConfig } from '../../../world/map/MapEditorConfig';
import { MapModel } from '../../../world/map/MapModel';
import { testGrid } from '../../../world/map/testGrid';
import { SceneModel } from '../../../world/scene/SceneModel';
import { MainRockerPhoneMediator } from './MainRockerPhoneMediator';

const SIZE = 60;
const HOLD = { x: 300, y: 500 };

test('the stick stands where he holds the map, follows his finger and leads him that way until he lets go', async () => {
  const stage = await testStage();
  addLayers();
  const grid = testGrid(...Array.from({ length: SIZE }, () => '.'.repeat(SIZE)));
  MapModel.instance.build({ config: new MapEditorConfig(grid), miniMap: '', trigger: null });
  const [walk, tryPick] = [vi.fn(), vi.fn()];
  // Without components there is no cast to wait for and no path to stop, which is why autoPlay can
  // stay empty.
  const player = { positionComponent: { tile_x: 30, tile_y: 30 }, getComponent: () => undefined };
  giveModels({
    autoPlay: {},
    drops: { tryPick },
    entityMgr: { getMainChar: () => player },
    systems: { findPathSystem: { currMapFindPath: (_: null, to: object) => walk(to) } },
  });

  const stick = new MainRockerPhoneMediator();
  stick.show();
  const { content, img_dir: arrow, btn_control: knob } = stick.getView();
  const finger = pointer(stage);
  const drag = (x: number, y: number) => {
    finger.move({ x: HOLD.x + x, y: HOLD.y + y });
    // The stick reads the finger in a frame loop, so moving the pointer does nothing until the
    // timer advances.
    timer.update(timer.currTimer + 50);
  };
  // The finger must be there before the press event, because the handler measures its offset at
  // once; zero offset means no direction and no walk.
  finger.move(HOLD);
  Object.assign(SceneModel.instace.mouseDownPos, HOLD);
  MessageManager.event(EventEnum.ROCK_MOUSE_DOWN);
  expect([content.visible, content.x, content.y, arrow.visible]).toEqual([true, HOLD.x, HOLD.y, false]);
  expect(walk).not.toHaveBeenCalled();

  drag(40, 0);
  expect([arrow.visible, arrow.rotation]).toEqual([true, 90]);
  // 40 pixels lie within the ring's radius of 52, so the knob's centre is right under the finger.
  expect([knob.x, knob.y]).toEqual([40 - knob.width / 2, -knob.height / 2]);
  // From tile 30 the target is 11 tiles ahead, here and in the upward drag that ends at 19.
  expect(walk.mock.lastCall).toEqual([{ x: 41, y: 30 }]);
  drag(0, -40);
  expect([arrow.rotation, walk.mock.lastCall]).toEqual([0, [{ x: 30, y: 19 }]]);

  MessageManager.event(EventEnum.ROCK_MOUSE_UP);
  expect([content.visible, tryPick.mock.calls.length, SceneModel.instace.isRockerMoving]).toEqual([
    false,
    1,
    false,
  ]);
  // After release the same drag must add no call, which shows that the loop has ended.
  const { length } = walk.mock.calls;
  drag(40, 0);
  expect(walk).toHaveBeenCalledTimes(length);
});
