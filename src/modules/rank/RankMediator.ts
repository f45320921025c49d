/*
 * Serves all tabs of the ranking window with one kind of page. Opening stores the tab, dresses the
 * stage for it, draws what the model already keeps and then asks the server. The reply comes back
 * as RANK_INFO and redraws everything, while RANK_MOBAI touches only the worship button. Each
 * redraw reads the ranking of the stored tab, so the tab must be set before the first one.
 */
import { RankingTypeEnum as Kind } from '#proto/base';
import type { RankInfo } from '#proto/rank';
import { EventEnum } from '../../core/EventEnum';
import { Global } from '../../core/Global';
import { getPlatformIcon } from '../../core/helpers/shortcuts';
import { AppModule } from '../../ui/AppModule';
import { HongdianManager } from '../../ui/hongdian/HongdianManager';
import { UIBase } from '../../ui/UIBase';
import { LvRankUI } from './LvRankUI';
import { RankPlayerMediator } from './RankPlayerMediator';
import { type RankTab, rankTabs } from './rankTabs';
import { WORSHIP_GIFTS } from './terms';

const TIP_NO_WORSHIP = 712;

/** The page of every tab of the ranking window: the first as a figure, and the list. */
export class RankMediator extends UIBase<InstanceType<typeof LvRankUI>, RankTab> {
  /**
   * Holds a real tab from the start, so a redraw has a ranking to read even before the first
   * opening.
   */
  private _tab = rankTabs[0];

  override get mdrName() {
    return 'RankMediator';
  }

  protected override initMdr() {
    this._view = new LvRankUI();
    this._view.btn_worships.on('click', this, this.worship);
  }

  protected override registerN() {
    // The event names no ranking. A reply meant for another tab therefore redraws this page too,
    // from what is kept for its own.
    this.subscribe(EventEnum.RANK_INFO, this.refresh);
    this.subscribe(EventEnum.RANK_MOBAI, this.showWorship);
  }

  protected override opened(tab: RankTab) {
    const ui = this._view;
    const { rankProxy, user } = Global.model;
    this._tab = tab;
    ui.img_stage.skin = `bigImage/PeakRank/${tab.honour}.png`;
    ui.img_name.skin = `${Global.uiModulesPath}Rank/${tab.honour}.png`;
    ui.list_2.columns = ['名字', tab.label];
    ui.box_mobai.visible = tab.kind === Kind.PLAYERPOWER;
    // Gifts are parted by semicolons and their fields by commas, and the third field of the first
    // gift is shown: 'a,b,200;c,d,5' gives 200. Without the setting the label stays empty.
    ui.lb_num.text = user.getGameSetVo(WORSHIP_GIFTS)?.value.split(';')[0].split(',')[2] ?? '';
    this.refresh();
    rankProxy.sendPeakRankInfo(tab.kind);
  }

  override hide() {
    // The button at a picked row is a view of its own, so it has to be taken down along with the
    // page.
    AppModule.getInstance().hideView(RankPlayerMediator);
    super.hide();
  }

  private refresh() {
    const ui = this._view;
    const { rank, user } = Global.model;
    const { rows, first, place } = rank.of(this._tab.kind);
    const entries = rows.map((row, i) => ({
      row,
      place: i + 1,
      texts: [row.name, this._tab.valueOf(row)],
      icons: getPlatformIcon(row.platformInfo),
    }));
    // Places count from 1, so place 3 reads entry 2. Place 0, or one beyond the rows that were
    // sent, finds no entry and gets a row with the player's name and a dash.
    const own = entries[place - 1] ?? { place, texts: [user.playerName, '—'] };
    ui.lb_name.text = first?.viewName ?? '';
    ui.box_player.showPlayer(first);
    ui.list_2.show({ entries, own, onPick: ({ row }) => this.pick(row) });
    this.showWorship();
  }

  private pick({ id }: RankInfo) {
    if (id === Global.model.user.data.commonData.id) return;
    AppModule.getInstance().showView(RankPlayerMediator, { id, kind: this._tab.kind });
  }

  private showWorship() {
    const { btn_worships } = this._view;
    const may = Global.model.rank.canMoBai(this._tab.kind);
    btn_worships.gray = !may;
    HongdianManager.instance.setHongdian(btn_worships, may, btn_worships.width - 30);
  }

  private worship() {
    // Works on the ranking by power whatever the tab, as the button's box is visible on that tab
    // alone. With nobody first or no worship left, it shows a tip and sends nothing.
    const { rank, rankProxy, tips } = Global.model;
    const { first, worships } = rank.of(Kind.PLAYERPOWER);
    if (first && worships > 0) rankProxy.sendMoBaiInfo(Kind.PLAYERPOWER, first.id);
    else tips.showTip(TIP_NO_WORSHIP);
  }
}
