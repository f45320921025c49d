/*
 * Drives the team page, where a tab list chooses between two sub-pages and a second list sets how
 * invitations are answered. Selecting a tab leads to showPage, which hides the current sub-page
 * and shows the other in the same content box. The chosen answer mode is written to the settings,
 * from where opened reads it back.
 */
import { Global } from '../../core/Global';
import { SetType } from '../../core/SetType';
import { isFilledAnew } from '../../ui/frame/fillAnew';
import { UIBase } from '../../ui/UIBase';
import { UiModel } from '../../ui/UiModel';
import { MyTeamMediator } from './MyTeamMediator';
import { NearbyTeamMediator } from './NearbyTeamMediator';
import { TeamEnum } from './TeamEnum';
import { TeamsUI } from './TeamsUI';

const { REFUSE, MANUAL, AUTO } = TeamEnum.MODE;
const MY_TEAM = 0;
const tabs = ['我的队伍', '附近队伍'];
const modes = [
  { value: REFUSE, caption: '拒绝邀请' },
  { value: MANUAL, caption: '逐一询问' },
  { value: AUTO, caption: '自动接受' },
];

/** The team page: the own team or those nearby, and how invitations are answered. */
export class TeamsMediator extends UIBase<InstanceType<typeof TeamsUI>> {
  protected override _loadAssets = [`${UiModel.UI_PATH}Team.atlas`];
  private _myTeam: MyTeamMediator | undefined;
  private _nearby: NearbyTeamMediator | undefined;
  private _page: UIBase | undefined;

  override get mdrName() {
    return 'TeamsMediator';
  }

  protected override initMdr() {
    const { teamList, refuseList } = (this._view = new TeamsUI());
    teamList.renderHandler = ({ tab_team }, index) => {
      tab_team.label = tabs[index];
      tab_team.selected = index === teamList.selectedIndex;
    };
    teamList.array = tabs;
    teamList.selectHandler = (index) => this.showPage(index);
    refuseList.renderHandler = ({ btn_refuse }, index) => {
      btn_refuse.label = modes[index].caption;
      btn_refuse.selected = index === refuseList.selectedIndex;
    };
    refuseList.array = modes;
    refuseList.clickHandler = (_, index) => this.chooseMode(index);
  }

  protected override opened() {
    const { teamList, refuseList } = this._view;
    const { settings } = Global.model;
    const { FORBID_INVITED_TO_TEAM, TEAM_ACCEPT } = SetType.keys;
    // Invitations can be barred in the settings, too.
    const mode = settings.isOn(FORBID_INVITED_TO_TEAM) ? REFUSE : settings.getData(TEAM_ACCEPT);
    // Must precede the choice of the tab, because showPage hands this index on to the own team's
    // page. A value that no mode has gives -1, which selects none.
    refuseList.selectedIndex = modes.findIndex(({ value }) => value === mode);
    const tab = isFilledAnew() ? teamList.selectedIndex : MY_TEAM;
    // Setting the index it already has is no change for selectHandler to report, so that page is
    // shown directly.
    if (teamList.selectedIndex === tab) this.showPage(tab);
    else teamList.selectedIndex = tab;
  }

  override hide() {
    // The sub-page is a view of its own and has to be hidden along with this one.
    this._page?.hide();
    super.hide();
  }

  private showPage(index: number) {
    const { box_content, refuseList } = this._view;
    this._page?.hide();
    if (index === MY_TEAM) {
      // Created on first use and kept, so going back to a tab reuses its page.
      this._page = this._myTeam ??= new MyTeamMediator(box_content);
      this._myTeam.setIndex(refuseList.selectedIndex);
    } else this._page = this._nearby ??= new NearbyTeamMediator(box_content);
    this._page.show();
  }

  private chooseMode(index: number) {
    const { settings } = Global.model;
    const { keys, state } = SetType;
    const { value } = modes[index];
    settings.setting(keys.TEAM_ACCEPT, value);
    // Both settings move together: were the bar left on after choosing AUTO, opened would still
    // show REFUSE the next time.
    settings.setting(keys.FORBID_INVITED_TO_TEAM, value === REFUSE ? state.on : state.off);
    if (this._page === this._myTeam && index !== this._view.refuseList.selectedIndex)
      this._myTeam?.setIndex(index);
  }
}
