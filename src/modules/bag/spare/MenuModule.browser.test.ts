/*
 * Opens the menu on a real stage and checks its place, its clicks and the action for a double
 * click. `MenuManager` is spied on to supply the lists, and `runAction` is a mock that shows what
 * was run on which record.
 */
import { beforeAll, expect, test, vi } from 'vitest';
import { type ItemInfo, ItemContainerTypeEnum } from '#proto/item';
import { GameEnum } from '../../../core/GameEnum';
import { itemInfo } from '../../../core/helpers/itemInfo';
import { giveModels } from '../../../core/testModels';
import { stage } from '../../../kit/stage/Stage';
import { pointer, testStage } from '../../../kit/testing/stage';
import { addLayers } from '../../../ui/layers';
import { fakeContent } from '../../../ui/testing/fakeContent';
import { MenuManager } from './MenuManager';
import { MenuModule } from './MenuModule';

const { ITEM_TIP_SHIYONG: USE, ITEM_TIP_XIAOHUI: DESTROY, EQUIP_TIP_CHUANDAI: WEAR } = GameEnum;
const runAction = vi.fn();
const record = (id: string) =>
  Object.assign(itemInfo(id), { itemContainerType: ItemContainerTypeEnum.BACKPACK }) as ItemInfo;

beforeAll(async () => {
  await testStage();
  await fakeContent();
  addLayers();
  giveModels({ props: { runAction } });
});

test('the menu stands beside the pointer, on the stage, and runs what is chosen', async () => {
  const menu = MenuModule.ins;
  // With an empty list the view still loads but hides itself again, so the first `show` serves to
  // wait for loading; later ones can be checked at once.
  const actions = vi.spyOn(MenuManager.ins, 'itemMenuArr').mockReturnValue([]);
  const item = record('I1');
  menu.show([item, { x: 100, y: 100 }]);
  await vi.waitFor(() => expect(menu.getView()).toBeDefined());
  expect(menu.isShow).toBe(false);

  actions.mockReturnValue([USE, DESTROY]);
  // Too low for the menu to fit below the pointer, so its bottom edge must meet the pointer's
  // height.
  menu.show([item, { x: 100, y: stage.height - 5 }]);
  const ui = menu.getView();
  expect([menu.isShow, ui.x > 100, ui.y + ui.height]).toEqual([true, true, stage.height - 5]);
  // The second row stands for the second action, `DESTROY`. The click needs the cell's middle in
  // stage coordinates.
  const [, second] = ui.list_main.cells;
  pointer(stage).click(second.localToGlobal(second.width / 2, second.height / 2));
  expect([runAction.mock.lastCall, menu.isShow]).toEqual([[DESTROY, item], false]);

  // The item's list still holds `USE` and `DESTROY`, and `USE` is the main one.
  menu.runMain(item);
  expect(runAction.mock.lastCall).toEqual([USE, item]);
  vi.spyOn(MenuManager.ins, 'equipMenuArr').mockReturnValue([WEAR, DESTROY]);
  // An id that counts as equipment goes to the other list, where `WEAR` is chosen.
  menu.runMain(record('E1'));
  expect(runAction.mock.lastCall?.[0]).toBe(WEAR);
});
