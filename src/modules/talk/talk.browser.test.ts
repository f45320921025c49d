/*
 * Plays the talks on a test stage with models made by hand, and moves time on through the timer
 * instead of waiting. Most checks pair what is shown with how often a mocked call was made, such
 * as handing in a task or leading the player back. These counts are not reset within a test, so
 * its steps build on each other and can't be reordered freely. Global.isRest is shared by the
 * tests as well, so whoever sets it has to put it back.
 */
import { expect, test, vi } from 'vitest';
import { TaskStatusEnum } from '#proto/task';
import { EventEnum } from '../../core/EventEnum';
import { Global } from '../../core/Global';
import { MessageManager } from '../../core/MessageManager';
import { TbZhiXianTask } from '../../core/tables/TbZhiXianTask';
import { TaskConditionType } from '../../core/tasks/TaskConditionType';
import { giveModels } from '../../core/testModels';
import { SECOND } from '../../core/timeUnits';
import { Box } from '../../kit/display/Box';
import { stage } from '../../kit/stage/Stage';
import { testStage } from '../../kit/testing/stage';
import { timer } from '../../kit/time/Timer';
import { AppModule } from '../../ui/AppModule';
import { addLayers, layers } from '../../ui/layers';
import { Turns } from '../../ui/Turns';
import { FigureBox } from '../../ui/widgets/FigureBox';
import { BranchTaskModel } from '../task/BranchTaskModel';
import { FarWords } from './FarWords';
import { PassingTalk } from './PassingTalk';
import { TalkModule } from './TalkModule';

await testStage();
// opened() shows the figure of whoever speaks; the people here are made up and have none to draw.
vi.spyOn(FigureBox.prototype, 'showRole').mockReturnValue();

test('a talk that was asked for twice closes when its task is handed in, and one that he is led away from hands nothing in', () => {
  const submitTaskRqst = vi.fn();
  // Grants a wish at once, so a talk that has to ask for its turn opens within show(). Where it
  // should wait, mockReturnValueOnce() makes a single call do nothing.
  const want = vi.fn((_wish: string, speak: () => void) => speak());
  const autoPlay = {
    wishes: { want, has: () => false },
    plan: { by: 'task', isErrand: true, since: 0 },
    isAnswer: true,
  };
  const isNear = vi.fn(() => true);
  const exeLink = vi.fn();
  const fightClock: { foe?: object } = {};
  // Without a level the comparison with LEARNT_AT fails, as undefined >= 5 is false. So the talks
  // of this test open in the window, not in passing.
  const user = {
    curTaskVo: { npc: 7, talk: 'Boars!', rewardIF: [], rewardPars: [] },
    mainTaskStatus: TaskStatusEnum.COMPLETED,
  };
  giveModels({
    user,
    taskProxy: { submitTaskRqst },
    autoPlay,
    fightClock,
    task: { isNear },
    assist: { exeLink },
    branchTask: new BranchTaskModel(),
    props: { formatReward: () => [] },
    tips: {},
    scene: { npcVos: { 7: { name: 'Sun', talk: 'Hm.', res: '' } }, delSelObj() {} },
  });
  const talk = new TalkModule();
  talk.parent = stage;
  talk.show(7);
  talk.hide();
  talk.show(7);
  expect([talk.isShow, submitTaskRqst.mock.calls.length]).toEqual([true, 1]);
  const task = user.curTaskVo;
  // The status stays COMPLETED, but the task now belongs to 8. So mainTask is undefined for 7, the
  // window closes on the event, and handIn() finds nothing to submit a second time.
  user.curTaskVo = { ...task, npc: 8 };
  MessageManager.event(EventEnum.CHANGE_TASK);
  expect([talk.isShow, submitTaskRqst.mock.calls.length]).toEqual([false, 1]);

  // Something beneath it leads him to another map.
  user.curTaskVo = task;
  talk.show(7);
  // breakOff() sets the id to 0 before it hides, and no task belongs to 0. With the id still 7,
  // hiding would submit again and the count would be 2.
  MessageManager.event(EventEnum.SWITCH_MAP);
  expect([talk.isShow, submitTaskRqst.mock.calls.length]).toEqual([false, 1]);

  // Somebody has followed him there, and is fought off first.
  want.mockReturnValueOnce();
  talk.show(7);
  expect(talk.isShow).toBe(false);
  // Another comes while the talk waits for its turn: he hasn't even struck back.
  fightClock.foe = {};
  // The callback that was held back. Calling it by hand plays the moment when his turn comes, and
  // it looks at the fight as it is then.
  const speak = want.mock.lastCall![1];
  // Held back once more: if the callback asks for another turn, the plain mock would run it again
  // at once.
  want.mockReturnValueOnce();
  speak();
  expect(talk.isShow).toBe(false);
  // He still fetches his loot, but nobody is upon him.
  autoPlay.plan.by = 'defence';
  fightClock.foe = undefined;
  speak();
  expect(talk.isShow).toBe(true);

  // A talk with a reward ends by itself; a plain one only when the player goes away.
  Global.isRest = true;
  // closeUnread() spares it because the countdown of its reward is running. For the plain words
  // further down that countdown is stopped, so the same change closes them.
  expect(talk.isShow).toBe(true);
  Global.isRest = false;
  talk.hide();

  // Who has come for his task, which is handed in meanwhile, hears no everyday words; whoever comes without one does.
  want.mockReturnValueOnce();
  talk.show(7);
  user.curTaskVo = { ...task, npc: 8 };
  // hadTask was taken when show() was called and is still true, while the task has gone to 8. So
  // speak() returns before it opens anything.
  want.mock.lastCall![1]();
  expect(talk.isShow).toBe(false);
  // To plain words, too, he gets off his mount.
  const listens = vi.fn();
  MessageManager.on(EventEnum.MAIN_CHAR_LISTENS, listens, listens);
  talk.show(7);
  expect([talk.isShow, listens.mock.calls.length]).toEqual([true, 1]);
  timer.update(timer.now() + SECOND);
  expect(listens).toHaveBeenCalledTimes(2);
  Global.isRest = true;
  expect(talk.isShow).toBe(false);
  // He comes without a task this time, so it is isRest alone that makes speak() return.
  talk.show(7);
  expect(talk.isShow).toBe(false);
  Global.isRest = false;

  // Whom he was led to he sees again, when a fight has led him away; not whom he has gone up to himself, nor when he has
  // begun something else since.
  for (const [isErrand, since, times] of [
    [false, 0, 0],
    [true, Infinity, 0],
    [true, 0, 1],
  ] as const) {
    // plan is changed in place, since autoPlay holds this very object. A start at 0 lies before
    // his arrival, so he has begun nothing since; Infinity lies after any arrival. The row that
    // leads him back comes last because the calls of exeLink add up.
    Object.assign(autoPlay.plan, { isErrand, since });
    // The first answer is for the moment he arrives, the second for when the talk gets its turn:
    // he was near and is no longer.
    isNear.mockReturnValueOnce(true).mockReturnValueOnce(false);
    talk.show(7);
    expect([talk.isShow, exeLink.mock.calls]).toEqual([false, Array(times).fill(['movenpc', ['7']])]);
  }
});

test('whom his task has led somewhere hears the talk in passing, and is paid when he could read it; if he leaves, he is not', () => {
  addLayers();
  const [submitTaskRqst, continueTask] = [vi.fn(), vi.fn()];
  const isNear = vi.fn(() => true);
  const plan = { by: 'task' };
  const curTaskVo = { npc: 7, talk: 'Boars!', rewardIF: [], rewardPars: [] };
  const user = { lv: 20, hearsEnd: false, curTaskVo, mainTaskStatus: TaskStatusEnum.COMPLETED };
  const formatReward = vi.fn(() => [{ id: 'coins' }, { id: 'boots' }]);
  giveModels({
    user,
    taskProxy: { submitTaskRqst, continueTask },
    autoPlay: { wishes: { want: (_: string, speak: () => void) => speak() }, plan },
    fightClock: {},
    task: { isNear },
    branchTask: new BranchTaskModel(),
    props: { formatReward, getEquipVoById: (id: string) => (id === 'boots' ? { name: 'Boots' } : undefined) },
    tips: {},
    scene: { npcVos: { 7: { name: 'Sun' } }, delSelObj() {} },
  });
  const talk = new TalkModule();
  const pass = (seconds: number) => {
    // One second at a time, as tick() counts down by one each second.
    for (let i = 0; i < seconds; i++) timer.update(timer.now() + SECOND);
  };
  const passing = () => AppModule.getInstance().fetchView(PassingTalk)!;
  talk.show(7);
  expect([talk.isShow, passing().isShow]).toEqual([false, true]);
  // A piece puts itself on afterwards, without a word.
  expect(passing().getView().lb_hint.text).toMatch(/Boots$/);
  formatReward.mockReturnValue([]);
  // Three ticks are too few and six are enough, so the reading time of these words lies above 3
  // and is at most 6. The later waits of 6 and 7 seconds rely on that.
  pass(3);
  expect(submitTaskRqst).not.toHaveBeenCalled();
  pass(3);
  expect([submitTaskRqst.mock.calls.length, passing().isShow]).toEqual([1, false]);
  // What comes unasked waits; behind what he has opened himself nobody reads, but for who is away.
  talk.show(7);
  const offer = { isShow: false, hide() {} };
  const show = vi.fn(() => void (offer.isShow = true));
  Turns.take(offer, show);
  // The chat's window covers half of it.
  const window = Object.assign(new Box(), { width: 632, height: 720, mouseEnabled: true });
  // It lies over the talk, so tick() still tells that he listens but returns before it counts.
  // That is why 20 seconds, far more than the words need, bring no second submission.
  layers.layUiContainer.addChild(window);
  pass(20);
  expect([show.mock.calls.length, submitTaskRqst.mock.calls.length]).toEqual([0, 1]);
  // At rest tick() no longer asks what lies above the talk, so the count that stood still runs out
  // within 6 seconds.
  Global.isRest = true;
  pass(6);
  expect([show.mock.calls.length, submitTaskRqst.mock.calls.length]).toEqual([0, 2]);
  Global.isRest = false;
  window.destroy();
  pass(7);
  expect(offer.isShow).toBe(true);
  offer.isShow = false;

  // Who goes away himself is left alone; whom a fight has led away is led back.
  for (const [by, times] of [
    ['hand', 0],
    ['defence', 1],
  ] as const) {
    isNear.mockReturnValue(true);
    talk.show(7);
    // It is still 'hand' when the second round opens its talk. Without isAnswer that doesn't count
    // as pressed, so this talk, too, is heard in passing.
    plan.by = by;
    isNear.mockReturnValue(false);
    // The first tick finds him gone and breaks off, which also clears the timer: hence one
    // continueTask for 'defence', not seven. Seven seconds would have been enough to read the
    // words, so the unchanged 2 shows that leaving pays nothing.
    pass(7);
    expect([submitTaskRqst.mock.calls.length, passing().isShow]).toEqual([2, false]);
    expect(continueTask).toHaveBeenCalledTimes(times);
  }

  // Who has read faster presses it; from afar, that does nothing.
  isNear.mockReturnValue(true);
  talk.show(7);
  const press = () => passing().getView().event('click');
  // Used up by the check in the click handler, so the first press changes nothing and leaves the
  // talk open for the second.
  isNear.mockReturnValueOnce(false);
  press();
  expect(submitTaskRqst).toHaveBeenCalledTimes(2);
  press();
  expect([submitTaskRqst.mock.calls.length, passing().isShow]).toEqual([3, false]);

  // The last words of a chapter are said to his face.
  user.hearsEnd = true;
  talk.show(7);
  expect([talk.isShow, passing().isShow]).toEqual([true, false]);
  // Hiding also stops the loop of the window, which would otherwise go on telling that he listens.
  talk.hide();
});

test('whom a branch task leads to speaks of it: he takes in what is done, and whom he asks for something goes and does it', () => {
  const [handInTo, GoTask] = [vi.fn(), vi.fn()];
  const npc = { name: 'Sun', words: 'Hm.', res: '' };
  const row = (id: string, type: number, more: object) =>
    Object.assign(new TbZhiXianTask(), { id, type, rewards: [], rewardParams: [], ...more });
  const rows = [
    row('guide', TaskConditionType.ZHI_XIAN_TALK, { talk: 'Rise!', conditionpars: ['9', '1'] }),
    row('errand', TaskConditionType.ZHI_XIAN_TRIED, {
      talk: 'Sew!|Thanks!',
      extraParam: '9',
      conditionpars: ['raise:wing', '1'],
    }),
  ];
  const branchTask = new BranchTaskModel();
  // There is no main task here, and only a main task is heard in passing. So even at level 80
  // these talks open in the window.
  giveModels({
    user: { lv: 80, userData: { zhuanshengLv: 0 }, zhuanshengVos: { 0: { id: 0, guideTaskIds: 'guide' } } },
    tabBase: { tbZhiXianTaskData: Object.fromEntries(rows.map((one) => [one.id, one])) },
    taskProxy: { handInTo, GoTask },
    autoPlay: { wishes: { want: (_: string, speak: () => void) => speak() }, plan: {} },
    fightClock: {},
    task: { isNear: () => true },
    branchTask,
    props: { formatReward: () => [] },
    tips: {},
    scene: { npcVos: { 7: npc, 9: npc }, delSelObj() {} },
  });
  const { ACCEPTED, COMPLETED } = TaskStatusEnum;
  const tell = (id: string, status: TaskStatusEnum) =>
    branchTask.onUpDateZxTask([{ id, status, completedCount: 0 }]);
  tell('guide', COMPLETED);
  tell('errand', ACCEPTED);
  const talk = new TalkModule();
  talk.parent = stage;
  const hear = (id: number, followed: string, close: () => void) => {
    branchTask.followed = followed;
    talk.show(id);
    // Read before closing, because clear() empties the label.
    const { text } = talk['_view'].lb_ins1;
    close();
    // Until something is handed in there is no last call, and the id is left out of the result.
    // Afterwards the last id stays in it, even if a later talk hands in nothing.
    return [text, ...(handInTo.mock.lastCall ?? []), GoTask.mock.calls.length];
  };
  const leave = () => talk.hide();
  const agree = () => talk['_view'].btn_re.event('click');
  // The guide task leads to 9, so 7 has only his everyday words. Leaving an errand that isn't done
  // does nothing; only the button sends him off to it, which makes the count 1.
  expect([hear(7, 'guide', leave), hear(9, 'errand', leave), hear(9, 'errand', agree)]).toEqual([
    ['Hm.', 0],
    ['Sew!', 0],
    ['Sew!', 1],
  ]);
  expect(hear(9, 'guide', leave)).toEqual(['Rise!', 'guide', 1]);
  tell('errand', COMPLETED);
  // The same button now hands in instead of sending him off, so the count of GoTask stays at 1.
  // The words are those after the bar in 'Sew!|Thanks!'.
  expect(hear(9, 'errand', agree)).toEqual(['Thanks!', 'errand', 1]);
  // Whose row names nobody can be handed in to anybody.
  rows[0].conditionpars = ['1'];
  // The last id was 'errand', so 'guide' proves a new call: even 7, to whom the row didn't lead
  // before, now takes it in.
  expect(hear(7, 'guide', leave)).toEqual(['Rise!', 'guide', 1]);
});

test('who has a word for him waits while he fights a boss or listens to another, and is heard whole, as are those behind him', () => {
  addLayers();
  const fightClock = { isWithBoss: false };
  giveModels({
    fightClock,
    scene: { npcVos: { 7: { name: 'Sun' }, 8: { name: 'Moon' } } },
    task: { isNear: () => true },
  });
  const far = new FarWords();
  const pass = (seconds: number) => {
    for (let i = 0; i < seconds; i++) timer.update(timer.now() + SECOND);
  };
  const speaker = () => far.isShow && far.getView().lb_name.text;
  far.show(['7', 'Thanks!']);
  far.show(['8', 'Thanks!']);
  const heard = [speaker()];
  fightClock.isWithBoss = true;
  pass(2);
  heard.push(speaker());
  fightClock.isWithBoss = false;
  pass(1);
  heard.push(speaker());
  // What a talk sends each second, sent once: it silences him at once, and after a second without
  // another he is back.
  MessageManager.event(EventEnum.MAIN_CHAR_LISTENS);
  heard.push(speaker());
  pass(1);
  heard.push(speaker());
  // The press ends the words of the first, and the second follows without any time passing. His
  // own then end by themselves within the 60 seconds.
  far.getView().event('click');
  heard.push(speaker());
  pass(60);
  heard.push(speaker());
  expect(heard).toEqual(['Sun', false, 'Sun', false, 'Sun', 'Moon', false]);
});
