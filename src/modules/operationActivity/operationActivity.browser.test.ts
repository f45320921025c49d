/*
 * Plays one visit to the operation window: opening by a reply, a resumed connection, closing and
 * coming back, then a double click in the shop. Sending is stubbed, so requests are only counted
 * and the one reply is made by hand. The steps build on each other and share one window.
 */
import { create } from '@bufbuild/protobuf';
import { expect, test, vi } from 'vitest';
import {
  CS819_MysteryShopOptSchema,
  CS844_ActivityShowSubTabSchema,
  SC844_ActivityShowSubTabSchema,
} from '#proto/activity';
import { standWithoutGame } from '../../../gallery/standWithoutGame';
import { EventEnum } from '../../core/EventEnum';
import { Global } from '../../core/Global';
import { MessageManager } from '../../core/MessageManager';
import { pointer, testStage } from '../../kit/testing/stage';
import { ClientSocket } from '../../net/ClientSocket';
import { UIEnum } from '../../ui/UIEnum';
import { UIManager } from '../../ui/UIManager';
import { UiModel } from '../../ui/UiModel';
import type { OADiscountShopMediator } from './shops/OADiscountShopMediator';
import type { OAIntegralRankMediator } from './shows/OAIntegralRankMediator';
import { OperationActivityViewType as Kind } from './terms';

const FAIR = 23;

const mouse = pointer(await testStage());
await standWithoutGame();
const sent = vi.spyOn(ClientSocket, 'send').mockReturnValue();
/**
 * Compares the schema object itself, the first argument of `send`.
 */
const countOf = (schema: unknown) => sent.mock.calls.filter(([one]) => one === schema).length;
const { operationActivityProxy, tips, user } = Global.model;

async function pageOf<P>(name: string) {
  // Pages are imported on demand, so one may not exist yet right after the call that leads to it.
  await vi.waitFor(() => expect(UiModel.allMdr[name]?.isShow).toBe(true));
  return UiModel.allMdr[name] as P;
}

test('its window keeps what the player looks at, knows what waits after a return, and sells one new shelf', async () => {
  operationActivityProxy.sendShowSubTab(FAIR);
  const list = ['yyhd03', 'yyhd07'].map((key) => ({ key, value: 0 }));
  // The brackets reach a private method. The panel must equal the one just asked for, or the reply
  // is dropped; `isTryOpen`, set by the request, makes it open the window.
  operationActivityProxy['onShowSubTab'](create(SC844_ActivityShowSubTabSchema, { panelType: FAIR, list }));
  const rank = await pageOf<OAIntegralRankMediator>('OAIntegralRankMediator');
  rank.getView().btn_rank.event('click');
  MessageManager.event(EventEnum.RESUMED);
  expect(rank.getView().ranking.visible).toBe(true);

  const window = UIManager.allModuleInstance[UIEnum.OPERATION_ACTIVITY]!;
  window.hide();
  const before = countOf(CS844_ActivityShowSubTabSchema);
  // `hide` has cleared the panel number. The one new request proves that it was restored, as
  // `askTabs` sends nothing for 0.
  window.comeBack();
  expect(countOf(CS844_ActivityShowSubTabSchema)).toBe(before + 1);
  // As he has left it.
  expect(rank.getView().ranking.visible).toBe(true);

  window.hide();
  window.jump(Kind.DISCOUNT_SHOP);
  const shop = await pageOf<OADiscountShopMediator>('OADiscountShopMediator');
  user.userData!.gold = 1000;
  // The question has been switched off.
  vi.spyOn(tips, 'showTip').mockImplementation((_id, answer) => answer?.(true));
  const { btn_refresh: refresh } = shop.getView();
  // Both clicks hit the middle of the button, and each question is answered yes at once, yet only
  // one request may go out.
  mouse.doubleClick(refresh.localToGlobal(refresh.width / 2, refresh.height / 2));
  expect(countOf(CS819_MysteryShopOptSchema)).toBe(1);
  window.hide();
});
