/*
 * Tests the functions that open and close the spare tips, in a real browser stage with faked
 * content. Setup comes first: stage, content, layers and models, which the tests then share. Some
 * tests look at what is really shown, through the module registry, the HUD layer or a view's
 * height; others replace methods of the tips model by spies and compare the calls. As models and
 * layers outlive a test, several put back what they changed.
 */
import { beforeAll, expect, test, vi } from 'vitest';
import { EventEnum } from '../../../core/EventEnum';
import { Global } from '../../../core/Global';
import { MessageManager } from '../../../core/MessageManager';
import { provideModels } from '../../../core/ModelFacade';
import { giveModels } from '../../../core/testModels';
import { Node } from '../../../kit/display/Node';
import { testStage } from '../../../kit/testing/stage';
import { timer } from '../../../kit/time/Timer';
import { AppModule } from '../../../ui/AppModule';
import { addLayers, layers } from '../../../ui/layers';
import { fakeContent } from '../../../ui/testing/fakeContent';
import { UIBase } from '../../../ui/UIBase';
import { UIManager } from '../../../ui/UIManager';
import { registerWindows } from '../../../ui/windows';
import { SceneProxy } from '../../../world/scene/SceneProxy';
import { MAP_ENTER_TIP, TEXT_TIP, USE_ITEM_TIP } from '../terms';
import { TipManager } from '../TipManager';
import { hideBagFullTip, showBagFullTip } from './bagFullTip';
import { NewRareBossMediator } from './BossNotice';
import { field } from './bossNotices';
import { ChargeTipsMediator } from './ChargeTipsMediator';
import { ExpTips } from './ExpTips';
import * as openers from './openers';
import { TaskTip } from './TaskTip';

beforeAll(async () => {
  await testStage();
  await fakeContent();
  addLayers();
  provideModels({ tips: TipManager });
  giveModels({ scene: { monsterTemps: { M1: { name: '火魔', montransfer_npc: '' } } } });
});

const shown = () => [ChargeTipsMediator, TaskTip].map((type) => AppModule.getInstance().isShow(type));

test('what opens a tip has its counterpart that closes it', () => {
  openers.chargeTips();
  openers.showPcTaskTip({ name: '灰狼成群', rewards: ['', ''] });
  expect(shown()).toEqual([true, true]);
  openers.hideChargeTips();
  openers.hidePcTaskTip();
  expect(shown()).toEqual([false, false]);
});

test('each boss has one notice, and a dead one that was never told of none', () => {
  const hud = layers.layHudContainer;
  // The layer is shared, so the test counts from what already hangs there.
  const before = hud.children.length;
  field.update('M1', false);
  expect(hud.children.length).toBe(before);
  field.update('M1', true);
  // Told twice that the boss lives, the map still holds one notice, hence one more child and not
  // two.
  field.update('M1', true);
  expect(hud.children.length).toBe(before + 1);
  field.hide('M1');
  showBagFullTip(400, 300);
  // Still one more than before: the notice has gone and the bag tip has come.
  expect(hud.children.length).toBe(before + 1);
  hideBagFullTip();
  expect(hud.children.length).toBe(before);
});

test('the small windows that others open are closed by name', async () => {
  const { tips } = Global.model;
  // A window with an empty node for a view is enough here, as only being shown or not is tested.
  class Small extends UIBase {
    protected override initMdr() {
      this._view = new Node();
    }
  }
  const windows = [MAP_ENTER_TIP, TEXT_TIP, USE_ITEM_TIP] as const;
  // Each name loads a subclass of its own, so that the three windows do not share one class.
  registerWindows(Object.fromEntries(windows.map((name) => [name, async () => class extends Small {}])));
  const isShown = () => windows.map((name) => UIManager.isShow(name));
  // Closing a window that has not been opened yet must do no harm.
  openers.hideMapEnterTip();
  tips.showMapEnterTip(1, 2);
  tips.showCommonTips(3);
  tips.showUserItemTip('I1', '');
  // The windows come from asynchronous loaders, so they are not there directly after the calls.
  await vi.waitFor(() => expect(isShown()).toEqual([true, true, true]));
  openers.hideCommonTips();
  expect(isShown()).toEqual([true, false, true]);
  openers.hideMapEnterTip();
  openers.hideUserItemTip();
  expect(isShown()).toEqual([false, false, false]);
});

test('a notice is shown as its type wants it, and an unknown one not at all', () => {
  const { tips } = Global.model;
  // The spies stand in the order of the types 1, 2 and 3, and keep real windows from opening.
  const [alert, line, hud] = (['showAlert', 'showCommonTip', 'showHudNotice'] as const).map((name) =>
    vi.spyOn(tips, name).mockReturnValue(undefined as never),
  );
  const notice = (type: number) => ({ type, content: '{name}来了' });
  vi.spyOn(tips, 'noticeVos', 'get').mockReturnValue({ 1: notice(1), 2: notice(2), 3: notice(3) } as never);
  const answer = () => {};
  // Id 404 has no row and must leave no call behind. Only the alert is handed the callback; the
  // other two get the text alone.
  for (const id of [1, 2, 3, 404]) openers.showNotice(id, answer, '火魔');
  expect([alert, line, hud].map(({ mock }) => mock.calls)).toEqual([
    [['火魔来了', answer]],
    [['火魔来了']],
    [['火魔来了']],
  ]);
});

test('gains of experience follow each other, the oldest of many left out; a text grows its window', () => {
  for (let i = 1; i <= 8; i++) openers.showExpTip(`+${i}`);
  const view = AppModule.getInstance().fetchView(ExpTips)!.getView();
  const seen = new Set<string>();
  // Runs 200 steps of 100 ms, 20 seconds of timer time, and notes each text that appears. A set
  // keeps the order of first appearance, so it shows the sequence too.
  for (let i = 0; i < 200; i++) {
    seen.add(view.exp.value);
    timer.update(timer.currTimer + 100);
  }
  // Of eight gains the first is seen, and of the seven behind it the oldest, +2, is left out. At
  // the end the view has left the stage.
  expect([[...seen], view.onStage]).toEqual([['+1', '+3', '+4', '+5', '+6', '+7', '+8'], false]);

  const heightOf = (html: string) => openers.showModuleDescTip(html)!.getView().height;
  expect(heightOf('一<br>'.repeat(30))).toBeGreaterThan(heightOf('一'));
});

test('hiding the buff tooltip hides the one that showed last, too', () => {
  const { tips } = Global.model;
  const [buff, last] = [{ hide: vi.fn() }, { hide: vi.fn() }];
  // Called before the fakes are in place: it must not throw, and is not counted below.
  openers.hideBufferTips();
  Object.assign(tips, { bufferTips: buff, curTooltip: last });
  openers.hideBufferTips();
  expect([buff, last].map(({ hide }) => hide.mock.calls.length)).toEqual([1, 1]);
  // The model is shared with the other tests, so the fakes are taken out again.
  Object.assign(tips, { bufferTips: undefined, curTooltip: undefined });
});

test('a boss notice leads to him, and an opened offer is no longer pointed out', () => {
  const transferHandel = vi.fn();
  giveModels({
    task: { transferHandel },
    scene: { monsterTemps: { M2: { name: '水魔', montransfer_npc: 'T2' } } },
  });
  const notice = new NewRareBossMediator();
  notice.flushData(['M2', true]);
  // The click must pass on the boss's `montransfer_npc`, here T2, and close the notice.
  notice.getView().btn_go.event('click');
  expect([transferHandel.mock.calls, notice.isShow]).toEqual([[['T2']], false]);
  notice.flushData(['M2', true]);
  notice.flushData(['M2', false]);
  expect(notice.isShow).toBe(false);

  // The spy counts the call and keeps the scene itself out of the test.
  const seen = vi.spyOn(SceneProxy.instance, 'changeChargeState').mockReturnValue();
  openers.chargeTips();
  MessageManager.event(EventEnum.FIRSTCHAR_TIPS);
  expect([seen.mock.calls.length, shown()[0]]).toEqual([1, false]);
});
