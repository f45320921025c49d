import { EventEnum } from '../../core/EventEnum';
import { Global } from '../../core/Global';
import { stage } from '../../kit/stage/Stage';
import { UIBase } from '../../ui/UIBase';
import { TeamTipManage } from './popups/TeamTipManage';
import { type TeamAuthorityData, TeamTip as Tip } from './TeamEnum';
import { action, type MyTeamUI, type NearbyTeamUI } from './TeamsUI';

const GAP = 50;
const MOST_SHOWN = 9;

const captions: Record<TeamAuthorityData['_type'], string> = {
  CREATE_TEAM: '创建队伍',
  APPLY_LIST: '申请列表',
  BREAK_TEAM: '解散队伍',
  KICK_OUT: '请离队伍',
  LEAVE_TEAM: '离开队伍',
  TRANSFER_CAPTAIN: '委任队长',
  RECRUIT: '招募队友',
};
const mainActions: readonly string[] = ['CREATE_TEAM', 'RECRUIT'];

type SubPage = InstanceType<typeof MyTeamUI | typeof NearbyTeamUI>;

/** What both sub-pages have: the row of the team's actions. */
export abstract class TeamBaseMediator<V extends SubPage> extends UIBase<V> {
  private _actions: readonly TeamAuthorityData[] = [];

  override get mdrName() {
    return 'TeamBaseMediator';
  }

  protected override initMdr() {
    const { list_authority } = this._view;
    list_authority.renderHandler = (cell, index) => {
      const { _type } = this._actions[index];
      const count = Global.model.team.applyInfoArr.length;
      cell.name = _type;
      cell.btn_authority.skin = mainActions.includes(_type) ? 'Common/btn_red.png' : 'Common/btn_blue.png';
      cell.btn_authority.label = captions[_type];
      cell.box_tip.visible = _type === 'APPLY_LIST' && count > 0;
      cell.lb_count.text = count > MOST_SHOWN ? `${MOST_SHOWN}+` : String(count);
    };
    list_authority.clickHandler = (_, index) => this.act(this._actions[index]);
  }

  protected override registerN() {
    this._view.list_authority.array = this._actions = [];
    this.subscribe(EventEnum.UPDATE_APPLY_TEAM, () => this._view.list_authority.refresh());
  }

  /** As the team stands now: the second tap of two on one button would press the next that stands there. */
  protected showActions(actions = Global.model.team.getAuthorityInitData()) {
    const typesOf = (all: readonly TeamAuthorityData[]) => all.map(({ _type }) => _type).join();
    if (this._actions.length && typesOf(actions) !== typesOf(this._actions))
      stage.pointer.hasMoved(this._view.list_authority);
    this.fillActions(actions);
  }

  protected fillActions(actions: readonly TeamAuthorityData[]) {
    const { list_authority } = this._view;
    list_authority.array = [];
    list_authority.spaceX = GAP;
    list_authority.repeatX = actions.length;
    list_authority.width = actions.length * (action.width + GAP) - GAP;
    list_authority.array = this._actions = actions;
  }

  private act({ _type, _data: member }: TeamAuthorityData) {
    const { teamProxy } = Global.model;
    const { id = '', name = '' } = member ?? {};
    switch (_type) {
      case 'CREATE_TEAM':
        return teamProxy.createTeam();
      case 'APPLY_LIST':
        return TeamTipManage.instance.showApplyVeiw();
      case 'LEAVE_TEAM':
        return teamProxy.leaveTeam();
      case 'RECRUIT':
        return this.recruit();
      case 'BREAK_TEAM':
        return this.confirm(Tip.ASK_DISSOLVE, [], () => teamProxy.breakTeam());
      case 'KICK_OUT':
        return this.confirm(Tip.ASK_KICK, [name], () => teamProxy.kickOutMember(id, name));
      case 'TRANSFER_CAPTAIN':
        return this.confirm(Tip.ASK_TRANSFER, [name], () => teamProxy.transferCaptain(id, name));
    }
  }

  private confirm(question: number, values: string[], then: () => void) {
    const answered = (yes: boolean) => {
      if (!yes) return;
      then();
      this.showActions();
    };
    Global.model.tips.showTip(question, answered, ...values);
  }

  private recruit() {
    const { team, teamProxy, tips } = Global.model;
    if (!team.freeSeats) tips.showTip(Tip.CANNOT_RECRUIT);
    else if (team.recruitWait) tips.showTip(Tip.RECRUIT_WAIT, null, Math.ceil(team.recruitWait / 1000));
    else teamProxy.recruit();
  }
}
