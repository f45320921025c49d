import { CS760_SubmitGoldTaskSchema, TaskStatusEnum } from '#proto/task';
import {
  CS210_ZhuanShengInfoSchema,
  CS212_ZhuanShengSchema,
  CS213_ZhuanShengReceiveSchema,
  CS215_ZhuanShengOpenStepSchema,
  CS216_ZhuanShengSubmitTaskSchema,
  SC210_ZhuanShengInfoSchema,
  SC212_ZhuanShengSchema,
} from '#proto/zhuansheng';
import { GameEnum } from '../../../src/core/GameEnum';
import { readEntries } from '../../../src/core/helpers/goods';
import { TaskConditionType } from '../../../src/core/tasks/TaskConditionType';
import { userTables, type ZhuanshengVo } from '../../../src/modules/user/tables';
import {
  LAST_STAGE,
  RebirthStep,
  type ZhuanshengStepVo,
  zhuanshengTables,
} from '../../../src/modules/zhuansheng/tables';
import { type Feature, on } from '../feature';
import type { Player } from '../Player';
import { type Deed, did } from '../rules/deeds';
import { setLevel } from '../rules/growth';
import { demandOpen, isOpen } from '../rules/systems';
import { begin, handIn, type Task, worthOf } from '../rules/tasks';
import { items, trade } from '../rules/trade';
import { rowsOf } from '../tables';
import { giveBranchTask } from './branchTask';

declare module '../rules/deeds' {
  interface Deeds {
    rebirth: { lv: number };
  }
}

const { NONE, ACCEPTED, COMPLETED, SUBMIT } = TaskStatusEnum;

interface Round extends Task {
  rounds: number;
  /** What he has done beyond its goal, as when he spends much at once: the next round begins with it. */
  surplus?: number;
}

/** The way to the next rebirth. */
interface Run {
  step: number;
  stage: number;
  points: number;
  /** Of the stage: `ACCEPTED` while its reward waits, `COMPLETED` when that is taken. */
  status: TaskStatusEnum;
  /** None until the player has the stage's level. */
  tasks: Round[];
}

const atStage = (stage: number) => ({ stage, points: 0, status: NONE, tasks: [] });
const newRun = (): Run => ({ step: RebirthStep.START, ...atStage(1) });
const runOf = (player: Player) => player.keep('rebirth', newRun);

const rebirthRow = (rebirths: number): ZhuanshengVo | undefined => rowsOf(userTables.zhuanshengVos)[rebirths];
const stageRow = ({ state }: Player, stage: number): ZhuanshengStepVo | undefined =>
  rowsOf(zhuanshengTables.zhuanshengStepVos)[`${state.zhuanshengLv}_${stage}`];
const taskRow = (id: string) => rowsOf(zhuanshengTables.zhuanshengTaskVos)[id];

const hasLevelFor = (player: Player, stage: number) => !!stageRow(player, stage)?.isOpenAt(player.common.lv);
const isThrough = ({ step, stage, status }: Run) =>
  step === RebirthStep.TASKS && stage === LAST_STAGE && status === COMPLETED;

/** A task of the stage, while that still wants points. */
function taskOf(player: Player, id: number) {
  const { status, tasks } = runOf(player);
  return status === NONE ? tasks.find((task) => task.id === String(id)) : undefined;
}

/** So much more has been done for a round, be it beyond what that needs. Answers whether the player sees a change. */
function count(task: Round, worth: number): boolean {
  const { id, status, completedCount, surplus = 0 } = task;
  if (status === SUBMIT) return false;
  const { target } = taskRow(id).goal;
  const reached = completedCount + surplus + worth;
  task.completedCount = Math.min(reached, target);
  task.surplus = reached - task.completedCount;
  if (reached >= target) task.status = COMPLETED;
  return task.completedCount !== completedCount;
}

/** How many rounds of a task he can hand in at once: what he did beyond the first counts for the next ones. */
function roundsDone({ id, status, rounds, surplus = 0 }: Round): number {
  const { goal, roundCount } = taskRow(id);
  if (status !== COMPLETED) return 0;
  return Math.min(1 + Math.floor(surplus / goal.target), roundCount - rounds);
}

/** Counts the points of a task that is done, and begins its next round. */
function takeIn(player: Player, taskId: number) {
  const run = runOf(player);
  const task = taskOf(player, taskId);
  if (!task || !handIn(player, task, [], 'rebirth')) return;
  const { addPoint, roundCount, goal } = taskRow(task.id);
  const { targetPoint } = stageRow(player, run.stage)!;
  run.points = Math.min(run.points + addPoint, targetPoint);
  if (++task.rounds < roundCount) {
    Object.assign(task, begin(player, task.id, goal));
    count(task, 0);
  }
  if (run.points === targetPoint) run.status = ACCEPTED;
  show(player);
}

function show(player: Player) {
  const { step, stage, points, status, tasks } = runOf(player);
  player.send(SC210_ZhuanShengInfoSchema, {
    zhuanshengLv: player.state.zhuanshengLv,
    step,
    taskStage: stage,
    progress: points,
    status,
    taskRoundList: tasks.map(({ id, rounds }) => ({ key: Number(id), value: rounds })),
    taskList: tasks.map(({ id, status, completedCount }) => ({ id: Number(id), status, completedCount })),
  });
}

/** Opens the stage that is due, if the player has its level. Answers whether it did. */
function openStage(player: Player): boolean {
  const run = runOf(player);
  const stage = run.status === COMPLETED ? run.stage + 1 : run.stage;
  const isDue = run.step === RebirthStep.TASKS && (stage !== run.stage || !run.tasks.length);
  if (!isDue || !hasLevelFor(player, stage)) return false;
  const tasks = stageRow(player, stage)!.taskIds.map((id) => ({
    ...begin(player, id, taskRow(id).goal),
    rounds: 0,
  }));
  Object.assign(run, atStage(stage), { tasks });
  return true;
}

function setRebirths(player: Player, lv: number) {
  player.state.zhuanshengLv = lv;
  Object.assign(runOf(player), newRun());
  did(player, { kind: 'rebirth', lv });
  show(player);
}

export const levelCap = ({ state }: Player) => rebirthRow(state.zhuanshengLv)?.levelCap ?? Infinity;

export const goals: Feature['goals'] = {
  [TaskConditionType.ZHI_XIAN_REBIRTH]: { stands: ({ state }) => state.zhuanshengLv },
};

export const attributes = ({ state }: Player) => rebirthRow(state.zhuanshengLv)?.propertys ?? [];

export function happened(player: Player, deed: Deed) {
  const { status, tasks } = runOf(player);
  const moved =
    status === NONE ? tasks.filter((task) => count(task, worthOf(player, taskRow(task.id).goal, deed))) : [];
  if (openStage(player) || moved.length) show(player);
  // Who can begin his run is told of it, and at each stage somebody else has a word for him.
  if (hasLevelFor(player, 1)) callTo(player, guidesOf(player).slice(0, runOf(player).stage));
}

const guidesOf = ({ state }: Player) => rebirthRow(state.zhuanshengLv)?.guideTaskIds.split(';') ?? [];

function callTo(player: Player, guides: string[]) {
  for (const id of guides) giveBranchTask(player, id);
}

export function redDots(player: Player) {
  const run = runOf(player);
  const mayStart =
    run.step === RebirthStep.START && hasLevelFor(player, 1) && isOpen(player, GameEnum.ID_ZHUAN_SHENG);
  const canGoOn = mayStart || run.status === ACCEPTED || isThrough(run) || run.step === RebirthStep.FINAL;
  const done = run.status === NONE ? run.tasks.reduce((sum, task) => sum + roundsDone(task), 0) : 0;
  return { ZhuanSheng: done + Number(canGoOn) };
}

export const commands: Feature['commands'] = {
  /** "@rebirth 2" */
  rebirth(player, lv) {
    if (!/^\d+$/.test(lv) || !rebirthRow(Number(lv))) return false;
    setRebirths(player, Number(lv));
    return true;
  },
};

export const messages = [
  on(CS210_ZhuanShengInfoSchema, show),

  on(CS215_ZhuanShengOpenStepSchema, (player, { step }) => {
    const run = runOf(player);
    if (step === RebirthStep.TASKS && run.step === RebirthStep.START) {
      if (!stageRow(player, 1) || !demandOpen(player, GameEnum.ID_ZHUAN_SHENG)) return;
      run.step = step;
      openStage(player);
    }
    // There is nothing to wait for here.
    else if (step === RebirthStep.WAITING && isThrough(run)) run.step = RebirthStep.FINAL;
    show(player);
  }),

  /** The price is the row's, whatever the request says. */
  on(CS760_SubmitGoldTaskSchema, (player, { taskId }) => {
    const task = taskOf(player, taskId);
    if (task?.status !== ACCEPTED) return;
    const { type, taskCount } = taskRow(task.id);
    if (type !== TaskConditionType.SUBMIT_GOLD || !trade(player, [{ of: 'gold', count: taskCount }])) return;
    Object.assign(task, { status: COMPLETED, completedCount: taskCount });
    // At once: another task could fill the stage first, and the gold would be gone for nothing.
    takeIn(player, taskId);
  }),

  on(CS216_ZhuanShengSubmitTaskSchema, (player, { taskId }) => takeIn(player, taskId)),

  on(CS213_ZhuanShengReceiveSchema, (player) => {
    const run = runOf(player);
    const row = stageRow(player, run.stage);
    if (!row || run.status !== ACCEPTED || !trade(player, [], readEntries(row.awardMagic, row.awardParams)))
      return;
    run.status = COMPLETED;
    openStage(player);
    show(player);
  }),

  on(CS212_ZhuanShengSchema, (player) => {
    const { common, state } = player;
    const row = rebirthRow(state.zhuanshengLv);
    if (!row || runOf(player).step !== RebirthStep.FINAL) return;
    if (
      !trade(
        player,
        [],
        row.awardEquips.map((id) => items(id)),
      )
    )
      return;
    const welcome = guidesOf(player).slice(LAST_STAGE);
    // Before the answer: it has no fields, and the client reads the new number when it comes.
    setRebirths(player, state.zhuanshengLv + 1);
    callTo(player, welcome);
    // A new life begins at its level 1.
    if (common.lv === row.kadengji) setLevel(player, common.lv + 1, state.currentExp);
    player.send(SC212_ZhuanShengSchema);
  }),
];
