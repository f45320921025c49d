/*
 * Runs the popup on a test stage with stubbed models, and replaces `Turns.isFighting` to hold it
 * back and then let it through. The stubs and the steps share the `bag` array, so taking the sword
 * out of it is how the piece goes missing.
 */
import { beforeAll, expect, test } from 'vitest';
import { EventEnum } from '../../core/EventEnum';
import { MessageManager } from '../../core/MessageManager';
import { giveModels } from '../../core/testModels';
import { testStage } from '../../kit/testing/stage';
import { addLayers } from '../../ui/layers';
import { Turns } from '../../ui/Turns';
import { ToSaleMediator } from './ToSaleMediator';

beforeAll(async () => {
  (await testStage()).start();
  addLayers();
});

test('no sale is suggested of a piece that has gone while the suggestion waited for the end of a fight', () => {
  const bag = ['sword'];
  const toSaleBuy: { curSaleItem?: { id: string } } = {};
  const props = {
    getIsHasInBagByItemInfo: ({ id }: { id: string }) => bag.includes(id),
    getEquipVoById: () => undefined,
    getPropVoByID: () => undefined,
  };
  giveModels({ toSaleBuy, props, user: { getGameSetVo: () => ({ value: '60' }) } });
  const popup = new ToSaleMediator();
  const suggest = (id: string) => {
    Turns.isFighting = () => true;
    toSaleBuy.curSaleItem = { id };
    popup.show();
  };
  // `showWaiting` is called by hand, since replacing `isFighting` alone tells nobody that the
  // fight is over.
  const endFight = () => {
    Turns.isFighting = () => false;
    Turns.showWaiting();
    return popup.isShow;
  };
  suggest('sword');
  expect(endFight()).toBe(true);
  popup.hide();
  suggest('sword');
  bag.pop();
  expect([endFight(), toSaleBuy.curSaleItem]).toEqual([false, undefined]);

  // Nor does anything go on waiting for it.
  bag.push('sword');
  suggest('sword');
  bag.pop();
  // The event comes while the sword is out of the bag. It is back before the fight ends, so a wait
  // that still stood would open the popup.
  MessageManager.dispatcher.event(EventEnum.BAG_CHANGE);
  bag.push('sword');
  expect([endFight(), toSaleBuy.curSaleItem]).toEqual([false, undefined]);
});
