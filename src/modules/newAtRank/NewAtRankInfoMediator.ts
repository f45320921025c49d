/*
 * Runs the page of one contest, with the ranking, the targets and the player's own standing.
 * Opening turns a title index into two event ids, the first for the targets and the second for the
 * places, and keeps the panel state of each. Every later refresh goes through one method, which
 * runs once on opening and again on both activity events. The render handlers get only a cell and
 * an index and look the row up in those same states, so the lists must keep the order of the
 * states.
 */
import { TEXT_UNRANKED, TEXT_VACANT } from '../../core/commonWords';
import { EventEnum } from '../../core/EventEnum';
import { Global } from '../../core/Global';
import { Lang } from '../../core/Lang';
import { claimOf, type PanelState } from '../../ui/activity/claims';
import { contestTime } from '../../ui/activity/contestTime';
import { color } from '../../ui/theme';
import { UIBase } from '../../ui/UIBase';
import { NewAtRankInfoUI } from './NewAtRankInfoUI';
import { filledWith, placeValue } from './placeValue';

const TEXT_MINE = 3448;
/** A row beyond them is only for those who stand there. */
const PLACES = 10;
/** Characters of the targets' description before the condition. */
const CAPTION_LENGTH = 5;

type View = InstanceType<typeof NewAtRankInfoUI>;

/** A contest: places on the left, targets on the right. It is shown with the index of its title. */
export class NewAtRankInfoMediator extends UIBase<View, number> {
  /**
   * Both states are set in opened, and every method that fills or draws the lists reads them, so
   * none of these may run before it.
   */
  private _targets!: PanelState;
  private _places!: PanelState;

  override get mdrName() {
    return 'NewAtRankInfoMediator';
  }

  protected override initMdr() {
    const ui = (this._view = new NewAtRankInfoUI());
    ui.list_rank.renderHandler = (cell, index) => this.showPlace(cell, index);
    ui.list_allaward.renderHandler = (cell, index) => this.showTarget(cell, index);
  }

  protected override registerN() {
    this.subscribe(EventEnum.ACTIVITY_INFO, this.onUpDateReward);
    this.subscribe(EventEnum.ACTIVITY_REWARDSTATE, this.onUpDateReward);
  }

  protected override opened(titleIndex: number) {
    const ui = this._view;
    const { newAtRank, openActivity, openActivityProxy } = Global.model;
    const ids = newAtRank.activityIDS.get(newAtRank.activityNams[titleIndex]) ?? [];
    // The rows shown so far belong to the former contest, while the render handlers read by index
    // from the current states; the lists are emptied before the states are replaced.
    ui.list_rank.array = [];
    ui.list_allaward.array = [];
    this._targets = openActivity.getActivityPanelInfoByMainId(ids[0] ?? '');
    this._places = openActivity.getActivityPanelInfoByMainId(ids[1] ?? '');
    ui.htm_detail.html = this._places.mainData?.activityDesc ?? '';
    ui.lb_level.text = `上榜条件：${this._targets.mainData?.activityDesc.slice(CAPTION_LENGTH) ?? ''}`;
    ui.lb_time.text = `活动时间：${contestTime(this._places.mainData, '剩余')}`;
    this.inquire(() => ids.forEach((id) => openActivityProxy.activityRqst(id)));
    // Shows what the two states already hold, without waiting for an answer to the requests above.
    this.onUpDateReward();
    ui.list_rank.scrollTo(0);
    ui.list_allaward.scrollTo(0);
  }

  private onUpDateReward() {
    const ui = this._view;
    const { param: place, subActivityInfo: rows } = this._places;
    ui.lb_mine.html = Lang.get(TEXT_MINE) + this.ownResult;
    ui.lb_myranknum.text = place ? String(place) : Lang.get(TEXT_UNRANKED);
    // With 11 rows, a player at place 4 sees 10 of them and a player at place 11 sees all 11. An
    // unranked player has place 0, which also passes the test and hides the last row. The slice is
    // a copy, so the state keeps its full list.
    ui.list_rank.array = place <= PLACES && rows.length > PLACES ? rows.slice(0, -1) : rows;
    // Sorting must come before the list is filled: showTarget finds its row by index in the sorted
    // state.
    this._targets.sortSubActivity();
    ui.list_allaward.array = this._targets.subActivityInfo;
  }

  /** What is ranked, and how much of it the player has. The server may name the parts of that text, amount and all. */
  private get ownResult(): string {
    const { count, extraParam, subActivityInfo: rows } = this._places;
    const template = Number(rows.at(0)?.subData.clientParam);
    // An extraParam of "3;10" fills "{turn}转{level}级" as 3转10级; without one, the count is the only
    // part. The result is undefined when the text has no places to fill.
    const filled = rows.length ? filledWith(template, extraParam || String(count)) : '';
    // A text without places stands alone when the server has sent an extraParam, and no amount is
    // added to it.
    if (filled || extraParam) return filled ?? Lang.get(template);
    const measure = rows.length ? Lang.get(template) : '';
    // The targets' description ends with their unit, or with a mere number.
    const last = this._targets.mainData?.activityDesc.at(-1) ?? '';
    // A description that ends in 级 turns a count of 80 into 80级; one that ends in a digit adds
    // nothing after the count.
    return measure + count + (/\d/.test(last) ? '' : last);
  }

  private showPlace(cell: View['list_rank']['cells'][number], index: number) {
    const {
      clientParam,
      completeConditionPar: needed,
      awardItems,
    } = this._places.subActivityInfo[index].subData;
    // Places count from 1 and rows from 0. Should two entries carry the same rank, the later one
    // is shown.
    const holder = this._places.rankInfo.findLast(({ rank }) => rank === index + 1);
    // A held place shows its holder's value without decimals, a vacant one the condition with one:
    // 25000 gives 2万 or 2.5万.
    const value = placeValue(Number(clientParam), holder?.value ?? needed, holder ? 0 : 1);
    cell.img_bg.skin = index ? 'Common/row.png' : 'Common/rowLight.png';
    cell.lb_place.text = String(index + 1);
    cell.lb_name.text = holder?.name ?? Lang.get(TEXT_VACANT);
    cell.lb_combatnum.text = `(${value})`;
    cell.list_award.showItems(awardItems);
  }

  private showTarget(cell: View['list_allaward']['cells'][number], index: number) {
    const sub = this._targets.subActivityInfo[index];
    const { clientParam, otherparam, awardItems, receiveCount } = sub.subData;
    // The player's amount is kept in the state of the places, though it is measured against a
    // condition of the targets.
    const tint = this._places.count >= Number(otherparam) ? color.enough : color.short;
    cell.htm_combat.html = Lang.get(Number(clientParam), tint, otherparam);
    cell.list_award.showItems(awardItems);
    // A limit of 50 with 12 already given shows 38; a limit of 0 means that no number is shown.
    cell.lb_remain.text = receiveCount > 0 ? `剩余：${receiveCount - sub.rewardCount}` : '';
    cell.btn_getaward.show(claimOf(sub));
  }
}
