import { SpriteSexEnum } from '#proto/base';
import type { NearbyTeamData } from '#proto/team';
import { Global } from '../../core/Global';
import { TeamItemUI } from './teamCellsUI';

/** A team nearby. */
export class TeamItem extends TeamItemUI {
  private _team: NearbyTeamData | undefined;

  constructor() {
    super();
    this.btn_join.on('click', this, () => this._team && Global.model.team.applyForTeam(this._team.id));
  }

  get dataSource(): NearbyTeamData | undefined {
    return this._team;
  }
  set dataSource(team: NearbyTeamData | undefined) {
    this._team = team;
    if (!team) return;
    const sex = team.list.find(({ id }) => id === team.resId)?.sex ?? SpriteSexEnum.male;
    this.captain.show({ name: team.name, lv: team.lv, sex });
    this.lb_career.text = `${team.count}/${Global.model.team.maxMembers}`;
  }
}
