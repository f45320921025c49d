import { expect, test, vi } from 'vitest';
import { EventEnum } from '../../core/EventEnum';
import { MessageManager } from '../../core/MessageManager';
import { giveModels } from '../../core/testModels';
import { timer } from '../../kit/time/Timer';
import { TaskProxy } from './TaskProxy';

test('the main line does not lead out of a dungeon, and goes on behind it', () => {
  vi.spyOn(timer, 'now').mockImplementation(() => timer.currTimer);
  const aWhile = () => timer.update(timer.currTimer + 1000);
  const goOnTask = vi.fn(() => true);
  const scene = { checkShow: () => false, delSelObj() {} };
  giveModels({ scene, user: { goOnTask }, autoPlay: {} });
  TaskProxy.instance.continueTask();
  aWhile();
  aWhile();
  expect(goOnTask).not.toHaveBeenCalled();

  scene.checkShow = () => true;
  MessageManager.event(EventEnum.Exit_COPY);
  aWhile();
  MessageManager.event(EventEnum.Exit_COPY);
  aWhile();
  expect(goOnTask).toHaveBeenCalledTimes(1);
});
