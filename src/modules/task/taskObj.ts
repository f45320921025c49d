import { ColorUtils } from '../../core/ColorUtils';
import { GameEnum } from '../../core/GameEnum';
import { Global } from '../../core/Global';
import { StringUtils } from '../../core/helpers/StringUtils';
import { Lang } from '../../core/Lang';
import type { TaskBaseVo } from '../../core/tables/TaskBaseVo';
import { progressColor, TaskVo } from '../../core/tasks/TaskVo';
import { fontSize } from '../../ui/theme';
import { whenItGoesOn } from './whenItGoesOn';

const TEXT_MAIN = 3662;
const TEXT_BOUNTY = 3858;
const TITLE_COLOR = '#FFBB4F';
const TITLE_SIZES = [fontSize.small, fontSize.body];

/** The key of the row that leads to the bounty board, by which the panel knows it again at another place. */
const BOARD_ID = 'board';

export const SPACE = '\u00a0';

/** Also the number of its icon. */
export const RowKind = { MAIN: 1, REBIRTH: 2, BOUNTY: 3, BRANCH: 4 } as const;

/** A row of the task panel. */
export interface TaskLine {
  /** One of `RowKind`. */
  readonly type: number;
  readonly id: string;
  /** Rich text. */
  readonly title: string;
  /** What is to be done: plain on the main row, else rich. */
  readonly content: string;
  readonly stateInfo: string;
  /** Stands before the content. */
  readonly kill: string;
  /** The rows of a bounty and of the guild's task have none. */
  readonly vo?: TaskVo;
  /** What a press does, where its kind doesn't tell. */
  readonly go?: () => void;
}

type Titled = (text: string) => string;

/** Branches whose rows have a lower place stand before the bounty: the town's errands, the next rebirth, and the next hall. */
const FIRST_PLACES = 1000;

/** From the top. The panel shows three rows without a scroll. */
const [LEADS, NEXT, TAKEN, TOMORROW, DONE, BOARD, LATER, OTHER] = Array(8).keys();

/** All tasks, in the order in which they concern him. Size 0 has small titles, 1 large ones. */
export function taskObj(sizeIndex: number): TaskLine[] {
  const { bountyTask, branchTask, user } = Global.model;
  const titled: Titled = (text) => StringUtils.formatHtml(text, TITLE_COLOR, TITLE_SIZES[sizeIndex]);
  const { zsGuideTask: guide, all } = branchTask;
  // Whose level can't rise any more is to see the way on before the errands.
  const guidePlace = user.isAtCap ? -FIRST_PLACES : 0;
  const sortOf = (vo: TaskVo) => (vo === guide ? guidePlace : (vo.branch?.sort ?? FIRST_PLACES));
  const placeOf = (vo: TaskVo, i: number) => {
    const isFirst = sortOf(vo) < FIRST_PLACES;
    if (isFirst && !i) return NEXT;
    if (vo.isDone) return DONE;
    return isFirst ? LATER : OTHER;
  };

  const main = user.mainTaskOver ? sequelLine(titled) : mainLine(titled);
  const mainPlace = user.mainTaskOver ? TOMORROW : LEADS;
  const bountyPlace = bountyTask.curBountyTask?.id ? TAKEN : BOARD;
  const placed: [place: number, line: TaskLine][] = [
    ...main.map((line): [number, TaskLine] => [mainPlace, line]),
    ...bountyLine(titled).map((line): [number, TaskLine] => [bountyPlace, line]),
    ...guildLine(titled).map((line): [number, TaskLine] => [TAKEN, line]),
    ...all
      .toSorted((one, other) => sortOf(one) - sortOf(other))
      .map((vo, i): [number, TaskLine] => [
        placeOf(vo, i),
        branchLine(vo === guide ? RowKind.REBIRTH : RowKind.BRANCH, vo, titled),
      ]),
  ];
  return placed.sort(([one], [other]) => one - other).map(([, line]) => line);
}

function mainLine(titled: Titled): TaskLine[] {
  const { curTaskVo: row, userData } = Global.model.user;
  if (!row) return [];
  const vo = new TaskVo(GameEnum.TASK_TYPE_MAIN, userData?.taskData);
  const title = titled(mainTitle(row.title));
  const content = nameOfAim(row) ?? row.accept;
  return [
    { type: RowKind.MAIN, id: row.id, title, content, stateInfo: vo.stateInfo, kill: row.taskPrefix, vo },
  ];
}

/** The chapter that another evening brings. Until then, a press tells what is worth doing. */
function sequelLine(titled: Titled): TaskLine[] {
  const { curTaskVo: row, sequel, userData } = Global.model.user;
  if (!sequel) return [];
  const vo = new TaskVo(GameEnum.TASK_TYPE_MAIN, userData?.taskData);
  const title = titled(mainTitle(sequel));
  return [{ type: RowKind.MAIN, id: row.id, title, content: whenItGoesOn(), stateInfo: '', kill: '', vo }];
}

const mainTitle = (title: string) => Lang.get(TEXT_MAIN).slice(1, -1) + SPACE.repeat(3) + title;

function nameOfAim({ link1, linkpars1: [id, , , monsterId] }: TaskBaseVo): string | undefined {
  const { scene } = Global.model;
  switch (link1.toLowerCase()) {
    case GameEnum.MOVE_NPC:
      return scene.npcVos[id]?.name;
    case GameEnum.MOVE_CAIJI:
      return scene.caijiTemplate[id]?.name;
    case GameEnum.MOVE_KILL:
      return scene.monsterTemps[monsterId]?.name;
    default:
      return undefined;
  }
}

function branchLine(type: number, vo: TaskVo, titled: Titled): TaskLine {
  const { data, accept, accepttaskHtml, stateInfo } = vo;
  return { type, id: data.id, title: titled(accept), content: accepttaskHtml, stateInfo, kill: '', vo };
}

function bountyLine(titled: Titled): TaskLine[] {
  const { curBountyTask: task, bountyTaskCount, dayLimit } = Global.model.bountyTask;
  if (bountyTaskCount >= dayLimit) return [];
  const title = titled(`${Lang.get(TEXT_BOUNTY)}(${bountyTaskCount}/${dayLimit})`);
  if (!task?.id) {
    // While the main line leads him, nobody is sent to the board.
    if (!Global.model.user.mainTaskRests) return [];
    const content = StringUtils.formatHtml('揭下新的悬赏', ColorUtils.Color_07e907);
    return [{ type: RowKind.BOUNTY, id: BOARD_ID, title, content, stateInfo: '', kill: '' }];
  }
  const vo = new TaskVo(GameEnum.TASK_TYPE_BOUNTY, task);
  return vo.baseData ? [takenLine(vo, title, vo.accept, vo.completed)] : [];
}

/** What he has taken on beside all else. */
function takenLine(vo: TaskVo, title: string, accept: string, completed: string): TaskLine {
  const { data, isDone, stateInfo } = vo;
  const content = isDone
    ? StringUtils.formatHtml(completed, ColorUtils.GREEN_TEXT)
    : StringUtils.formatHtml(accept, ColorUtils.Color_07e907) +
      StringUtils.formatHtml(stateInfo, progressColor(data.status));
  return { type: RowKind.BOUNTY, id: data.id, title, content, stateInfo, kill: '' };
}

function guildLine(titled: Titled): TaskLine[] {
  const { family } = Global.model;
  const vo = new TaskVo(GameEnum.TASK_TYPE_FAMILY, family.curTaskData);
  if (!vo.baseData) return [];
  const line = takenLine(vo, titled('宗门任务'), `讨伐${vo.acceptReward}`, '已完成，点击领取奖励');
  return [{ ...line, go: () => family.goTask() }];
}
