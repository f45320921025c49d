/*
 * Follows new items from the bag's change message to the fading of the first icon on the stage.
 * The test moves the timer itself, so it can look at the queue and the flights between two steps.
 */
import { create } from '@bufbuild/protobuf';
import { expect, test } from 'vitest';
import { ItemContainerTypeEnum, SC308_ItemChangeSchema } from '#proto/item';
import { EventEnum } from '../../../core/EventEnum';
import { itemInfo } from '../../../core/helpers/itemInfo';
import { MessageManager } from '../../../core/MessageManager';
import { giveModels } from '../../../core/testModels';
import { stage } from '../../../kit/stage/Stage';
import { testStage } from '../../../kit/testing/stage';
import { timer } from '../../../kit/time/Timer';
import { BagEffectModel } from './BagEffectModel';
import { BagFlyToTarget } from './BagFlyToTarget';

const { BACKPACK } = ItemContainerTypeEnum;

const flying = () => stage.children.filter((child) => child instanceof BagFlyToTarget);
const pass = (ms: number) => timer.update(timer.currTimer + ms);

test('the icons of new items fly to the bag one after another, and fade there', async () => {
  await testStage();
  giveModels({ props: { getPropVoByID: () => ({ icon: 'sword' }) }, user: { getGameSetVo() {} } });
  const flights = BagEffectModel.instance;
  flights.init();
  flights.bagBtnXY = { x: 500, y: 300 };
  // Five more than the queue holds; those beyond `maxLeng` are dropped.
  const add = Array.from({ length: 25 }, () => ({ ...itemInfo('I1'), itemContainerType: BACKPACK }));
  MessageManager.event(EventEnum.BAG_CHANGE, create(SC308_ItemChangeSchema, { add }));
  expect([flights.curItem.length, flying().length]).toEqual([flights.maxLeng, 0]);
  // Exactly one pause, so one of the 20 has left the queue and is on its way.
  pass(150);
  const [icon] = flying();
  expect([flights.curItem.length, flying().length]).toEqual([19, 1]);
  // At a speed of 0.03 the path is done in the 20th frame, so 25 are enough. The icon then rests
  // at 500 + 10, the button's place with its shift.
  for (let frame = 0; frame < 25; frame++) pass(16);
  expect([icon.x, icon.y]).toEqual([510, 300]);
  await expect.poll(() => (pass(100), icon.parent)).toBeNull();
});
