/*
 * Fills a row of the member list from the member that is assigned to `dataSource`. The member is
 * kept, because `FamilyMemberMediator` reads it back from the clicked row.
 */
import type { FamilyData } from '#proto/family';
import { ColorUtils } from '../../../core/ColorUtils';
import { Global } from '../../../core/Global';
import { color } from '../../../ui/theme';
import { FamilyPosition } from '../terms';
import { FamilyMemberItemUI } from './FamilyMemberItemUI';
import { offlineText } from './offlineText';

export class FamilyMemberItem extends FamilyMemberItemUI {
  private _member: FamilyData | undefined;

  get dataSource(): FamilyData | undefined {
    return this._member;
  }
  set dataSource(member: FamilyData | undefined) {
    this._member = member;
    // An empty assignment forgets the member but leaves the old texts in the labels.
    if (!member) return;
    const { family, user } = Global.model;
    const isOwn = member.id === user.id;
    this.img_bg.skin = isOwn ? 'Common/rowLight.png' : 'Common/row.png';
    this.lb_name.text = member.name;
    this.lb_lv.text = user.getRoleLvStrByLv(member.lv);
    this.lb_position.text = `[${family.getPositionName(member.rank)}]`;
    // Ranks count downwards in importance, so `HALL_MASTER` and the numbers below it are shown in
    // gold.
    this.lb_position.color = member.rank <= FamilyPosition.HALL_MASTER ? color.gold : color.text;
    this.lb_power.text = family.convertPower(member.power);
    this.lb_weiwang.text = String(member.totalContribute);
    this.lv_status.text = offlineText(member.status);
    // `status` holds the minutes of absence, and 0 means online; hence a truthy value takes the
    // colour for those who are away.
    this.lv_status.color = member.status ? ColorUtils.DARKYELLOW_TEXT : color.enough;
  }
}
