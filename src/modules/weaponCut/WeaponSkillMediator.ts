/*
 * Shows one weapon skill in a dialog. The id it is opened with picks a row of the weapon table,
 * whose `skillid` leads to the skill with the name, picture and text. Whether the skill is active
 * decides between the mark and the buy button.
 */
import { Global } from '../../core/Global';
import { skillPicture } from '../../ui/cells/SkillIcon';
import { CloseHandle } from '../../ui/CloseHandle';
import { UIBase } from '../../ui/UIBase';
import { LINK_WEAPON_GIFT, type WeaponSkillVo } from './tables';
import { WeaponSkillUI } from './WeaponSkillUI';

/** A weapon skill, by its id: what it does, and the way to the gift pack that activates it. */
export class WeaponSkillMediator extends UIBase<InstanceType<typeof WeaponSkillUI>, number> {
  protected override initMdr() {
    const ui = (this._view = new WeaponSkillUI());
    new CloseHandle(this, ui.but_close);
    ui.btn_use.on('click', this, this.goToGift);
  }

  protected override opened(id: number) {
    const { weaponCut, tabBase } = Global.model;
    const ui = this._view;
    this.mobileScaleShow(ui);
    const row: WeaponSkillVo | undefined = weaponCut.weaponCutSkill[id];
    const skill = row && tabBase.tbSkillData[row.skillid];
    // An id without a row, or a row without its skill, leaves the dialog as laid out.
    if (!skill) return;
    ui.lbl_name.text = skill.name;
    ui.icon.skin = skillPicture(skill);
    ui.lbl_skilldesc.html = skill.desc1;
    ui.img_yjh.visible = weaponCut.isSkillActive(id);
    // Set from the mark, so exactly one of the two shows.
    ui.btn_use.visible = !ui.img_yjh.visible;
  }

  private goToGift() {
    this.hide();
    Global.model.assist.toLink(LINK_WEAPON_GIFT);
  }
}
