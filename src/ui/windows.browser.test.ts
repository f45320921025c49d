/*
 * Drives UIManager, AppModule and the dialogs on a test stage with faked content, and reads the
 * outcome from shared records. Two small windows, a page and a dialog, write their calls into
 * `log`; the fake content notes the requested addresses in `requests` and refuses some while
 * `missing` is set. The managers live on from test to test, so after each one the windows are
 * closed and the records emptied. What has been loaded stays loaded, so a test that needs a fresh
 * load takes a name of its own.
 */
import { afterEach, beforeAll, expect, test, vi } from 'vitest';
import { Global } from '../core/Global';
import { MessageManager } from '../core/MessageManager';
import { giveModels } from '../core/testModels';
import { dialogs } from '../kit/display/DialogManager';
import { box, dialog, image, view } from '../kit/display/layout';
import type { Stage } from '../kit/stage/Stage';
import { testStage } from '../kit/testing/stage';
import { timer } from '../kit/time/Timer';
import { noteAnswer, noteRequest } from '../net/firstAnswers';
import { AppModule } from './AppModule';
import { addLayers, layers } from './layers';
import { fakeContent } from './testing/fakeContent';
import { wearOut } from './testing/leftovers';
import { UIBase, type WindowClass } from './UIBase';
import { UILoadingMediator } from './UILoadingMediator';
import { UIManager } from './UIManager';
import { type AnyWindow, anyWindow, registerWindows } from './windows';

const ShelfUI = view(
  'test.ShelfUI',
  box({ width: 300, height: 200 }, [image({ name: 'img', skin: 'Shelf/any.png' })]),
);
const QuestionUI = dialog('test.QuestionUI', box({ width: 300, height: 200 }));

const log: unknown[] = [];

class ShelfModule extends UIBase<InstanceType<typeof ShelfUI>> {
  constructor() {
    super(layers.layUiContainer);
  }
  protected override initMdr() {
    log.push('made');
    this._view = new ShelfUI();
  }
  protected override registerN() {
    this.subscribe('LOADING_TIP', (data: unknown) => log.push(data));
  }
  /**
   * The entry is written before the base class acts, so at a first opening it stands ahead of
   * 'made'.
   */
  override show(...params: unknown[]) {
    log.push(['show', ...params]);
    super.show(params[0]);
  }
  override jump(page: number, params?: unknown) {
    log.push(['jump', page, params]);
    super.jump(page, params);
  }
}

class QuestionModule extends UIBase<InstanceType<typeof QuestionUI>> {
  protected override initMdr() {
    this._view = new QuestionUI();
  }
  override hide() {
    log.push('hide');
    super.hide();
  }
}

let stage: Stage;
let missing = false;
let requests: string[];

beforeAll(async () => {
  stage = await testStage();
  requests = await fakeContent((address) => missing && address.includes('Shelf'));
  addLayers();
  vi.spyOn(console, 'warn').mockReturnValue();
});
afterEach(() => {
  UIManager.hideAllUI();
  AppModule.getInstance().hideAllView();
  // Emptied in place: the fake content goes on writing into this very array, and a new one would
  // stay empty.
  log.length = requests.length = 0;
  missing = Global.hideUI = false;
});

const [shelf, large, small] = ['Shelf', 'ShelfLarge', 'Shelf_small'].map(anyWindow);
const shown = (name: AnyWindow) => vi.waitFor(() => expect(UIManager.isShow(name)).toBe(true));

test('what is asked of a window before it is there reaches it in order, but for what was taken back; a second opening is immediate', async () => {
  registerWindows({ Shelf: async () => ShelfModule });
  const waiting: number[] = [];
  MessageManager.on('WINDOWS_LOADING', waiting, (count) => waiting.push(count));
  // The code comes asynchronously, so these four calls are all made before there is a window. The
  // hide takes back the first show: 'a' and 'b' don't turn up in the log, while the jump and the
  // second show are kept in order.
  UIManager.show(shelf, ['a', 'b']);
  UIManager.hide(shelf);
  UIManager.jumpPage(shelf, 2, ['c']);
  UIManager.show(shelf, ['d']);
  expect(log).toEqual([]);
  await shown(shelf);
  // The jump opens the page through `show` with its own parameters, and that first opening makes
  // the view; then the kept show follows with 'd'.
  expect(log).toEqual([['jump', 2, ['c']], ['show', ['c']], 'made', ['show', ['d']]]);
  expect(requests).toEqual(['res/atlas/Shelf.atlas', 'res/atlas/Shelf.png']);
  // Its code and its pictures, of which the spinner tells.
  expect(waiting).toEqual([1, 2, 1, 0]);

  UIManager.hide(shelf);
  expect(UIManager.isShow(shelf)).toBe(false);
  // No waiting here: with code and pictures at hand, the window is open when the call returns, and
  // no third request is made.
  UIManager.show(shelf);
  expect(UIManager.isShow(shelf)).toBe(true);
  expect(requests).toHaveLength(2);
  const isShownAfterSwap = () => (UIManager.swap(shelf), UIManager.isShow(shelf));
  expect([isShownAfterSwap(), isShownAfterSwap()]).toEqual([false, true]);
  UIManager.jumpPage(shelf, 3, ['e']);
  expect(log).toContainEqual(['jump', 3, ['e']]);
});

test('a window that waits for its own pictures does not open once it was closed', async () => {
  class Pictured extends ShelfModule {
    protected override _loadAssets = ['res/atlas/ShelfPictures.atlas'];
  }
  const pictured = anyWindow('Shelf_pictured');
  registerWindows({ Shelf_pictured: async () => Pictured });
  // Makes the window beforehand, so that what the show still waits for are the pictures in
  // `_loadAssets`.
  await UIManager['make'](pictured);
  UIManager.show(pictured);
  expect([UIManager.isLoading(pictured), UIManager.isLoading()]).toEqual([true, true]);
  UIManager.hide(pictured);
  expect(UIManager.isLoading()).toBe(false);
  await vi.waitFor(() => expect(requests).toContain('res/atlas/ShelfPictures.png'));
  // Judged sooner, a window that opens late would pass too. `show` was called once, but without
  // 'made' in the log no view was built.
  await UIManager.prepare(pictured);
  expect([UIManager.isShow(pictured), log]).toEqual([false, [['show']]]);
});

test('after an atlas or the code failed, the next click opens the window', async () => {
  let codeMissing = true;
  registerWindows({
    // Two ways to fail: this loader throws, while the one of ShelfLarge succeeds and its atlas is
    // refused through `missing`. Both flags are read at each attempt.
    Shelf_small: async () => {
      if (codeMissing) throw new Error('offline');
      return ShelfModule;
    },
    ShelfLarge: async () => ShelfModule,
  });
  vi.spyOn(console, 'error').mockReturnValue();
  const showCommonTip = vi.fn();
  giveModels({ tips: { showCommonTip } });
  missing = true;
  UIManager.show(large);
  UIManager.show(small);
  // `isShow` would be false before the attempts have ended too; the empty collection tells that
  // both are over.
  await vi.waitFor(() => expect(UIManager['_waiting'].size).toBe(0));
  expect(showCommonTip).toHaveBeenCalledTimes(2);
  expect([UIManager.isShow(large), UIManager.isShow(small)]).toEqual([false, false]);
  missing = codeMissing = false;
  UIManager.show(large);
  UIManager.show(small);
  await shown(large);
  await shown(small);
});

test('a spinner shows while a window loads that was asked for by a press, not over the hero for what comes by itself', () => {
  const load = (press: boolean) => {
    if (press) MessageManager.event('CLICK_TARGET', 'btn');
    MessageManager.event('WINDOWS_LOADING', 1);
    timer.update(timer.currTimer + 300);
    const isShown = AppModule.getInstance().isShow(UILoadingMediator);
    MessageManager.event('WINDOWS_LOADING', 0);
    return isShown;
  };
  expect([load(false), load(true)]).toEqual([false, true]);
  expect(AppModule.getInstance().isShow(UILoadingMediator)).toBe(false);
});

test('a window is seen once the server has told what it asks for, or has kept silent for long', async () => {
  class Asking extends ShelfModule {
    protected override opened(id: unknown) {
      noteRequest(Number(id), new Uint8Array([1]));
    }
  }
  const app = AppModule.getInstance();
  const isSeen = async () => {
    // A timeout runs after the promise callbacks that are already due, so whatever they do to the
    // view is done before it is read.
    await new Promise((next) => setTimeout(next));
    return app.viewOf(Asking).getView().visible;
  };
  const open = (id: number) => {
    app.hideView(Asking);
    app.showView(Asking, id);
    return isSeen();
  };
  // Request 7 is open, so the window is hidden; the answer to 8 changes nothing; the answer to 7
  // shows it, and at the next opening 7 counts as answered, so it is seen at once.
  const answered = [await open(7)];
  noteAnswer(8);
  answered.push(await isSeen());
  noteAnswer(7);
  answered.push(await isSeen(), await open(7));
  expect(answered).toEqual([false, false, true, true]);
  expect(await open(9)).toBe(false);
  // After 5100 milliseconds without an answer to 9 the window is shown all the same, and opening
  // it once more doesn't start the wait again.
  timer.update(timer.currTimer + 5100);
  expect([await isSeen(), await open(9)]).toEqual([true, true]);
});

test('a closed window hears nothing, also when the player closed its dialog', () => {
  const app = AppModule.getInstance();
  app.showView(ShelfModule);
  MessageManager.event('LOADING_TIP', 1);
  app.hideView(ShelfModule);
  MessageManager.event('LOADING_TIP', 2);
  expect(log.filter((entry) => typeof entry === 'number')).toEqual([1]);

  const hidden = vi.fn();
  MessageManager.on(UIBase.HIDE, null, hidden);
  const question = app.showView(QuestionModule)!;
  expect(dialogs.topmost).toBe(question.getView());
  dialogs.clickBeside(question.getView());
  expect([question.isShow, hidden.mock.calls.length]).toEqual([false, 1]);
  // The dialog is closed already, so this must not announce a second HIDE.
  app.hideView(QuestionModule);
  expect(hidden.mock.calls).toEqual([[question]]);
  MessageManager.off(UIBase.HIDE, null, hidden);
});

test('a page that has hidden itself is seen when it opens again', () => {
  const app = AppModule.getInstance();
  const page = app.showView(ShelfModule)!;
  page.getView().visible = false;
  app.hideView(ShelfModule);
  app.showView(ShelfModule);
  expect(page.getView().visible).toBe(true);
});

test('an open window asks again with a new connection and a new day, each time only what it asked last', () => {
  const app = AppModule.getInstance();
  const question = app.showView(QuestionModule)!;
  // Each inquiry runs at once and takes the place of the one before: 'old' and 'new' are logged
  // here, then 'new' for each of the two events. After the hide the same events add nothing.
  for (const request of ['old', 'new']) question['inquire'](() => log.push(request));
  const happen = () => {
    MessageManager.event('RESUMED');
    MessageManager.event('NEW_DAY');
  };
  happen();
  app.hideView(QuestionModule);
  happen();
  expect(log).toEqual(['old', 'new', 'new', 'new', 'hide']);
});

test('nothing opens while the interface is off or a check refuses', async () => {
  Global.hideUI = true;
  UIManager.show(shelf);
  expect(AppModule.getInstance().showView(QuestionModule)).toBeUndefined();
  Global.hideUI = false;
  UIManager.checkFunction = (name) => name !== 'Shelf';
  UIManager.swap(shelf);
  // `afterEach` doesn't reset it, and a check left behind would refuse Shelf in later tests.
  UIManager.checkFunction = undefined;
  expect([UIManager.isShow(shelf), dialogs.topmost]).toEqual([false, undefined]);
});

test('a window leaves nothing behind, however often it opens', async () => {
  let time = 1e7;
  const frames = () => {
    for (let i = 0; i < 3; i++) timer.update((time += 200));
    stage.draw();
  };
  for (const type of [ShelfModule, QuestionModule] as WindowClass[]) {
    // The late measure is held against an early one, not against nothing, since a window that was
    // opened once keeps its view.
    const [early, late] = await wearOut({
      open: () => AppModule.getInstance().showView(type),
      close: () => AppModule.getInstance().hideView(type),
      frames,
    });
    expect(late).toEqual(early);
  }
});
