import { beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { bringSamplePlayer } from '../../../gallery/samplePlayer';
import { gameWindows } from '../../app/game/features';
import { EventEnum } from '../../core/EventEnum';
import { Global } from '../../core/Global';
import { MessageManager } from '../../core/MessageManager';
import { TbValue } from '../../core/tables/simpleRecords';
import { writeTable, writeTables } from '../../core/tables/writeTable';
import { giveModels } from '../../core/testModels';
import { dialogs } from '../../kit/display/DialogManager';
import type { Node } from '../../kit/display/Node';
import type { Stage } from '../../kit/stage/Stage';
import { pointer, testStage } from '../../kit/testing/stage';
import { AppModule } from '../../ui/AppModule';
import { fillAnew } from '../../ui/frame/fillAnew';
import { addLayers } from '../../ui/layers';
import { fakeContent } from '../../ui/testing/fakeContent';
import { UIEnum } from '../../ui/UIEnum';
import { UIManager } from '../../ui/UIManager';
import { registerWindows, anyWindow } from '../../ui/windows';
import { BagExtendTipMediator } from './BagExtendTipMediator';
import { BagMediator } from './BagMediator';
import { PropsProxy } from './PropsProxy';
import { BagExtendsVo } from './tables';

const app = AppModule.getInstance();
let stage: Stage;

beforeAll(async () => {
  stage = await testStage();
  await fakeContent();
  Global.initTable(
    writeTables([
      [
        'unlike_serverConfig_1',
        writeTable('unlike_serverConfig_1', TbValue, [
          { id: 'bagNumMax', value: '100' },
          { id: 'storeNumMax', value: '80' },
        ]),
      ],
      [
        'beibaokuochong_1',
        writeTable(
          'beibaokuochong_1',
          BagExtendsVo,
          Array.from({ length: 100 }, (_, i) => ({ id: i + 1, costValue: i < 70 ? 2 : 1000 })),
        ),
      ],
    ]),
  );
  addLayers();
  bringSamplePlayer();
  registerWindows(gameWindows);
});
beforeEach(() => {
  dialogs.closeAll();
  UIManager.hide(UIEnum.BAG);
  giveModels({ rewardCard: { isPrevilegeValid: () => true } });
  Object.assign(Global.model.user.userData!, { packIndex: 60, gold: 2680 });
});

function click(node: Node) {
  const { x, y } = node.localToGlobal(node.width / 2, node.height / 2);
  pointer(stage).click({ x, y });
}

async function openBag(...button: string[]) {
  if (button.length) UIManager.jumpPage(UIEnum.BAG, 1, button);
  else UIManager.show(UIEnum.BAG);
  await vi.waitFor(() => expect(UIManager.isShow(UIEnum.BAG)).toBe(true));
  return app.fetchView(BagMediator)!.getView();
}

test('every opening begins with all items, and without the warehouse', async () => {
  let ui = await openBag();
  expect([ui.list_0.length, ui.list_0.getItem(60)]).toEqual([102, expect.objectContaining({ lock: true })]);
  click(ui.item1);
  expect([ui.list_0.visible, ui.list_1.visible]).toEqual([false, true]);
  click(ui.btn_cangku);
  expect(UIManager.isShow(anyWindow('WarehouseMdiator'))).toBe(true);
  click(ui.btn_close);
  expect([UIManager.isShow(anyWindow('WarehouseMdiator')), UIManager.isShow(UIEnum.BAG)]).toEqual([
    false,
    false,
  ]);
  ui = await openBag();
  expect([ui.list_0.visible, UIManager.isShow(anyWindow('WarehouseMdiator'))]).toEqual([true, false]);
});

test('without the privilege the warehouse opens beside its keeper only, and closes anywhere', async () => {
  const showTip = vi.spyOn(Global.model.tips, 'showTip').mockReturnValue();
  const isNear = vi.spyOn(Global.model.task, 'isNear').mockReturnValue(false);
  giveModels({ rewardCard: { isPrevilegeValid: () => false } });
  const { btn_cangku } = await openBag();
  const press = () => {
    click(btn_cangku);
    return UIManager.isShow(anyWindow('WarehouseMdiator'));
  };
  expect([press(), showTip.mock.lastCall?.[0]]).toEqual([false, 747]);
  await openBag('btn_cangku');
  expect(UIManager.isShow(anyWindow('WarehouseMdiator'))).toBe(true);
  expect(press()).toBe(false);
  isNear.mockReturnValue(true);
  expect([press(), showTip.mock.calls.length]).toEqual([true, 1]);
});

test('the warehouse stays open when the page around the bag is filled anew', async () => {
  const ui = await openBag();
  const page = app.fetchView(BagMediator)!;
  const isOpenAfter = () => {
    fillAnew(ui, () => {
      page.hide();
      page.show();
    });
    return UIManager.isShow(anyWindow('WarehouseMdiator'));
  };
  expect(isOpenAfter()).toBe(false);
  click(ui.btn_cangku);
  expect(isOpenAfter()).toBe(true);
});

test('a top-up that was paid while the line was down shows with the next connection', async () => {
  const { lb_money3 } = await openBag();
  Global.model.user.userData!.gold = 5000;
  MessageManager.event(EventEnum.RECONNECTED);
  expect(lb_money3.text).toBe('5000');
});

test('cells are bought by fives, as many as there are, for gold that the player has', async () => {
  const buy = vi.spyOn(PropsProxy.instance, 'sendExtendGrid').mockReturnValue();
  const showTip = vi.spyOn(Global.model.tips, 'showTip').mockReturnValue();
  Global.model.user.userData!.packIndex = 63;
  click((await openBag()).btn_add);
  const ui = app.fetchView(BagExtendTipMediator)!.getView();
  const reads = () => [ui.lb_num.text, ui.lb_money.text];
  expect(reads()).toEqual(['5', '10']);
  click(ui.btn_less);
  click(ui.btn_add);
  expect(reads()).toEqual(['10', '3014']);
  click(ui.lb_max);
  expect(ui.lb_num.text).toBe('35');
  click(ui.btn_sure);
  expect([buy.mock.calls, showTip.mock.lastCall?.[0], ui.isPopup]).toEqual([[], 153, false]);

  click((await openBag()).btn_add);
  click(ui.btn_sure);
  expect(buy.mock.calls).toEqual([[68]]);
});
