import { create } from '@bufbuild/protobuf';
import { CS701_ClickTaskSchema, SC701_ClickTaskSchema, TaskDataSchema, TaskStatusEnum } from '#proto/task';
import { TIP_BAG_FULL } from '../../../src/core/commonWords';
import { type Amount, readEntries, readRewards } from '../../../src/core/helpers/goods';
import { sharedTables } from '../../../src/core/tables/TabBaseModel';
import type { TaskBaseVo } from '../../../src/core/tables/TaskBaseVo';
import { type Goal, goalOf } from '../../../src/core/tasks/Goal';
import { TaskConditionType } from '../../../src/core/tasks/TaskConditionType';
import { MINUTE, SECOND } from '../../../src/core/timeUnits';
import { JOB_BOX, jobItems } from '../../../src/modules/quickUse/terms';
import { dawnAfter } from '../../../src/modules/task/terms';
import { userTables } from '../../../src/modules/user/tables';
import { sceneTables } from '../../../src/world/scene/tables';
import { maps } from '../../content/maps';
import { errands, favours, TODAY } from '../../content/tables/tasks/errands';
import { eveningOf, goneSteps, haste, sequels, turns } from '../../content/tables/tasks/story';
import { refuse, tell } from '../amounts';
import { lordsMet, prime } from '../bosses/StoryFoe';
import { fighterOf } from '../combat/PlayerFighter';
import { type Feature, on } from '../feature';
import type { Use } from '../items/uses';
import type { Player } from '../Player';
import type { Command } from '../rules/commands';
import { type Deed, did } from '../rules/deeds';
import * as tasks from '../rules/tasks';
import { advance, begin, handIn } from '../rules/tasks';
import { items, trade } from '../rules/trade';
import { isNear } from '../scene/isNear';
import { rowsOf } from '../tables';

const TIP_TOO_FAR = 17001;
const TIP_ANEW = 17003;
const TIP_TEXT = 1104;

const rowOf = (id = ''): TaskBaseVo | undefined => rowsOf(userTables.taskVos)[id];
const goal = (row: TaskBaseVo) => goalOf(row.conditiontype, row.conditionpars);

function show(player: Player) {
  const { id, status, completedCount } = player.state.taskData!;
  player.send(SC701_ClickTaskSchema, { id, status, completedCount });
}

function take(player: Player, row: TaskBaseVo, after = '') {
  const task = begin(player, row.id, goal(row));
  const { type, subject, target } = goal(row);
  const isFelled =
    type === TaskConditionType.KILL && target === 1 && felled(player)[subject] > player.game.now() - LATELY;
  if (isFelled) Object.assign(task, { status: TaskStatusEnum.COMPLETED, completedCount: target });
  player.state.taskData = create(TaskDataSchema, task);
  reached(player).after = after;
  // Whom he has just fought would hold him.
  if (haste[row.id]) fighterOf(player).sparedUntil = player.game.now() + HEAD_START;
}

/** Milliseconds for which nobody harms him who has to run. */
const HEAD_START = 20 * SECOND;

/** Whoever has beaten a boss just before the line sends him there needn't do it again. */
const LATELY = 10 * MINUTE;
/** By template, when he has felled one lately. */
const felled = (player: Player) => player.keep('felled', (): Record<string, number> => ({}));

function noteFelled(player: Player, monsterId: string) {
  const [all, now] = [felled(player), player.game.now()];
  for (const id in all) if (all[id] <= now - LATELY) delete all[id];
  all[monsterId] = now;
}

// ---------------------------------------------------------------- a line that has changed since he was here

/** The id of the task that he handed in before his current one. */
const reached = (player: Player) => player.keep('mainTask', () => ({ after: '' }));

/** Who stands at a task that there isn't any more goes on behind the one that he had done before it. */
function leaveGone(player: Player) {
  const task = player.state.taskData;
  let id = task?.id;
  if (id && !rowOf(id)) id = goneSteps[id] ?? reached(player).after;
  while (id && !rowOf(id)) id = goneSteps[id];
  if (id && id !== task!.id) Object.assign(task!, { id, status: TaskStatusEnum.SUBMIT });
}

/** The experience of tasks that have come before his since he took it: his own has less for them. */
function missedBy(player: Player, row: TaskBaseVo): Amount[] {
  let count = 0;
  const behind = (one?: TaskBaseVo) => one && (rowOf(one.next) ?? rowOf(sequels[one.id]?.first));
  let one = behind(rowOf(reached(player).after));
  for (; one && one.sortID < row.sortID; one = behind(one))
    for (const goods of readRewards(one.rewardIF, one.rewardPars))
      if (goods.of === 'exp') count += goods.count;
  return one && count ? [{ of: 'exp', count }] : [];
}

// ---------------------------------------------------------------- the task

declare module '../rules/deeds' {
  interface Deeds {
    /** He has run an errand or beaten a lord for the first time, whether or not somebody has asked for it yet. */
    tried: { errand: string };
  }
}

/** What he has done of all that somebody will ask him to try: the day's entries may be gone by the time that he does. */
const triedBy = (player: Player) => player.keep('tried', (): string[] => []);
/** For who is asked to do it once more. */
const triedToday = (player: Player) => player.daily('triedToday', (): string[] => []);

const victory = (monsterId: string) => `kill:${monsterId}`;

let names: Set<string> | undefined;
/** Errands, and victories over the lords of halls. */
function isAskedFor(name: string): boolean {
  names ??= new Set([
    ...Object.values({ ...errands, ...favours }).map(({ deed }) => deed.replace(TODAY, '')),
    ...Object.values(rowsOf(sharedTables.tbZhiXianTaskData))
      .filter(({ type }) => type === TaskConditionType.ZHI_XIAN_BOSS)
      .map(({ conditionpars: [lord] }) => victory(lord)),
  ]);
  return names.has(name);
}

function noteTried(player: Player, deed: Deed) {
  for (const name of namesOf(deed).filter(isAskedFor)) {
    const news = [triedBy(player), triedToday(player)].filter((list) => !list.includes(name));
    for (const list of news) list.push(name);
    if (news.length) did(player, { kind: 'tried', errand: name });
  }
}

/** A dungeon is asked for by its kind, or by its map. */
function namesOf(deed: Deed): string[] {
  if (deed.kind === 'dungeon')
    return [maps.find(({ id }) => id === deed.mapId)?.config?.copyType, deed.mapId].map(
      (one) => `dungeon:${one}`,
    );
  if (deed.kind === 'kill') return [victory(deed.monsterId)];
  // Each mount is a ladder of its own; the line asks for any.
  if (deed.kind === 'raise') return [`raise:${deed.ladder.replace(/^horse\d+$/, 'horse1')}`];
  return [deed.kind === 'task' ? `task:${deed.of}` : deed.kind];
}

const hasTried = (player: Player, name: string) =>
  Number(
    name.startsWith(TODAY)
      ? triedToday(player).includes(name.slice(TODAY.length))
      : triedBy(player).includes(name),
  );

export const goals: Feature['goals'] = {
  [TaskConditionType.TRIED]: { stands: hasTried },
  [TaskConditionType.ZHI_XIAN_TRIED]: { stands: hasTried },
  // A lord lies dead for long: who has beaten him needn't wait for him.
  [TaskConditionType.ZHI_XIAN_BOSS]: { stands: (player, lord) => hasTried(player, victory(lord)) },
};

export function happened(player: Player, deed?: Deed) {
  if (deed) noteTried(player, deed);
  if (deed?.kind === 'power') prime(player).power = Math.max(prime(player).power, deed.power);
  if (deed?.kind === 'kill') {
    noteFelled(player, deed.monsterId);
    delete lordsMet(player)[deed.monsterId];
  }
  const task = player.state.taskData;
  const row = rowOf(task?.id);
  const { completedCount: before = 0, status } = task ?? {};
  const hasChanged = !!task && !!row && advance(player, task, goal(row), deed);
  if (row && status === TaskStatusEnum.ACCEPTED && deed?.kind === 'gather')
    pickUp(player, goal(row), deed.templateId, task!.completedCount > before);
  if (hasChanged) settle(player, row);
}

export function hunts(player: Player, monsterId: string): boolean {
  const task = player.state.taskData;
  const row = rowOf(task?.id);
  return !!row && tasks.hunts(task, goal(row), monsterId);
}

/** Tells how his task stands. One that nobody takes in is rewarded on the spot; with a full bag, a click asks again. */
function settle(player: Player, row: TaskBaseVo) {
  show(player);
  if (!row.npc && player.state.taskData?.status === TaskStatusEnum.COMPLETED) submit(player, row);
}

function submit(player: Player, row: TaskBaseVo) {
  const reward = [...readEntries(row.rewardIF, row.rewardPars), ...missedBy(player, row)];
  const isOfThisEvening = eveningOf[reached(player).after] === eveningOf[row.id];
  if (!handIn(player, player.state.taskData!, reward, 'main')) return;
  if (!isOfThisEvening) chapter(player).begunAt = player.game.now();
  goOn(player, row);
}

/** What he has picked where he could choose: the story remembers it. */
const chosen = (player: Player) => player.keep('chosen', (): string[] => []);

/** He has picked up something. Out of its turn, he begins anew. */
function pickUp(player: Player, { type, subject }: Goal, thing: string, isRight: boolean) {
  const all = subject.split(/[|,]/);
  if (type !== TaskConditionType.FIND || !all.includes(thing)) return;
  if (!isRight) {
    player.cancelAlarm('haste');
    return tell(player, TIP_ANEW);
  }
  hurry(player);
  if (!subject.includes('|')) return;
  const others = chosen(player).filter((one) => !all.includes(one));
  chosen(player).splice(0, Infinity, ...others, thing);
}

/** Some of what he is to find has to follow soon on the one before it. */
function hurry(player: Player) {
  const task = player.state.taskData!;
  const limit = haste[task.id];
  if (!limit) return;
  const [seconds, late] = limit;
  const fail = () => {
    const now = player.state.taskData!;
    if (now.id !== task.id || now.status !== TaskStatusEnum.ACCEPTED) return;
    const { completedCount } = now;
    now.completedCount = 0;
    show(player);
    tell(player, TIP_TEXT, late);
    player.ifMissed(() => (player.state.taskData!.completedCount = completedCount));
  };
  player.setAlarm('haste', player.game.now() + seconds * SECOND, fail);
}

/** Who comes back in the middle of it has the whole time again, as his client counts it. */
export function ready(player: Player) {
  const { id = '', status, completedCount } = player.state.taskData ?? {};
  if (!haste[id] || status !== TaskStatusEnum.ACCEPTED || !completedCount) return;
  hurry(player);
  show(player);
}

/** The row of the task with this id; or of the one that stands in its place after what the player has chosen in earlier talks. */
function turned(player: Player, id: string): TaskBaseVo | undefined {
  const ways = turns[id] ?? {};
  const choice = chosen(player).find((one) => ways[one]);
  return rowOf(choice ? ways[choice] : id);
}

function goOn(player: Player, row: TaskBaseVo) {
  const next = turned(player, row.next);
  if (!next) {
    // Who tells him of the end also names what is worth doing now, so he first gets that.
    return player.game.turn.later(() => {
      if (!beginSequel(player)) show(player);
    });
  }
  take(player, next, row.id);
  settle(player, next);
}

const chapter = (player: Player) => player.keep('chapter', () => ({ begunAt: 0 }));

/** Each evening has its chapter, whatever his level, and one is enough for it. Answers whether it has begun. */
function beginSequel(player: Player): boolean {
  const { id = '', status } = player.state.taskData ?? {};
  const sequel = status === TaskStatusEnum.SUBMIT ? sequels[id] : undefined;
  if (!sequel) return false;
  const opensAt = dawnAfter(chapter(player).begunAt);
  if (player.game.now() < opensAt) {
    player.setAlarm('chapter', opensAt, () => void beginSequel(player));
    return false;
  }
  const first = rowOf(sequel.first)!;
  take(player, first, id);
  settle(player, first);
  return true;
}

/** A newcomer's first task may be done from the start, and the line may have grown since somebody came to its end. */
export function enter(player: Player) {
  leaveGone(player);
  const { id, status } = player.state.taskData ?? {};
  const row = rowOf(id);
  if (row && status === TaskStatusEnum.SUBMIT) goOn(player, row);
  // Somebody may have taken it in when he did it.
  else if (row && !row.npc && status === TaskStatusEnum.COMPLETED) submit(player, row);
  else happened(player);
}

export const messages = [
  on(CS701_ClickTaskSchema, (player, { taskId }) => {
    const task = player.state.taskData;
    const row = rowOf(taskId);
    if (!row || task?.id !== taskId) return;
    const npc = rowsOf(sceneTables.npcVos)[row.npc];
    if (npc && !isNear(player, npc.map, npc.commonData.point))
      return void refuse(player, TIP_TOO_FAR, npc.name);
    submit(player, row);
  }),
];

export const uses: Record<string, Use> = {
  [JOB_BOX](player, parameter, times) {
    const gains = jobItems(parameter, player.data.vocation).map((id) => items(id));
    return trade(player, [], gains, { times }) ? 0 : TIP_BAG_FULL;
  },
};

export const commands: Record<string, Command> = {
  /** "@task ID": that task of the main line, just begun. */
  task(player, id) {
    const row = rowOf(id);
    if (!row) return false;
    take(player, row);
    settle(player, row);
    return true;
  },
};
