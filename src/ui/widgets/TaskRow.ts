import { TaskStatusEnum } from '#proto/task';
import { Global } from '../../core/Global';
import { amountText } from '../../core/helpers/amountText';
import { type Kinds, type Params, readRewards } from '../../core/helpers/goods';
import { TaskConditionType } from '../../core/tasks/TaskConditionType';
import { box, image, label, view } from '../../kit/display/layout';
import { followLinkFrom } from '../followLinkFrom';
import { color, fontSize, gap, text } from '../theme';
import { UIEnum } from '../UIEnum';
import { UIManager } from '../UIManager';
import type { WindowName } from '../windows';
import { claimButton, claimStatus } from './ClaimButton';
import { rewardRow } from './RewardRow';

export const TASK_ROW_HEIGHT = 86;
const BAR = { width: 150, height: 12 } as const;
/** The text's part of a row. What somebody says takes two lines of it, and the bar's place. */
const WORDS = { width: 380, y: 38 } as const;
const PLACES = { title: gap.edge, progress: { x: 190, y: 51 } } as const;
const PLACES_ABOVE_WORDS = { title: 9, progress: { x: 280, y: 11 } } as const;

/** A task of any kind, as a list shows it. */
export interface TaskEntry {
  readonly title: string;
  /** A few words behind the bar: "侠名 +10". */
  readonly note?: string;
  /** What somebody says of it: two lines, in which there is no room for a bar. */
  readonly says?: string;
  readonly status: TaskStatusEnum;
  /** What is counted, one of `TaskConditionType`: a level is written as players read it. */
  readonly type?: number;
  readonly count: number;
  readonly target: number;
  /** A table's two columns. Three are seen at once. */
  readonly rewards: readonly [kinds: Kinds, params: Params];
  /** Asks for the reward; runs only when the bag has room. */
  readonly claim: () => void;
  /** Leads to where it is done. */
  readonly go?: () => void;
  /** In place of "前往"; or of "未开启", while its status is `NONE`. */
  readonly goLabel?: string;
}

/** The `go` of a task that has a link. One for a level (its `type`) leads to monsters, who raise nobody at his cap. */
export function goFrom(window: WindowName, link: number, type?: number): TaskEntry['go'] {
  if (!link) return undefined;
  return () => {
    if (type === TaskConditionType.LEVEL && Global.model.user.isAtCap) UIManager.show(UIEnum.ZhuanSheng);
    else followLinkFrom(window, link);
  };
}

const TaskRowUI = view(
  'ui.common.TaskRowUI',
  box({ width: 760, height: TASK_ROW_HEIGHT }, [
    image({ name: 'img_bg', skin: 'Common/row.png', left: 0, right: 0, top: 0, bottom: 0 }),
    label({ name: 'lb_title', ...text.value, bold: true, x: gap.wide }),
    label({
      name: 'lb_says',
      ...text.hint,
      color: color.text,
      x: gap.wide,
      y: WORDS.y,
      width: WORDS.width,
      wordWrap: true,
    }),
    image({
      name: 'img_barBg',
      skin: 'Common/barBg.png',
      x: gap.wide,
      y: 51,
      width: BAR.width + 6,
      height: BAR.height + 6,
    }),
    image({ name: 'img_bar', skin: 'Common/barGold.png', x: gap.wide + 3, y: 54, ...BAR }),
    label({ name: 'lb_progress', ...text.body, fontSize: fontSize.small }),
    rewardRow({ name: 'list_reward', right: 168, y: 12, width: 202, align: 'right' }),
    claimButton({ name: 'claim', right: gap.edge, y: 19, width: 132, height: 48 }),
  ]),
);

/** Text, progress, rewards, and the button that leads to the task or claims them. It needs a width of 680. */
export class TaskRow extends TaskRowUI {
  private _entry: TaskEntry | undefined;

  get dataSource(): TaskEntry | undefined {
    return this._entry;
  }
  set dataSource(entry: TaskEntry | undefined) {
    this._entry = entry;
    this.visible = !!entry;
    if (!entry) return;
    const { title, note = '', says = '', status, type, target, rewards, claim, go } = entry;
    const { goLabel = status === TaskStatusEnum.NONE && !go ? '未开启' : undefined } = entry;
    const isReached = status >= TaskStatusEnum.COMPLETED;
    const isClaimed = status === TaskStatusEnum.SUBMIT;
    const isLevel = type === TaskConditionType.LEVEL;
    // Of a task that is still to come nothing has been counted, but he has his level.
    const count = isReached ? target : Math.min(isLevel ? Global.model.user.lv : entry.count, target);
    this.img_bg.skin = isReached && !isClaimed ? 'Common/rowLight.png' : 'Common/row.png';
    this.lb_title.text = title;
    const counted = isLevel
      ? Global.model.user.levelProgress(count, target)
      : `${amountText(count)}/${amountText(target)}`;
    this.lb_progress.text = `${counted}\u3000${note}`;
    this.lb_progress.color = isReached ? color.enough : color.text;
    this.lb_says.text = says;
    const { title: titleY, progress } = says ? PLACES_ABOVE_WORDS : PLACES;
    this.lb_title.y = titleY;
    const behindTitle = says ? this.lb_title.x + this.lb_title.width + gap.edge : 0;
    this.lb_progress.pos(Math.max(progress.x, behindTitle), progress.y);
    this.img_barBg.visible = !says;
    this.img_bar.visible = !says && count > 0;
    this.img_bar.width = count > 0 ? Math.max((BAR.width * count) / target, BAR.height) : BAR.width;
    this.list_reward.show(...rewards);
    this.list_reward.received = isClaimed;
    const gains = readRewards(...rewards);
    this.claim.show({ status: claimStatus(isReached, isClaimed), gains, claim, go, goLabel });
  }
}
