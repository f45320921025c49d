/*
 * Tests the tip manager from the call to the answer: questions, floating lines and messages about
 * the connection. The table of tips is replaced by a few rows, and the question window is loaded
 * through the registry as in the program. Tests then press buttons with a simulated pointer and
 * compare the collected answers with what is still open. Lines are driven by hand through
 * `timer.update`. Before each test all dialogs are closed and the remembered answers are cleared.
 */
import { beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { contributions } from '../../core/contributions';
import { Global } from '../../core/Global';
import { provideModels } from '../../core/ModelFacade';
import { giveModels } from '../../core/testModels';
import { Dialog } from '../../kit/display/Dialog';
import { dialogs } from '../../kit/display/DialogManager';
import type { Node } from '../../kit/display/Node';
import type { Stage } from '../../kit/stage/Stage';
import { pointer, testStage } from '../../kit/testing/stage';
import { timer } from '../../kit/time/Timer';
import { AppModule } from '../../ui/AppModule';
import { UIEnum } from '../../ui/UIEnum';
import { UiModel } from '../../ui/UiModel';
import { registerWindows } from '../../ui/windows';
import { AlertModule } from './alert/AlertModule';
import type { LoginTipUI } from './alert/LoginTipUI';
import type { PopupUI } from './alert/PopupUI';
import { CommonTipMediator } from './lines/CommonTipMediator';
import type { CommonTipUI } from './lines/CommonTipUI';
import { LeftBottomTipMediator } from './lines/LeftBottomTipMediator';
import { hideAlert } from './spare/openers';
import { tipTables } from './tables';
import { TipManager } from './TipManager';
import { TipVo } from './TipVo';

let stage: Stage;
/**
 * Shared by the tests and only ever raised, so the timer does not run backwards from one test to
 * the next.
 */
let time = 1e8;
const tips = TipManager.instance;

/**
 * A row with plain defaults; what the test passes wins over them.
 */
function tip(id: number, values: Partial<TipVo>) {
  return Object.assign(
    new TipVo(),
    { yesLabel: '', noLabel: '', yesLink: '', btnFlag: 3, defaultTrue: 0, type: 1, id },
    values,
  );
}

beforeAll(async () => {
  stage = await testStage();
  provideModels({ tips: TipManager });
  giveModels({ guide: { getGuideOfQuestion() {} } });
  registerWindows({ [UIEnum.ALERT]: async () => AlertModule });
  contributions.ignoreLoad = [UIEnum.ALERT];
  // Sets the rows directly on the table object, in place of what `readLater` would supply.
  Object.defineProperty(tipTables, 'tips', {
    value: {
      5: tip(5, { content: '丢弃{name}吗？', defaultTrue: 2 }),
      6: tip(6, { content: '{a}获得{b}', type: 2 }),
      9: tip(9, { content: '前往购买吗？', yesLink: '1' }),
      81: tip(81, { content: '收甲人老钱在镇上。', yesLabel: '81', noLabel: '82' }),
      153: tip(153, { content: '前往充值吗？' }),
      912: tip(912, { content: '掉线' }),
    },
  });
});
// Remembered answers are static and outlast their dialog. Left over, one for tip 5 would answer
// the next test's question without asking.
beforeEach(() => {
  dialogs.closeAll();
  TipManager.defaultTrueIDS.clear();
});

const open = () => dialogs.topmost as InstanceType<typeof PopupUI>;
/**
 * The question's window comes from an asynchronous loader, so a test has to wait before it touches
 * `open()`.
 */
const shown = () => vi.waitFor(() => expect(dialogs.topmost).toBeDefined());
/**
 * Clicks the stage at the middle of the node instead of calling its handler, so a node that is
 * covered or off the stage would not react.
 */
function click(node: Node) {
  const { x, y } = node.localToGlobal(node.width / 2, node.height / 2);
  pointer(stage).click({ x, y });
}

test('a question answers once, and yes with the box ticked answers for the rest of the visit', async () => {
  const answers: boolean[] = [];
  const answer = (yes: boolean) => void answers.push(yes);
  tips.showTip(5, answer, '<b>剑</b>');
  await shown();
  // The angle brackets of an inserted value are dropped, so a name cannot bring markup into the
  // question.
  expect(open().html_txt.html).toBe('丢弃b剑/b吗？');
  click(open().btn_y);
  expect([answers, dialogs.topmost]).toEqual([[true], undefined]);
  // The second time the answer comes at once, with no dialog and nothing to wait for.
  tips.showTip(5, answer, '剑');
  expect([answers, dialogs.topmost]).toEqual([[true, true], undefined]);
});

test('a question that the table lacks is not asked, and what was pressed happens', () => {
  const answers: boolean[] = [];
  // Tip 7 has no row: the callback gets yes at once, and without a callback nothing happens.
  tips.showTip(7, (yes) => answers.push(yes), 30);
  tips.showTip(7);
  expect([answers, dialogs.topmost]).toEqual([[true], undefined]);
});

test('a price that he has once waved through silences no higher one', async () => {
  const answers: boolean[] = [];
  const ask = (price: number) => tips.showTip(5, (yes) => answers.push(yes), price);
  // 28 is asked, then 27 and 28 pass silently; 450 is above that and is asked again, then 449 and
  // 450 pass. That makes two clicks and four silent answers, six in all.
  for (const price of [28, 450]) {
    ask(price);
    await shown();
    click(open().btn_y);
    ask(price - 1);
    ask(price);
    expect(dialogs.topmost).toBeUndefined();
  }
  expect(answers).toHaveLength(6);
});

// An empty list means that the callback is not called at all, which differs from an answer of no.
// Tip 81 has a `noLabel` of its own, so a click beside it is not taken for no. The point (3, 3)
// lies in the stage's corner, outside the dialog.
test.each([
  ['the button for no', 5, (ui: InstanceType<typeof PopupUI>) => click(ui.btn_n), [false]],
  ['a click beside it', 5, () => pointer(stage).click({ x: 3, y: 3 }), [false]],
  ['a click beside it, where no leads elsewhere', 81, () => pointer(stage).click({ x: 3, y: 3 }), []],
  ['the close button', 5, (ui: InstanceType<typeof PopupUI>) => click(ui.btn_back), []],
  [
    'the close button of a tip that always answers',
    912,
    (ui: InstanceType<typeof PopupUI>) => click(ui.btn_back),
    [false],
  ],
])('what a question answers when it is closed by %s', async (_name, id, close, expected) => {
  const answers: boolean[] = [];
  tips.showTip(id, (yes) => void answers.push(yes));
  await shown();
  close(open());
  expect([answers, dialogs.topmost]).toEqual([expected, undefined]);
});

test('a newer question takes the place of the open one, the same one is ignored', async () => {
  const answers: string[] = [];
  tips.showTip(5, () => answers.push('first'));
  await shown();
  tips.showTip(5, () => answers.push('again'));
  // An alert has no row and so no box to tick. It replaces tip 5, whose callback is dropped
  // without an answer.
  tips.showAlert('别的', () => answers.push('other'));
  expect([open().html_txt.html, open().check_tip.visible]).toEqual(['别的', false]);
  click(open().btn_y);
  expect(answers).toEqual(['other']);
  // The box that the first one had ticked is not this one's answer.
  expect(TipManager.defaultTrueIDS.size).toBe(0);
});

test('a question is taken back by its number', async () => {
  tips.showTip(5);
  await shown();
  // Number 9 is not the open question, so this must leave tip 5 alone.
  hideAlert(9);
  expect(dialogs.topmost).toBeDefined();
  hideAlert(5);
  expect(dialogs.topmost).toBeUndefined();
});

test.each(['btn_y', 'btn_n'] as const)(
  'a question that follows on %s stays open, unanswered',
  async (button) => {
    const answers: string[] = [];
    // The second question opens from within the first one's answer. Closing the first must neither
    // close the second nor answer it. The callback ignores yes and no, so both buttons lead here.
    tips.showAlert('第一问', () => tips.showAlert('第二问', () => answers.push('second')));
    await shown();
    click(open()[button]);
    expect([dialogs.topmost && open().html_txt.html, answers]).toEqual(['第二问', []]);
  },
);

test("the question of a tip's link is not answered with the tip", async () => {
  const answers: string[] = [];
  // Following the link of tip 9 opens another question while the tip is still being answered. Only
  // the tip's own callback may run; the purchase stays unanswered.
  giveModels({ assist: { toLink: () => tips.showAlert('花费元宝吗？', () => answers.push('bought')) } });
  tips.showTip(9, () => answers.push('went'));
  await shown();
  click(open().btn_y);
  expect([open().html_txt.html, answers]).toEqual(['花费元宝吗？', ['went']]);
});

test('the dialog that was short of gold goes on the way to the top-up', async () => {
  const shop = new Dialog();
  shop.popup();
  tips.showTip(153);
  // Waits for two dialogs, because the shop is already open and `topmost` alone would prove
  // nothing.
  await vi.waitFor(() => expect(dialogs.all).toHaveLength(2));
  click(open().btn_y);
  // Yes closes the shop along with the question.
  expect(dialogs.all).toEqual([]);
});

test('floating lines come one by one, can be read, and go again', async () => {
  // What is said twice at once counts once.
  for (const i of [1, 2, 3, 4, 5, 6, 6, 6, 7, 8])
    AppModule.getInstance().showView(CommonTipMediator, `第${i}条`);
  const view = AppModule.getInstance().fetchView(CommonTipMediator)!.getView();
  /** By text, for how many milliseconds it has been whole. */
  const seen = new Map<string, number>();
  // Both clocks are faked so that they advance in step with the timer, 16 ms each round; 400
  // rounds make 6.4 seconds.
  vi.useFakeTimers({ toFake: ['Date', 'performance'] });
  for (let i = 0; i < 400; i++) {
    vi.advanceTimersByTime(16);
    timer.update((time += 16));
    for (const line of view.children as InstanceType<typeof CommonTipUI>[]) {
      const { html } = line.html_info;
      // Adds a step only while the line is fully opaque, so time spent fading does not count. A
      // line is entered with 0 when first seen, which keeps the order of appearance.
      seen.set(html, (seen.get(html) ?? 0) + (line.alpha === 1 ? 16 : 0));
    }
    expect(view.children.length).toBeLessThanOrEqual(5);
  }
  // Ten calls carry eight different texts, and the last five of them are shown; the three oldest
  // are dropped.
  expect([...seen.keys()]).toEqual(['第4条', '第5条', '第6条', '第7条', '第8条']);
  expect(Math.min(...seen.values())).toBeGreaterThan(800);
  expect(view.onStage).toBe(false);
});

test('a line waits for no clock: the first server time may lie before that of the device', () => {
  const lines = new CommonTipMediator();
  const show = (text: string) => {
    lines.show(text);
    timer.update((time += 300));
    return lines.getView().children.length;
  };
  show('一');
  // Puts the server's time a minute behind the device after the first line is up. If lines were
  // spaced by that clock, the second would be held back; it must join the first within 300 ms.
  Global.serverTime = Date.now() - 60_000;
  expect(show('二')).toBe(2);
  lines.hide();
});

test('what he gains is told once who speaks to him has done', () => {
  const gains = new LeftBottomTipMediator();
  const isSpokenTo = vi.spyOn(UiModel, 'isSpokenTo', 'get').mockReturnValue(true);
  gains.show('获得5个金创药');
  const seen = () => {
    timer.update((time += 300));
    return gains.getView().children.length;
  };
  // Has to be read before the spy is removed: the gain is held back until then, and appears in the
  // next 300 ms.
  const meanwhile = seen();
  isSpokenTo.mockRestore();
  expect([meanwhile, seen()]).toEqual([0, 1]);
  gains.hide();
});

test('a lost connection is told of also while the interface is switched off', () => {
  Global.hideUI = true;
  tips.showLoginTip('断线');
  // Switched back before anything is checked, so that a failure below does not leave the interface
  // off for later tests.
  Global.hideUI = false;
  click((dialogs.topmost as InstanceType<typeof LoginTipUI>).btn_sure);
  expect(dialogs.topmost).toBeUndefined();
});

test('failures of the connection wait for each other', () => {
  const answers: string[] = [];
  const answer = (text: string) => () => void answers.push(text);
  tips.showLoginTip('断线', answer('an earlier attempt'), answer('back'));
  tips.showLoginTip('数据', answer('data'));
  // The same message again takes over the place and the callbacks of the first one, so "an earlier
  // attempt" is never called, and the other message still waits behind it.
  tips.showLoginTip('断线', answer('again'), answer('back'));
  const box = dialogs.topmost as InstanceType<typeof LoginTipUI>;
  click(box.btn_sure);
  // One box serves both messages in turn. The second was given no third argument, and its close
  // button is hidden.
  expect([box.html_txt.html, box.btn_close.visible]).toEqual(['数据', false]);
  click(box.btn_sure);
  expect([answers, dialogs.topmost]).toEqual([['again', 'data'], undefined]);

  tips.showLoginTip('断线', answer('again'));
  tips.showLoginTip('数据', answer('data'));
  // Taking back the message in front brings up the next one. Neither callback runs, so the count
  // of answers stays at the two from above.
  tips.hideLoginTip('断线');
  expect(box.html_txt.html).toBe('数据');
  tips.hideLoginTip('数据');
  expect([answers.length, dialogs.topmost]).toEqual([2, undefined]);
});
