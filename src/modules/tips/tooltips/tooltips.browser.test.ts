import { beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { type ItemInfo, ItemContainerTypeEnum } from '#proto/item';
import { bringSamplePlayer } from '../../../app/gallery/samplePlayer';
import { GameEnum } from '../../../core/GameEnum';
import { Global } from '../../../core/Global';
import { itemInfo } from '../../../core/helpers/itemInfo';
import { EquipVo } from '../../../core/tables/EquipVo';
import { ItemVo } from '../../../core/tables/ItemVo';
import { writeTable, writeTables } from '../../../core/tables/writeTable';
import { dialogs } from '../../../kit/display/DialogManager';
import type { Stage } from '../../../kit/stage/Stage';
import { pointer, testStage } from '../../../kit/testing/stage';
import { timer } from '../../../kit/time/Timer';
import { fakeContent } from '../../../ui/testing/fakeContent';
import { wearOut } from '../../../ui/testing/leftovers';
import { UIManager } from '../../../ui/UIManager';
import type { ItemTipMediator } from './ItemTipMediator';
import { TipManager } from '../TipManager';

const { BACKPACK, WAREHOUSE, HeroEquip1, ForSale } = ItemContainerTypeEnum;
const {
  ITEM_TIP_SHIYONG: USE,
  ITEM_TIP_XIAOHUI: DESTROY,
  ITEM_TIP_CUNRU: STORE,
  ITEM_TIP_QUCHU: TAKE_OUT,
  EQUIP_TIP_CHUANDAI: WEAR,
  EQUIP_TIP_XIEXIA: TAKE_OFF,
} = GameEnum;

const tips = TipManager.instance;
let stage: Stage;
let isWarehouseOpen = false;

beforeAll(async () => {
  stage = await testStage();
  await fakeContent();
  Global.initTable(
    writeTables([
      [
        'item_item_1',
        writeTable('item_item_1', ItemVo, [
          { id: 'I1', name: '药', useMenus: [USE, DESTROY].map(String), lv: 90 },
        ]),
      ],
      [
        'item_equip_1',
        writeTable('item_equip_1', EquipVo, [
          { id: 'E1', name: '剑', posStr: '1' },
          { id: 'E2', name: '卡', posStr: '0' },
          { id: 'E3', name: '名剑', posStr: '241' },
        ]),
      ],
    ]),
  );
  bringSamplePlayer();
  vi.spyOn(UIManager, 'isShow').mockImplementation((name) => isWarehouseOpen && name === 'WarehouseMdiator');
});
beforeEach(() => {
  dialogs.closeAll();
  isWarehouseOpen = false;
});

const held = (id: string, itemContainerType: ItemContainerTypeEnum, more: Partial<ItemInfo> = {}) =>
  Object.assign(itemInfo(id), { itemContainerType, realId: 'r', position: 1, ...more });

const tipView = () => (tips.curTooltip as ItemTipMediator).getView();

/** The actions of the open tooltip, from below. */
const actions = () =>
  tipView()
    .buttons.children.filter(({ visible }) => visible)
    .map(({ name }) => Number(name));

test.each<[string, string | ItemInfo, boolean, number[]]>([
  ['a template', 'I1', false, []],
  ['an item of the bag', held('I1', BACKPACK), false, [USE, DESTROY]],
  ['the same beside the warehouse', held('I1', BACKPACK), true, [STORE, USE, DESTROY]],
  ['an item of the warehouse', held('I1', WAREHOUSE), true, [TAKE_OUT]],
  ['an item on the market', held('I1', ForSale), false, []],
  ['a piece of the bag', held('E1', BACKPACK), true, [STORE, WEAR]],
  ['a piece that is used, not worn', held('E2', BACKPACK), false, [USE]],
  ['a sword for its own window', held('E3', BACKPACK), false, []],
  ['a worn piece', held('E1', HeroEquip1), false, [TAKE_OFF]],
  ['a piece of the warehouse', held('E1', WAREHOUSE), true, [TAKE_OUT]],
])('%s has its buttons', async (_name, item, warehouse, expected) => {
  isWarehouseOpen = warehouse;
  await tips.propsTip(item);
  expect(actions()).toEqual(expected);
});

test('a tap on the text closes it, a button that is refused does not', async () => {
  await tips.propsTip(held('I1', BACKPACK));
  const showTip = vi.spyOn(tips, 'showTip').mockReturnValue();
  const view = tipView();
  const tap = (node: typeof view.box_tips) => {
    const { x, y } = node.localToGlobal(30, 20);
    pointer(stage).click({ x, y });
  };
  tap(view.buttons.children[0]);
  expect([showTip.mock.calls, view.isPopup]).toEqual([[[401, null, 90]], true]);
  tap(view.box_tips);
  expect(view.isPopup).toBe(false);
});

test('tooltips stay on the stage and leave nothing behind', async () => {
  pointer(stage).move({ x: stage.width - 5, y: stage.height - 5 });
  const limited = held('I1', BACKPACK, { dispearTime: Global.serverTime + 60_000 });
  let time = 1e7;
  const [early, late] = await wearOut({
    open() {
      void tips.propsTip(limited);
      return tips.curTooltip;
    },
    close: () => tips.hideTips(1),
    frames() {
      for (let i = 0; i < 3; i++) timer.update((time += 500));
      stage.draw();
    },
  });
  expect(late).toEqual(early);
  await tips.propsTip(limited);
  const { x, y, displayWidth, displayHeight } = tips.curTooltip!.getView();
  expect(Math.min(x, y)).toBeGreaterThanOrEqual(0);
  expect([x + displayWidth <= stage.width, y + displayHeight <= stage.height]).toEqual([true, true]);
});
