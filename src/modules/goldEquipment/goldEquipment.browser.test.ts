/*
 * Checks that the red dot and the marks on the page's buttons agree about which gold body has a
 * place for a spare helmet. The test fills the global model by hand, lets `start` register the
 * listeners, and then opens the page and reads the marks from a spy. The order matters: the
 * listeners must be there before the first event, and the spy before the page draws.
 */
import { expect, test, vi } from 'vitest';
import { ItemContainerTypeEnum } from '#proto/item';
import { standWithoutGame } from '../../../gallery/standWithoutGame';
import { EventEnum } from '../../core/EventEnum';
import { Global } from '../../core/Global';
import { itemInfo } from '../../core/helpers/itemInfo';
import { MessageManager } from '../../core/MessageManager';
import type { Node } from '../../kit/display/Node';
import { testStage } from '../../kit/testing/stage';
import { AppModule } from '../../ui/AppModule';
import { HongdianManager } from '../../ui/hongdian/HongdianManager';
import { UIHelper } from '../../ui/UIHelper';
import { start } from './feature';
import { GoldEquipmentMediator } from './GoldEquipmentMediator';
import { FILL_DOT } from './terms';

await testStage();
await standWithoutGame();

const { BACKPACK, HeroEquip1 } = ItemContainerTypeEnum;
const HELMET = 2;
const [LOW, LOWER, WORN] = ['E0020001', 'E0020000', 'E0020004'];

test('the dot for a spare piece shows which gold body has a place for it, and goes out once it lies there', () => {
  const { goldEquipment, props, systemPrem } = Global.model;
  // Every system counts as open, so that only the pieces decide the result.
  vi.spyOn(systemPrem, 'checkSysOpen').mockReturnValue(true);
  const marks = vi.spyOn(UIHelper, 'showBtnRedPoint');
  start();
  const [first, second, ...others] = goldEquipment.goldEquipmentArr;
  // Every set but the second holds the stronger LOW already, so the spare LOWER can have a place
  // only in the second.
  for (const set of [first, ...others]) set.equip[HELMET] = itemInfo(LOW);
  props.init();
  props.fill(HeroEquip1, [Object.assign(itemInfo(WORN), { position: HELMET, realId: 'worn' })]);
  // The stronger one would be taken from him again, and the realm refuses it.
  props.fill(BACKPACK, [
    Object.assign(itemInfo(LOWER), { position: 0, realId: 'spare' }),
    Object.assign(itemInfo(LOW), { position: 1, realId: 'lent', dispearTime: 9 }),
  ]);
  const isLit = () => {
    MessageManager.event(EventEnum.GOLD_EQUIPMENT_UPDATE);
    return HongdianManager.instance.checkIsShowHongDian(FILL_DOT);
  };
  expect(isLit()).toBe(true);
  const ui = AppModule.getInstance().showView(GoldEquipmentMediator, first.type)!.getView();
  // A button may be marked several times; the last call tells what it shows now.
  const isMarked = (button: Node) => marks.mock.calls.findLast(([node]) => node === button)?.[1];
  expect([ui.btnGold0, ui.btnGold1, ui.btnGold2].map(isMarked)).toEqual([false, true, false]);
  // With an equal piece in place the spare one is no longer stronger, so the dot must go out.
  second.equip[HELMET] = itemInfo(LOWER);
  expect(isLit()).toBe(false);
});
