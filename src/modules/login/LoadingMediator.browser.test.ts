import { beforeAll, expect, test } from 'vitest';
import { EventEnum } from '../../core/EventEnum';
import { MessageManager } from '../../core/MessageManager';
import { Dialog } from '../../kit/display/Dialog';
import { dialogs } from '../../kit/display/DialogManager';
import { testStage } from '../../kit/testing/stage';
import { fakeContent } from '../../ui/testing/fakeContent';
import { UIEnum } from '../../ui/UIEnum';
import { UIManager } from '../../ui/UIManager';
import { registerWindows } from '../../ui/windows';
import { LoadingMediator } from './LoadingMediator';

beforeAll(async () => {
  await testStage();
  await fakeContent();
});

test('it names the phase, also the one that began before it was there', async () => {
  registerWindows({ [UIEnum.LOADING]: async () => LoadingMediator });
  UIManager.show(UIEnum.LOADING, 1);
  await expect.poll(() => UIManager.isShow(UIEnum.LOADING)).toBe(true);
  const { lb_text3: text } = (UIManager.allModuleInstance[UIEnum.LOADING] as LoadingMediator).getView();
  MessageManager.event(EventEnum.LOAD_PROGRESS, 0.456);
  expect(text.text).toBe('加载游戏主程序...45%');
  MessageManager.event(EventEnum.LOADING_TIP, 4);
  MessageManager.event(EventEnum.LOAD_PROGRESS, 0.6);
  expect(text.text).toBe('加载场景资源...60%');
});

test('a box that was there before it lies above it', () => {
  new Dialog().popup();
  const loading = new LoadingMediator();
  loading.show();
  expect(loading.getView().zOrder).toBeLessThan(dialogs.zOrder);
  dialogs.closeAll();
});
