/*
 * Drives the revival window with faked models and a spied request, so most tests read the outcome
 * from the calls recorded in `asked`. `die` gives the models a dead player, opens the one window
 * that the tests share and returns its view; `pass` then lets the countdown run. The last two
 * tests leave that window aside: they fire the events that `start` listens to and check which
 * window UIManager is told to show.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { PropertyType } from '#proto/property';
import { contributions } from '../../core/contributions';
import { EventEnum } from '../../core/EventEnum';
import { GameEnum } from '../../core/GameEnum';
import { Global } from '../../core/Global';
import { Lang } from '../../core/Lang';
import { MessageManager } from '../../core/MessageManager';
import { giveModels } from '../../core/testModels';
import { Node } from '../../kit/display/Node';
import { pass } from '../../kit/testing/pass';
import { testStage } from '../../kit/testing/stage';
import { CopyResultWindow } from '../../ui/copy/CopyResultWindow';
import { addLayers, layers } from '../../ui/layers';
import { UIBase } from '../../ui/UIBase';
import { UIEnum } from '../../ui/UIEnum';
import { UIManager } from '../../ui/UIManager';
import { Price } from '../../ui/widgets/Price';
import { BOSS_QUALITY } from '../../world/entity/data/SceneMonsterData';
import { FindPathManger } from '../../world/path/FindPathManger';
import { SceneProxy } from '../../world/scene/SceneProxy';
import { reviveRules } from '../empyreal/feature';
import { MAP_COPY_TYPE_EMPYREAL } from '../empyreal/terms';
import { start } from './feature';
import { ReliveModule } from './ReliveModule';

await testStage();
vi.spyOn(console, 'warn').mockReturnValue();
vi.spyOn(FindPathManger.prototype, 'stop').mockReturnValue();
const shownCost = vi.spyOn(Price.prototype, 'show').mockReturnValue();
/**
 * The second argument tells the choice: 0 goes to the revive point, 1 revives on the spot.
 */
const asked = vi.spyOn(SceneProxy.prototype, 'myReliveRqst').mockReturnValue();
const diamondNotEnoughTip = vi.fn();
/** Says yes. */
const showTip = vi.fn((_id: number, answer: (yes: boolean) => void, _price: number) => answer(true));
Lang.all[3936] = '{0}';
// Put in by hand, because the cases on an empyreal map rest on these rules.
contributions.reviveRules = reviveRules;
// Called once for the whole file; the last two tests need its listeners in place.
start();
const window = new ReliveModule();
addLayers();

/**
 * Without arguments it is a death on an ordinary map with both choices, no free revival and no
 * gold. The models must be given before the window is shown, which reads them.
 */
function die({
  copyType = 0,
  reviveType = 0,
  free = 0,
  gold = 0,
  punishModel = 1,
  killerName = '',
  monsterTemps = {},
}) {
  // Both are strings, as settings come: a revival on the spot costs 10 gold, and the ordinary
  // countdown lasts 10 seconds.
  const settings: Record<string, string> = { reBirthGold: '10', autoFreeRebirthTime: '10' };
  giveModels({
    scene: { killerName, monsterTemps, freeReliveTime: free, currentMap: { copyType, reviveType } },
    user: {
      userData: { gold },
      data: { base: { [PropertyType.maxAttack]: 100 } },
      death: true,
      diamondNotEnoughTip,
      getGameSetVo: (key: string) => ({ value: settings[key] }),
    },
    tabBase: { tbBuffBaseData: { manner_venom: { buffDes: '红圈:落在脚下;躲法:往旁边让' } } },
    settings: { SetVo: {} },
    empyreal: { curReliveInfo: 'rule', curMapData: { punishModel }, getConfig: () => '50' },
    entityMgr: { mainCharKey: 'me' },
    tips: { hidehptips() {}, showTip },
  });
  window.show();
  return window.getView();
}

beforeEach(() => {
  window.hide();
  // Clears the recorded calls but keeps the replaced implementations, so the spied methods still
  // do nothing in the next test.
  vi.clearAllMocks();
});

// The order counts, since all cases use the same window: the ordinary map follows the siege to
// prove that hidden buttons come back.
test.each([
  ['a siege', { copyType: GameEnum.MAP_COPY_TYPE_SHOBAK }, [], 5],
  ['an ordinary map, after that', {}, [1, 2], 10],
  ['a map with a revive point only', { reviveType: 1 }, [1], 10],
  ['a map without one', { reviveType: 2 }, [2], 10],
  ['an empyreal map without a choice', { copyType: MAP_COPY_TYPE_EMPYREAL, punishModel: 0 }, [], 3],
])('on %s it has its buttons, and goes to the revive point in its time', (_name, where, buttons, seconds) => {
  const ui = die(where);
  // Turns visible boxes into their numbers: with only `box_2` visible it gives [2], and with the
  // whole row hidden [] whatever the boxes say.
  const shown = [ui.box_1, ui.box_2].flatMap((box, i) => (ui.box_select.visible && box.visible ? i + 1 : []));
  expect(shown).toEqual(buttons);
  // Checks both sides of the end: for 10 seconds nothing is asked at 9.8, and all is done at 10.2.
  pass(seconds * 1000 - 200);
  expect(asked).not.toHaveBeenCalled();
  pass(400);
  expect([asked.mock.calls, window.isShow]).toEqual([[['me', 0]], false]);
});

// The price is 10 gold on an ordinary map and 50 on the empyreal one, where 49 gold is too little
// even with a free revival left.
test.each([
  ['a free revival', { free: 1 }, true],
  ['too little gold', { gold: 9 }, false],
  ['enough gold', { gold: 10 }, true],
  ['less than an empyreal map shows', { gold: 49, free: 1, copyType: MAP_COPY_TYPE_EMPYREAL }, false],
])('reviving on the spot with %s', (_name, means, goes) => {
  die(means).btn_2.event('click');
  // Well short of the ordinary 10 seconds, so a request seen here comes from the click and not
  // from the end of the countdown.
  pass(3200);
  expect(asked.mock.calls).toEqual(goes ? [['me', 1]] : []);
  expect(diamondNotEnoughTip).toHaveBeenCalledTimes(goes ? 0 : 1);
  // Gold goes only after a question.
  expect(showTip.mock.calls.map(([, , price]) => price)).toEqual(goes && !('free' in means) ? [10] : []);
  if ('copyType' in means) expect(shownCost).toHaveBeenLastCalledWith('consumGold', 50);
});

test('it comes over an open window and a late one, and waits for the top-up that it leads to', () => {
  const open = () => layers.layUiContainer.addChild(new Node());
  const read = open();
  const ui = die({});
  const late = open();
  // Tells the window that another one has opened; the expected order of children shows that it
  // then lies on top again.
  MessageManager.event(UIBase.SHOW, new UIBase());
  expect(layers.layUiContainer.children).toEqual([read, late, ui]);
  pass(9000);
  ui.btn_2.event('click');
  const topUp = open();
  MessageManager.event(UIBase.SHOW, new UIBase());
  // Far longer than the countdown: while the top-up lies open, the count must stand still.
  pass(60_000);
  expect([asked.mock.calls, window.isShow]).toEqual([[], true]);
  topUp.removeSelf();
  // Back with his gold, he has the whole time again.
  pass(9000);
  // One second was left when he clicked, so an old count that merely went on would have ended
  // within these nine.
  expect(asked).not.toHaveBeenCalled();
  pass(2000);
  expect(asked.mock.calls).toEqual([['me', 0]]);
});

test('who leaves the top-up open and goes away does not lie there for ever', () => {
  die({}).btn_2.event('click');
  const topUp = layers.layUiContainer.addChild(new Node());
  pass(20_000);
  Global.isRest = true;
  // The twelve seconds at rest outlast the whole countdown. The test above shows that without rest
  // an open top-up holds the count back, so the request must come from this stretch.
  pass(12_000);
  // Put back before the expectation, so that a failure here cannot leave the later tests at rest.
  Global.isRest = false;
  topUp.removeSelf();
  expect(asked.mock.calls).toEqual([['me', 0]]);
});

test("a killer's name is no markup, and a window hidden from outside asks for nothing", () => {
  expect(die({ killerName: '<img src="x">' }).lb_killerName.html).not.toContain('<img');
  window.hide();
  // Longer than the countdown of 10 seconds, so a count that outlived the window would show up as
  // a request.
  pass(11_000);
  expect(asked).not.toHaveBeenCalled();
});

// The first and third boss differ only in hp, 9000 against 6000; the second has the low hp but the
// trait `lord`. The advice joins the two halves of the faked `buffDes`: what the danger is called,
// and what stands after 躲法.
test.each([
  ['a boss above his strength', '9000', 'steadfast', '红圈要自己躲：往旁边让'],
  ['a lord of the story', '6000', 'lord', '红圈要自己躲：往旁边让'],
  ['any other boss', '6000', 'steadfast', '备足伤药，穿上更好的装备，再来一战'],
])(
  'whom %s has felled reads whether his own hand is wanted, and for what',
  (killerName, hp, trait, advice) => {
    const boss = { name: '石王', quality: BOSS_QUALITY, hp, buffVisible: [trait, 'manner_venom'] };
    const felled = () => die({ killerName, monsterTemps: { [killerName]: boss } });
    expect(felled().lb_advice.text).toBe(advice);
  },
);

// A free revival is at hand, so the click is accepted without a question about gold.
test('what comes at the end of the count is told, also when he has chosen to stay', () => {
  const ui = die({ free: 1 });
  const before = ui.lb_then.text;
  ui.btn_2.event('click');
  expect([before, ui.lb_then.text]).toEqual(['倒计时结束后在复活点复活', '倒计时结束后原地复活']);
});

// Were the second `show` counted as a fall, round two would end at four falls and already give the
// advice that belongs to the third.
test('who knows what a boss asks of him, and loses again, is told how to grow', () => {
  const lord = { name: '鬼王', quality: BOSS_QUALITY, hp: '6000', buffVisible: ['lord', 'manner_venom'] };
  const advice = [1, 2, 3].map(() => {
    window.hide();
    die({ killerName: 'ghost', monsterTemps: { ghost: lord } });
    // Back from the top-up, he has fallen no more often.
    window.show();
    return window.getView().lb_advice.text;
  });
  expect(advice.map((text) => text.includes('红点'))).toEqual([false, false, true]);
});

test('who dies is asked how to go on, but not in the trial of a guild, which has ended', () => {
  const show = vi.spyOn(UIManager, 'show').mockReturnValue();
  const ownWindow = { reviveWindow: UIEnum.FIELD_BOSS_REVIVE };
  const fengmo = GameEnum.MAP_COPY_TYPE_FAMILY_FENGMO;
  // Three deaths but two windows: the usual one, the one that the dungeon names, and none for the
  // guild's trial.
  for (const scene of [{}, { curCopy: ownWindow }, { currentMap: { copyType: fengmo } }]) {
    giveModels({ scene });
    MessageManager.event(EventEnum.MAIN_CHAR_DIED);
  }
  expect(show.mock.calls).toEqual([[UIEnum.RELIVE], [UIEnum.FIELD_BOSS_REVIVE]]);
});

test('the end of a dungeon sees to the dead: they are asked only if they lie there long after it', () => {
  const show = vi.spyOn(UIManager, 'show').mockReturnValue();
  giveModels({ scene: {}, user: { death: true } });
  // A sweep in the midst of a fight ends nothing.
  const sweep = Object.create(CopyResultWindow.prototype, {
    isShow: { value: true },
    endsDungeon: { value: false },
  });
  MessageManager.event(UIBase.SHOW, sweep);
  MessageManager.event(EventEnum.MAIN_CHAR_DIED);
  // `splice(0)` also empties the record, so the checks below start from nothing.
  expect(show.mock.calls.splice(0)).toEqual([[UIEnum.RELIVE]]);
  const result = Object.create(CopyResultWindow.prototype, { isShow: { value: true, writable: true } });
  MessageManager.event(UIBase.SHOW, result);
  MessageManager.event(EventEnum.MAIN_CHAR_DIED);
  result.isShow = false;
  // Hiding the result starts the five-second wait: nothing is shown after four seconds, the window
  // after six.
  MessageManager.event(UIBase.HIDE, result);
  pass(4000);
  expect(show).not.toHaveBeenCalled();
  pass(2000);
  expect(show.mock.calls).toEqual([[UIEnum.RELIVE]]);
});
