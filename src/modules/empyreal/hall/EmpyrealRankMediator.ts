/*
 * Shows the rankings of players and guilds and the rewards of the places, one tab at a time. The
 * reward rows are filled once per opening from the tables. A ranking tab sends a request and
 * meanwhile draws what the model holds; EMPYREAL_UPDATE_RANK draws it again.
 */
import { EventEnum } from '../../../core/EventEnum';
import { Global } from '../../../core/Global';
import { Lang } from '../../../core/Lang';
import { CloseHandle } from '../../../ui/CloseHandle';
import { UIBase } from '../../../ui/UIBase';
import { UiModel } from '../../../ui/UiModel';
import { RankMode } from '../terms';
import { PersonalEmpyrealRankUI } from './PersonalEmpyrealRankUI';

const TEXT_SERVER = 3408;
/** The tabs before it are numbered as `RankMode`. */
const REWARDS_TAB = 2;

const serverText = (serverId: string) => `【${serverId}${Lang.get(TEXT_SERVER)}】`;

export class EmpyrealRankMediator extends UIBase<InstanceType<typeof PersonalEmpyrealRankUI>> {
  protected override _loadAssets = [`${UiModel.UI_PATH}CrossHall.atlas`];

  override get mdrName() {
    return 'EmpyrealRankMediator';
  }

  protected override initMdr() {
    const ui = (this._view = new PersonalEmpyrealRankUI());
    new CloseHandle(this, ui.btn_close);
    ui.tab_rank.on('select', this, this.onUpDateTab);
  }

  protected override registerN() {
    this.subscribe(EventEnum.RESUMED, this.onUpDateTab);
    this.subscribe(EventEnum.EMPYREAL_UPDATE_RANK, this.onUpDateRank);
  }

  protected override opened() {
    const { tab_rank, list_reward } = this._view;
    const rows = Global.model.tabBase.tbEmpyrealRewardList;
    // A rank of "4,10" is shown as "4-10". Its first place, 4, stands for the whole row when the
    // reward is looked up.
    list_reward.show({
      entries: rows.map(({ rank, rankArr }) => ({
        place: rankArr[0],
        range: rank.replace(',', '-'),
        texts: [],
      })),
      rewards: (place) => Global.model.empyreal.rewardOf(place),
    });
    this.inquire(() => Global.model.empyrealProxy.sendMode());
    // Changing the index is relied on to raise `select`, which runs `onUpDateTab`. When the tab is
    // already the players' one nothing changes, so the method is called directly.
    if (tab_rank.selectedIndex === RankMode.PLAYERS) this.onUpDateTab();
    else tab_rank.selectedIndex = RankMode.PLAYERS;
  }

  private onUpDateTab() {
    const { tab_rank, panel_rank, list_reward } = this._view;
    list_reward.visible = tab_rank.selectedIndex === REWARDS_TAB;
    panel_rank.visible = !list_reward.visible;
    // The rewards need no request. Leaving here also keeps index 2, which is no `RankMode`, from
    // being sent.
    if (list_reward.visible) return;
    Global.model.empyrealProxy.sendRank(tab_rank.selectedIndex);
    this.onUpDateRank();
  }

  private onUpDateRank() {
    const { empyreal, user } = Global.model;
    const ofPlayers = this._view.tab_rank.selectedIndex === RankMode.PLAYERS;
    const list = ofPlayers ? empyreal.personalRankList : empyreal.familyRankList;
    const { serverId, commonData } = user.data;
    const ownName = ofPlayers ? commonData.name : commonData.familyName;
    const entries = list.map((one, i) => ({
      place: i + 1,
      texts: [serverText(one.serverId), one.name, one.score],
    }));
    // Players are matched by name and server, guilds by name alone. No match gives -1,
    // `entries[-1]` is undefined, and the unranked row is used instead.
    const own = list.findIndex((one) => one.name === ownName && (!ofPlayers || one.serverId === serverId));
    // Place 0 stands for unranked. Without a name, as for a player with no guild, there is no own
    // row at all.
    const unranked = ownName ? { place: 0, texts: [serverText(serverId), ownName, 0] } : undefined;
    this._view.panel_rank.show({ entries, own: entries[own] ?? unranked });
  }
}
