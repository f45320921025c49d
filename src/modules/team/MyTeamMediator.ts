import { EventEnum } from '../../core/EventEnum';
import { Global } from '../../core/Global';
import { isFilledAnew } from '../../ui/frame/fillAnew';
import { gap } from '../../ui/theme';
import { TeamTipManage } from './popups/TeamTipManage';
import { TeamBaseMediator } from './TeamBaseMediator';
import { seat } from './teamCellsUI';
import { type Seat, TeamEnum } from './TeamEnum';
import { MyTeamUI } from './TeamsUI';

/** Between the seats, when there is room. */
const WIDEST_GAP = 90;

/** Of the member on it. */
const idOf = (one: Seat | undefined) => (one && 'id' in one ? one.id : undefined);

function actionsFor(chosen: Seat | undefined) {
  const { team } = Global.model;
  return chosen && 'id' in chosen ? team.getMyTeamAuthorityData(chosen) : team.getAuthorityInitData();
}

/** The members in 3D, and the empty seats. */
export class MyTeamMediator extends TeamBaseMediator<InstanceType<typeof MyTeamUI>> {
  private _seats: Seat[] = [];

  /** The chosen mode, counted from 0. The automatic one looks for a team at once. */
  setIndex(index: number) {
    if (String(index + 1) === TeamEnum.MODE.AUTO) this.autoTeam();
  }

  private autoTeam() {
    const { team, teamProxy } = Global.model;
    if (team.myTeamList.length) return;
    const nearby = team.getNearbyTeams();
    if (!nearby.length) teamProxy.createTeam();
    for (const { id, count } of nearby) if (count < team.maxMembers) team.applyForTeam(id);
  }

  protected override initMdr() {
    const { list_team } = (this._view = new MyTeamUI());
    super.initMdr();
    list_team.renderHandler = (cell, index) =>
      (cell.img_chosen.visible = index === list_team.selectedIndex && cell.box_teammate.visible);
    list_team.clickHandler = (_, index) => this.choose(this._seats[index]);
  }

  protected override registerN() {
    super.registerN();
    this.subscribe(EventEnum.UPDATE_TEAM_MEMBER, this.onUpdateTeamMember);
    this.subscribe(EventEnum.LEAVE_TEAM, this.onUpdateTeamMember);
    this.subscribe(EventEnum.TEAM_RESET, this.onUpdateTeamMember);
  }

  protected override opened() {
    if (!isFilledAnew()) this._view.list_team.selectedIndex = -1;
    this.onUpdateTeamMember();
    Global.model.teamProxy.getTeamMember();
  }

  private onUpdateTeamMember() {
    const { list_team, img_tip, width } = this._view;
    const seats = Global.model.team.getMyTeamData();
    const { length } = seats;
    const chosen = idOf(this._seats[list_team.selectedIndex]);
    const index = chosen ? seats.findIndex((one) => idOf(one) === chosen) : -1;
    for (const cell of list_team.cells.slice(length)) cell.figure.clear();
    list_team.array = this._seats = seats;
    list_team.selectedIndex = index;
    list_team.visible = length > 0;
    if (length) {
      list_team.spaceX = Math.min(
        WIDEST_GAP,
        Math.floor((width - gap.edge - length * seat.width) / (length - 1)),
      );
      list_team.repeatX = length;
      list_team.width = length * (seat.width + list_team.spaceX) - list_team.spaceX;
    }
    img_tip.visible = !length;
    this.showActions(actionsFor(seats[index]));
  }

  private choose(chosen: Seat) {
    // He has changed the buttons himself, and means the next press.
    this.fillActions(actionsFor(chosen));
    if (!idOf(chosen)) TeamTipManage.instance.showInviteView();
  }
}
