/*
 * Draws the cells of the carnival's targets page: days, tasks and milestones. Day and milestone
 * cells fill themselves when `dataSource` is set, while a task row only supplies its texts through
 * `describe` and leaves the rest to `SubRow`. The sizes exported here are also used by the page to
 * place its lists and the bar.
 */
import { TEXT_GRADE } from '../../core/commonWords';
import { Global } from '../../core/Global';
import { Lang } from '../../core/Lang';
import { box, embed, image, label, view } from '../../kit/display/layout';
import { nthDay } from '../../ui/activity/activityTexts';
import { claimSub, isClaimable, isClaimed, type SubState } from '../../ui/activity/claims';
import { progressOf, reachedColor, SubRow, type SubText } from '../../ui/activity/SubRow';
import { MainId } from '../../ui/activity/terms';
import { PropsView } from '../../ui/cells/PropsView';
import { pageSize } from '../../ui/frame/CommonModuleUI';
import { gap, text } from '../../ui/theme';
import { UIHelper } from '../../ui/UIHelper';

const TEXT_GRADE_AND_STAR = 2020;

export const DAY_TAB = { width: 170, height: 58 } as const;
export const MILESTONE = { width: 170, height: 96 } as const;
/**
 * What the page has left beside the day tabs and the gap.
 */
export const TARGETS_WIDTH = pageSize.width - DAY_TAB.width - gap.item;

const whole = { left: 0, right: 0, top: 0, bottom: 0 } as const;

const CarnivalTargetItem1UI = view(
  'ui.modules.CarnivalTarget.CarnivalTargetItem1UI',
  box(DAY_TAB, [
    image({ name: 'img_notselect', skin: 'Common/row.png', ...whole }),
    image({ name: 'selectBox', skin: 'Common/rowLight.png', ...whole }),
    label({ name: 'lb_day', ...text.heading, centerX: 0, centerY: 0 }),
  ]),
);

export class CarnivalTargetDayRender extends CarnivalTargetItem1UI {
  set dataSource(day: number | undefined) {
    if (day === undefined) return;
    const { carnivalTarget } = Global.model;
    // Counts from the earliest day seen: with `firstDay` 2, day 3 is the 2nd.
    this.lb_day.text = nthDay(day - carnivalTarget.firstDay + 1);
    UIHelper.showBtnRedPoint(this, carnivalTarget.getHongDianByDay(day));
  }
}

/**
 * Names a step by grade, adding the star only from the second star on. An id without a row reads
 * as grade 0, since comparing undefined with 1 is false.
 */
function goddessStep(id: number): string {
  const row = Global.model.tabBase.tbNvShenBaseData[id];
  return row?.star > 1
    ? Lang.get(TEXT_GRADE_AND_STAR, row.grade, row.star)
    : `${row?.grade ?? 0}${Lang.get(TEXT_GRADE)}`;
}

export class CarnivalTargetItemRender extends SubRow {
  constructor() {
    super();
    this.width = TARGETS_WIDTH;
  }

  /** Of a day to come the server tells no progress. */
  protected describe(sub: SubState): SubText {
    // The start belongs to the main activity, so it is looked up by the row's `mainId`.
    const day = Global.model.tabBase.tbMainActivityData[sub.subData.mainId];
    const text = this.describeProgress(sub);
    // Before the start only the title is kept; the note and `isReached` are left out.
    return day.startDate > Global.serverTime ? { title: text.title, goLabel: '未开启' } : text;
  }

  private describeProgress(sub: SubState): SubText {
    const { mainId, clientParam, otherparam } = sub.subData;
    const { count, target, isReached } = progressOf(sub);
    if (mainId === MainId.CARNIVAL_GODDESS) {
      // For this activity `count` and `target` are ids of rows, not amounts, so both are turned
      // into steps before they are shown.
      const [own, wanted] = [count, target].map(goddessStep);
      return { title: Lang.get(clientParam, wanted), note: `(${own}/${wanted})`, isReached };
    }
    // Each part between commas fills one placeholder of the title. Splitting an empty text would
    // give one empty value, hence the check.
    const values = otherparam ? otherparam.split(',') : [];
    return { title: Lang.get(clientParam, ...values), note: `(${count}/${otherparam})`, isReached };
  }
}

const CarnivalTargetItem3UI = view(
  'ui.modules.CarnivalTarget.CarnivalTargetItem3UI',
  box(MILESTONE, [
    embed(PropsView, { name: 'img_award', right: 8, y: 4 }),
    image({ name: 'img_received', skin: 'Common/duigou.png', right: 17, y: 13, width: 44, height: 44 }),
    label({ name: 'lb_num', ...text.overlay, right: 0, y: 72, width: 78, align: 'center' }),
  ]),
);

/** A milestone on the bar. */
export class CarnivalTargetProgressRender extends CarnivalTargetItem3UI {
  /**
   * Kept for `pressed`, which has to know what the cell shows at that moment.
   */
  private _sub: SubState | undefined;

  constructor() {
    super();
    // The tip is switched off here because `pressed` decides between claiming and showing it.
    Object.assign(this.img_award, { hasName: false, hasEffect: false, showTip: false });
    this.img_award.on('click', this, this.pressed);
  }

  set dataSource(sub: SubState | undefined) {
    // Stored even when undefined, so that a press on an emptied cell cannot claim the milestone it
    // showed before.
    this._sub = sub;
    if (!sub) return;
    const { count, target, isReached } = progressOf(sub);
    this.lb_num.text = `(${count}/${target})`;
    this.lb_num.color = reachedColor(isReached);
    this.img_award.dataSource = sub.subData.awardItems[0];
    this.img_received.visible = isClaimed(sub);
    UIHelper.showBtnRedPoint(this, isClaimable(sub));
  }

  /**
   * A waiting reward is claimed, one not yet earned shows its tip, and one already claimed does
   * nothing.
   */
  private pressed() {
    if (isClaimable(this._sub)) claimSub(this._sub);
    else if (!isClaimed(this._sub)) this.img_award.tipHandler();
  }
}
