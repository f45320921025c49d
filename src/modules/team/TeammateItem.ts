/*
 * Shows one seat of the team row: setting dataSource switches between the member's figure and the
 * box for adding somebody, and fills in the member's details.
 */
import { Global } from '../../core/Global';
import { TeammateItemUI } from './teamCellsUI';
import type { Seat } from './TeamEnum';

/** A member with his figure, or an empty seat. */
export class TeammateItem extends TeammateItemUI {
  private _seat: Seat | undefined;

  get dataSource(): Seat | undefined {
    return this._seat;
  }
  set dataSource(seat: Seat | undefined) {
    const { team, user } = Global.model;
    // Only a seat with an id holds a member; undefined and a seat without an id both count as
    // empty.
    const member = seat && 'id' in seat ? seat : undefined;
    this._seat = seat;
    this.box_teammate.visible = !!member;
    this.box_add.visible = !member;
    if (!member) {
      this.figure.clear();
      return;
    }
    // Renamed because showPlayer expects the other spelling of these keys.
    const { vocation, sex, avatarBodyId: avatorBodyId, avatarWeaponId: avatorWeaponId } = member;
    this.figure.showPlayer({ vocation, sex, avatorBodyId, avatorWeaponId });
    this.lb_name.text = member.name;
    this.lb_lv.text = user.getRoleLvStrByLv(member.lv);
    this.img_captain.visible = team.isCaptain(member.id);
    this.fc_attack.value = member.zhandouli;
  }
}
