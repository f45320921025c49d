/*
 * Draws the page of the DRAGONFIGHT ranking: the leader with his own award at one side, and a list
 * with the awards of the places behind him. Showing the heading sends a request through the rank
 * proxy, and RANK_INFO then redraws the page from the rank model. The first of `subs` belongs to
 * the leader and the rest to the list, while the player's own value and place come from the
 * panel's data.
 */
import { RankingTypeEnum } from '#proto/base';
import { TEXT_PLACE, TEXT_UNRANKED, TEXT_VACANT } from '../../core/commonWords';
import { EventEnum } from '../../core/EventEnum';
import { Global } from '../../core/Global';
import { Lang } from '../../core/Lang';
import { ActivityPage } from '../../ui/activity/ActivityPage';
import { contestTime } from '../../ui/activity/contestTime';
import { GameUIAvatar } from './GameUIAvatar';
import { LongZhuangCompetitionUI } from './LongZhuangCompetitionUI';

const TEXT_MY_PLACE = 3320;
/** How far a name and its value stand from the middle of their row. */
const LINE_APART = 18;

type View = InstanceType<typeof LongZhuangCompetitionUI>;

const ranking = () => Global.model.rank.of(RankingTypeEnum.DRAGONFIGHT);

/** The leader by dragon equipment, and what the places behind him win. */
export class LongZhuangCompetitionMediator extends ActivityPage<View> {
  private _leader!: GameUIAvatar;

  override get mdrName() {
    return 'LongZhuangCompetitionMediator';
  }

  protected override initMdr() {
    const ui = (this._view = new LongZhuangCompetitionUI());
    this._leader = new GameUIAvatar(ui.box_player);
    ui.list_rank.renderHandler = (cell, index) => this.showPlace(cell, index);
    ui.btn_road.on('click', this, () => this.firstSub?.subData.linkID && this.followLink());
  }

  protected override registerN() {
    super.registerN();
    this.subscribe(EventEnum.RANK_INFO, () => this.onUpDateInfo());
  }

  protected override showHeading() {
    super.showHeading();
    this._view.lb_time.text = contestTime(this._panelVo.mainData);
    if (this._panelVo.mainData) Global.model.rankProxy.sendPeakRankInfo(RankingTypeEnum.DRAGONFIGHT);
  }

  protected onUpDateInfo() {
    const ui = this._view;
    const { count, param } = this._panelVo;
    const { rows, first, place } = ranking();
    this._leader.showPlayerByPlayerInfo(first);
    ui.list_award.showItems(this.firstSub?.subData.awardItems ?? []);
    // Cell 0 stands for `subs[1]`, as the first sub is the leader's; `showPlace` adds the 1 back.
    ui.list_rank.array = this.subs.slice(1);
    ui.lb_name.text = rows[0]?.name ?? Lang.get(TEXT_VACANT);
    ui.lb_num.text = String(rows[0]?.counter ?? '');
    ui.lb_combatnum1.text = String(count);
    ui.lb_combatnum2.text = param > 0 ? String(param) : Lang.get(TEXT_UNRANKED);
    // The player's own rank is hidden while his count is 0, and also when he leads.
    ui.lb_text2.visible = ui.lb_combatnum2.visible = count > 0 && place !== 1;
  }

  private showPlace(cell: View['list_rank']['cells'][number], index: number) {
    const { clientParam, awardItems } = this.subs[index + 1].subData;
    const { rows, place } = ranking();
    // "2" gives from 2 and leaves `to` undefined, which marks a single place; "4-10" gives 4 and
    // 10.
    const [from, to] = clientParam.split('-').map(Number);
    cell.lb_num.text = Lang.get(TEXT_PLACE, clientParam);
    cell.list_award.showItems(awardItems);
    cell.lb_name.text = to ? '' : (rows[from - 1]?.name ?? Lang.get(TEXT_VACANT));
    // A single place shows its holder's value. A range shows the player's own place if it lies
    // within, bounds included: for 4-10, places 4 and 10 are shown, 3 and 11 are not.
    if (!to) cell.lb_rank.text = String(rows[from - 1]?.counter ?? '');
    else if (place < from || place > to) cell.lb_rank.text = '';
    else cell.lb_rank.text = `${Lang.get(TEXT_MY_PLACE)}：${Lang.get(TEXT_PLACE, place)}`;
    // With both texts the name stands 18 above the middle and the other 18 below; one text alone
    // is centred.
    const apart = cell.lb_name.text && cell.lb_rank.text ? LINE_APART : 0;
    cell.lb_name.centerY = -apart;
    cell.lb_rank.centerY = apart;
  }
}
