/*
 * Checks the loading window in three situations: naming its phase, staying below a dialog that was
 * open first, and staying up until the main screen's parts have arrived. Events and the timer are
 * driven by hand, so the order of the calls decides what each test sees.
 */
import { beforeAll, expect, test } from 'vitest';
import { contributions } from '../../core/contributions';
import { EventEnum } from '../../core/EventEnum';
import { MessageManager } from '../../core/MessageManager';
import { Dialog } from '../../kit/display/Dialog';
import { dialogs } from '../../kit/display/DialogManager';
import { testStage } from '../../kit/testing/stage';
import { timer } from '../../kit/time/Timer';
import type { MainPart } from '../../ui/main/MainPart';
import { fakeContent } from '../../ui/testing/fakeContent';
import { UIBase, type WindowClass } from '../../ui/UIBase';
import { UIEnum } from '../../ui/UIEnum';
import { UIManager } from '../../ui/UIManager';
import { registerWindows } from '../../ui/windows';
import { start } from './feature';
import { LoadingMediator } from './LoadingMediator';

beforeAll(async () => {
  await testStage();
  await fakeContent();
});

test('it names the phase, also the one that began before it was there', async () => {
  registerWindows({ [UIEnum.LOADING]: async () => LoadingMediator });
  // The phase goes along as a parameter, because a `LOADING_TIP` sent now would come before the
  // window listens.
  UIManager.show(UIEnum.LOADING, 1);
  await expect.poll(() => UIManager.isShow(UIEnum.LOADING)).toBe(true);
  const { lb_text3: text } = (UIManager.allModuleInstance[UIEnum.LOADING] as LoadingMediator).getView();
  // The percentage is rounded down: 0.456 gives 45.
  MessageManager.event(EventEnum.LOAD_PROGRESS, 0.456);
  expect(text.text).toBe('加载游戏主程序...45%');
  MessageManager.event(EventEnum.LOADING_TIP, 4);
  MessageManager.event(EventEnum.LOAD_PROGRESS, 0.6);
  expect(text.text).toBe('加载场景资源...60%');
});

test('a box that was there before it lies above it', () => {
  // With a dialog open, the window takes zOrder 999 instead of 2000 while it is built.
  new Dialog().popup();
  const loading = new LoadingMediator();
  loading.show();
  expect(loading.getView().zOrder).toBeLessThan(dialogs.zOrder);
  dialogs.closeAll();
});

test('behind it nobody sees a map without the main screen', async () => {
  let arrive = (_type: WindowClass) => {};
  // The load stays pending until the test calls `arrive`, which gets its real function only once
  // `load` has run.
  const part = { load: () => new Promise<WindowClass>((done) => (arrive = done)) };
  contributions.mainParts = [part as MainPart];
  void UIManager.mainParts.load();
  start();
  MessageManager.event(EventEnum.MAP_LEFT);
  MessageManager.event(EventEnum.MAP_SHARP);
  // The map is ready and time has passed, but the main part is still on its way, so the window
  // must stay.
  timer.update(timer.currTimer + 100);
  expect(UIManager.isShow(UIEnum.LOADING)).toBe(true);
  arrive(UIBase);
  await expect
    .poll(() => {
      // Each try moves the timer on by 16, so that whatever waits for it gets its turn.
      timer.update(timer.currTimer + 16);
      return UIManager.isShow(UIEnum.LOADING);
    })
    .toBe(false);
});
