/*
 * Drives a resolve page through presses on its button and changes of the bag, and counts the
 * requests that it sends. `sendResolve` is a spy that does nothing, so no answer comes by itself.
 * The test plays the server: it changes the bag and then dispatches `BAG_CHANGE`, which is what
 * the page listens to.
 */
import { expect, test, vi } from 'vitest';
import { ItemContainerTypeEnum } from '#proto/item';
import { standWithoutGame } from '../../../gallery/standWithoutGame';
import { EventEnum } from '../../core/EventEnum';
import { Global } from '../../core/Global';
import { itemInfo } from '../../core/helpers/itemInfo';
import { MessageManager } from '../../core/MessageManager';
import { testStage } from '../../kit/testing/stage';
import { SwordResolveMediator } from '../../modules/sword/SwordResolveMediator';
import { baseSwords } from '../../modules/sword/tables';
import { AppModule } from '../AppModule';

const { BACKPACK } = ItemContainerTypeEnum;
await testStage();
await standWithoutGame();

test('a second press before the answer takes no piece that he will wear, whatever else comes into the bag', () => {
  const { props, user, userProxy } = Global.model;
  const [SWORD, POTION] = [baseSwords[0], 'I0100001'];
  const put = (id: string, position: number) =>
    props.put(Object.assign(itemInfo(id), { itemContainerType: BACKPACK, position, realId: `r${position}` }));
  vi.spyOn(user, 'lv', 'get').mockReturnValue(200);
  props.init();
  put(SWORD, 0);
  put(SWORD, 1);
  const send = vi.spyOn(userProxy, 'sendResolve').mockReturnValue();
  const { btn_resolve: button } = AppModule.getInstance().showView(SwordResolveMediator)!.getView();
  const press = () => {
    button.event('click');
    return send.mock.calls.length;
  };
  // Two swords are held and one is spare, so the first press sends at once. The second finds the
  // page still waiting and adds nothing.
  expect([press(), press()]).toEqual([1, 1]);
  put(POTION, 2);
  // The potion leaves the count of swords at 2, the number noted when sending, so the wait goes
  // on.
  MessageManager.dispatcher.event(EventEnum.BAG_CHANGE);
  expect(press()).toBe(1);
  props.take(BACKPACK, 1, props.allBags.get(1)!);
  MessageManager.dispatcher.event(EventEnum.BAG_CHANGE);
  // Now he is asked: it is the one that he had better wear.
  const ask = vi.spyOn(Global.model.tips, 'showAlert').mockReturnValue();
  expect([press(), ask.mock.calls.length]).toEqual([1, 1]);
});
