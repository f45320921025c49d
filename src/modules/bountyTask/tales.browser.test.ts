/*
 * Plays a bounty through `BountyTaskModel` by feeding `update` the states that a server would
 * send, one after another, and watches three outlets: the link to the gathering place, the
 * submission of the finished task and the thanks told from afar. The order of the updates matters,
 * since each is judged against the one before. A second test reads the line that the main story
 * puts on the board.
 */
import { expect, test, vi } from 'vitest';
import { TaskStatusEnum } from '#proto/task';
import { EventEnum } from '../../core/EventEnum';
import { GameEnum } from '../../core/GameEnum';
import { Global } from '../../core/Global';
import { MessageManager } from '../../core/MessageManager';
import { TaskConditionType } from '../../core/tasks/TaskConditionType';
import { giveModels, tableOf } from '../../core/testModels';
import { testStage } from '../../kit/testing/stage';
import { UIEnum } from '../../ui/UIEnum';
import { wishOfStory } from './boards';
import { BountyTaskModel } from './BountyTaskModel';
import { BountyTaskProxy } from './BountyTaskProxy';
import { BountyTaskVo } from './tables';

await testStage();
const { ACCEPTED, COMPLETED } = TaskStatusEnum;

test('who asks for a bounty thanks for it, and then others ask; he gathers one after another', () => {
  const toLink = vi.fn();
  const npcVos = { 1: { name: 'Smith' }, 2: { name: 'Tailor' } };
  giveModels({ assist: { toLink }, scene: { npcVos } });
  vi.spyOn(Global, 'serverTime', 'get').mockReturnValue(0);
  const model = BountyTaskModel.instance;
  const tales = [
    ['1', 'Iron!', 'Sharp.'],
    ['2', 'Silk!', 'Soft.'],
  ];
  // Both rows share everything but their id, so different words for `a` and `b` come from the
  // model and not from the table. Two pieces are to be gathered.
  const row = { conditiontype: TaskConditionType.GATHER, conditionpars: ['g', '2'], link: 9, tales };
  const rows = tableOf(BountyTaskVo, 'id', [
    { id: 'a', ...row },
    { id: 'b', ...row },
  ]);
  vi.spyOn(model, 'bountyIdTask', 'get').mockReturnValue(rows);
  // Replaced by a stub, so that the submission is counted and not carried out.
  const pay = vi.spyOn(BountyTaskProxy.instance, 'submitBountyTask').mockReturnValue();
  const told: string[][] = [];
  MessageManager.on(EventEnum.TOLD_FROM_AFAR, told, (...words: string[]) => told.push(words));

  // The state before any bounty is held; the task that follows is then newly taken, and taking it
  // alone must not send him off.
  model.update(undefined, 0);
  model.update({ id: 'a', status: ACCEPTED, completedCount: 0 }, 0);
  expect(toLink).not.toHaveBeenCalled();
  // One of two is gathered: he is led to the next, and nothing is submitted yet.
  model.update({ id: 'a', status: ACCEPTED, completedCount: 1 }, 0);
  expect([toLink.mock.calls.length, pay.mock.calls.length]).toEqual([1, 0]);
  // A day that begins meanwhile changes nothing of what he was asked for.
  model.bountyTaskCount = 1;
  expect(['a', 'b'].map((id) => model.asksFor(rows[id]))).toEqual(['Smith：Iron!', 'Tailor：Silk!']);
  // The second piece completes the task: it is submitted once, and no further link is followed.
  model.update({ id: 'a', status: COMPLETED, completedCount: 2 }, 1);
  expect([toLink.mock.calls.length, pay.mock.calls.length]).toEqual([1, 1]);
  // Only when the task is gone does the asker give thanks, and the next one takes over the same
  // row.
  model.update(undefined, 1);
  expect(told).toEqual([['1', 'Sharp.']]);
  expect(model.asksFor(rows.a)).toBe('Tailor：Silk!');
});

test('whom the main line leads to the board reads there what for', () => {
  const task = { link1: GameEnum.LINK, linkpars1: ['18'], title: 'Dark', accept: 'Drive them off' };
  const user = {
    curTaskVo: task,
    mainTaskStatus: ACCEPTED,
    linkVos: { 18: { magicPars: [UIEnum.BOUNTY_TASK] } },
  };
  giveModels({ user });
  expect(wishOfStory()).toBe('主线“Dark”：Drive them off');
  // Once the main task is completed there is nothing left to wish for, though its link still leads
  // to the board.
  Object.assign(user, { mainTaskStatus: COMPLETED });
  expect(wishOfStory()).toBe('');
});
