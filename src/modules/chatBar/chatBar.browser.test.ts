/*
 * Runs the chat bar with its row of notice buttons on a real stage, with models, tables and red
 * dots given by hand. The tests share one view and go on from each other's state: buttons that one
 * test brings or takes away are counted on by the next, so their order matters. Input comes as
 * events, red dots and taps, and the results are read from the display nodes.
 */
import { beforeAll, expect, test, vi } from 'vitest';
import { contributions } from '../../core/contributions';
import { EventEnum } from '../../core/EventEnum';
import { Global } from '../../core/Global';
import { MessageManager } from '../../core/MessageManager';
import { showNotice, hideNotice } from '../../core/notices';
import { giveModels, tableOf } from '../../core/testModels';
import { Label } from '../../kit/display/Label';
import { stage } from '../../kit/stage/Stage';
import { pointer, testStage } from '../../kit/testing/stage';
import { AppModule } from '../../ui/AppModule';
import { HongdianManager } from '../../ui/hongdian/HongdianManager';
import { NoticeOperateVo } from '../../ui/hongdian/NoticeOperateVo';
import { hasRedDot } from '../../ui/hongdian/redDot';
import { addLayers } from '../../ui/layers';
import { fakeContent } from '../../ui/testing/fakeContent';
import { MainChatPhoneMediator } from './MainChatPhoneMediator';
import { NoticeButtonManager } from './notices/NoticeButtonManager';
import { TbNoticeButton } from './tables';

/**
 * An entry of the table, as key and row. Equal `sort` values by default let a test see how ties
 * are settled.
 */
const row = (id: number, columns: Partial<TbNoticeButton> = {}) =>
  [id, Object.assign(new TbNoticeButton(), { id, skin: 'a.png', sort: 5, ...columns })] as const;
/**
 * Kind 8 is for the desktop, 10 and 21 hang on red dots, and the others come by request.
 */
const tbNoticeButtonData = Object.fromEntries([
  row(5),
  row(6, { clickHide: 1 }),
  row(7, { sort: 1 }),
  row(8, { showType: 2 }),
  row(10, { noticeID: 'relic,relic', redpoint: '3;dot.png;0,0;1' }),
  row(21, { noticeID: 'first,second' }),
]);
const notices = new NoticeButtonManager();
const user = { currentExp: 150, userData: { needExp: 100 }, data: { commonData: { familyId: '' } } };
const scene = { isInJJC: false };
const [showTip, answerInvitation] = [vi.fn(), vi.fn()];
let ui: ReturnType<MainChatPhoneMediator['getView']>;

/**
 * The children stand in the order they were added, so the order on screen has to be read from `x`.
 * This holds for the first row, where `x` grows with the index.
 */
const buttons = () => ui.mcNoticeButton.children[0].children.toSorted((a, b) => a.x - b.x);
/**
 * Cells carry their kind in the name: `notice6` gives 6.
 */
const kinds = () => buttons().map(({ name }) => Number(name.replace('notice', '')));
const buttonOf = (kind: number) => buttons()[kinds().indexOf(kind)];
const light = (key: string, isLit: boolean) => HongdianManager.instance.changeHongDian(key, isLit);

beforeAll(async () => {
  await testStage();
  await fakeContent();
  addLayers();
  vi.spyOn(console, 'warn').mockReturnValue();
  giveModels({
    user,
    scene,
    noticeButtons: notices,
    tabBase: { tbNoticeButtonData },
    systemPrem: { checkSysOpen: () => false },
    tips: { showTip },
    chat: { showBrief() {} },
  });
  // One dot is known by its id alone, with no other column filled.
  const dots = tableOf(NoticeOperateVo, 'id', [{ id: 'Family_Help_Boss' }]);
  vi.spyOn(HongdianManager.instance, 'noticeVos', 'get').mockReturnValue(dots);
  contributions.noticeActions = { 6: answerInvitation };
  // Both clocks end at 90 seconds; that of 7 runs out, that of 10 is waited for.
  contributions.noticeClocks = { 7: { end: () => 90_000 }, 10: { end: () => 90_000, isWait: true } };
  // Has to come before the requests, which are otherwise heard by nobody while there is no row.
  notices.init();
  // 8 is barred by its `showType` and 99 has no row, so neither may turn up later; 7 is withdrawn
  // before the view stands.
  for (const kind of [6, 7, 5, 8, 99]) showNotice(kind);
  hideNotice(7);
  ui = AppModule.getInstance().showView(MainChatPhoneMediator)!.getView();
});

test('marks divide the bar into tenths from the first moment', () => {
  // 240 is the margin of 120 on both sides.
  const tenth = (stage.width - 240) / 10;
  const places = ui.box_marks.children.map(({ x }) => x / tenth);
  expect(places).toEqual([1, 2, 3, 4, 5, 6, 7, 8, 9].map((one) => expect.closeTo(one)));
});

// More experience than needed raises the text to 150% but not the width, and a need of 0 counts as
// full instead of dividing by zero.
test.each([
  [150, 100, '150.00%', 1],
  [1, 4, '25.00%', 0.25],
  [0, 0, '100.00%', 1],
])('%i of %i experience read %s', (currentExp, needExp, text, share) => {
  Object.assign(user, { currentExp, userData: { needExp } });
  MessageManager.event(EventEnum.UPDATE_EXP);
  expect([ui.label_exp.text, ui.img_pro.width]).toEqual([text, Math.round((stage.width - 240) * share)]);
});

// Needs a full bar, which the last case above leaves behind: 0 of 0 gives a share of 1.
test('beside a notch the full bar ends before the bonus', () => {
  const { style } = document.getElementById('screenEdges')!;
  style.padding = '0px 47px 21px 47px';
  stage.fit();
  expect(ui.img_pro.x + ui.img_pro.width).toBe(ui.label_add.x);
  // Later tests tap and measure on the stage without a notch.
  style.padding = '0px';
  stage.fit();
});

test("a guild's call for help lights its button, though the tables name only the dot", () => {
  for (const isLit of [true, false]) {
    light('Family_Help_Boss', isLit);
    expect(hasRedDot(ui.btn_xiezhu)).toBe(isLit);
  }
});

test('requests from before the bar are kept; a lower sort goes in front of equal ones', () => {
  // 6 was asked for before 5 and both sort as 5, so the order of the requests decides.
  expect(kinds()).toEqual([6, 5]);
  showNotice(7);
  expect(kinds()).toEqual([7, 6, 5]);
});

test('a tap runs the action and takes the button away, but not in the arena', () => {
  // The arena comes first: its tap must leave the button for the second round, which then removes
  // it by `clickHide: 1`.
  for (const isInJJC of [true, false]) {
    expect(kinds()).toContain(6);
    scene.isInJJC = isInJJC;
    // The middle of a button that is 60 wide and high.
    pointer(stage).click(buttonOf(6).localToGlobal(30, 30));
  }
  expect([showTip.mock.calls, answerInvitation.mock.calls.length]).toEqual([[[491]], 1]);
  expect(kinds()).not.toContain(6);
});

test("red dots bring buttons, and do not set the artefact's count-down back", () => {
  const now = vi.spyOn(Global, 'serverTime', 'get').mockReturnValue(0);
  const timeOf = (kind: number) => {
    const label = buttonOf(kind).getChildByName('lb_time');
    return label instanceof Label && label.text;
  };
  // Lights both keys of kind 10, the one that brings the button and the one that marks it; without
  // the mark its waiting clock would show no time.
  light('relic', true);
  showNotice(7);
  expect([timeOf(7), timeOf(10)]).toEqual(['00:01:30', '01:30']);
  now.mockReturnValue(30_000);
  // Refreshes all cells 30 seconds later: 90 less 30 leaves 01:00. Kind 21 appears though just its
  // second key is lit, and has no clock.
  light('second', true);
  expect([timeOf(10), timeOf(21)]).toEqual(['01:00', '']);

  // Its cell serves the next button as a new one.
  light('relic', false);
  // The tap above took 6 away, and it has no clock, so a text here could only be left over from
  // the cell's former row.
  showNotice(6);
  expect(timeOf(6)).toBe('');
});
