/*
 * Takes one notice through its life: shown without and with an activity, hidden by a map, closed
 * by an event, and clicked. The test keeps hold of the scene object behind the model, so it
 * changes the map there and then sends the event that makes the notice look again.
 */
import { beforeAll, expect, test, vi } from 'vitest';
import { EventEnum } from '../../../core/EventEnum';
import { GameEnum } from '../../../core/GameEnum';
import { MessageManager } from '../../../core/MessageManager';
import { giveModels } from '../../../core/testModels';
import { testStage } from '../../../kit/testing/stage';
import { addLayers } from '../../../ui/layers';
import { fakeContent } from '../../../ui/testing/fakeContent';
import type { HuodongTempVo } from '../../daily/HuodongTempVo';
import { NewActivityOpenModule } from './NewActivityOpenModule';

const exeLink = vi.fn();
const scene = { currentMap: { copyType: 0 }, isInLimitActivity: false, isFiledOrRareCopy: false };

beforeAll(async () => {
  await testStage();
  await fakeContent();
  addLayers();
  giveModels({ scene, assist: { exeLink } });
});

test('the notice leads to the activity, is not seen in a dungeon, and goes when that one is over', () => {
  const notice = new NewActivityOpenModule();
  const activity = { id: '7', huodongName: '论剑', iconUrl: '' } as HuodongTempVo;
  // No activity has been given before, so there is none to fall back on and nothing opens.
  notice.show();
  expect(notice.isShow).toBe(false);
  notice.show(activity);
  const ui = notice.getView();
  expect([ui.lb_name.text, ui.visible]).toEqual(['论剑', true]);
  scene.currentMap.copyType = GameEnum.MAP_COPY_TYPE_ARENA;
  MessageManager.event(EventEnum.MAP_COMPLETED);
  expect(ui.visible).toBe(false);
  for (const [id, isShown] of [
    ['8', true],
    ['7', false],
  ] as const) {
    // The id travels in an array. '8' belongs to another activity and leaves the notice open; '7'
    // is its own and closes it.
    MessageManager.event(EventEnum.NEW_ACTIVITY_CLOSE, [id]);
    expect(notice.isShow).toBe(isShown);
  }
  // The map is still an arena, so the notice is open but not visible; the click is sent straight
  // to the button.
  notice.show(activity);
  ui.btn_go.event('click');
  expect([exeLink.mock.calls, notice.isShow]).toEqual([[[GameEnum.OPEN, ['Daily', '3']]], false]);
});
