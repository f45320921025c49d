import type { NearbyTeamData } from '#proto/team';
import { EventEnum } from '../../core/EventEnum';
import { Global } from '../../core/Global';
import { isFilledAnew } from '../../ui/frame/fillAnew';
import { TeamBaseMediator } from './TeamBaseMediator';
import { NearbyTeamUI } from './TeamsUI';

/** The other teams on the map. */
export class NearbyTeamMediator extends TeamBaseMediator<InstanceType<typeof NearbyTeamUI>> {
  protected override initMdr() {
    this._view = new NearbyTeamUI();
    super.initMdr();
  }

  protected override registerN() {
    super.registerN();
    this.subscribe(EventEnum.NEARBY_TEAMS, this.refresh);
    this.subscribe(EventEnum.UPDATE_TEAM_MEMBER, this.refresh);
    this.subscribe(EventEnum.LEAVE_TEAM, this.opened);
    this.subscribe(EventEnum.TEAM_RESET, this.opened);
  }

  protected override opened() {
    if (!isFilledAnew()) this.fill([]);
    Global.model.teamProxy.getNearbyTeams();
  }

  private refresh() {
    this.fill(Global.model.team.getNearbyTeams());
  }

  private fill(teams: readonly NearbyTeamData[]) {
    this._view.list_teams.array = teams;
    this._view.img_tip.showIf(!teams.length);
    this.showActions();
  }
}
