/*
 * Draws a pet's skill through dataSource and keeps it for the click handler, which reads the field
 * at the time of the click.
 */
import { PropsBaseUI } from '../../ui/cells/PropsBaseUI';
import { skillPicture } from '../../ui/cells/SkillIcon';
import type { PetSkill } from '../../ui/NewAvatar';
import { UIEnum } from '../../ui/UIEnum';
import { UIManager } from '../../ui/UIManager';
import type { TbPetSkill } from '../pet/tables';

/** A pet's skill in an item's cell. A click opens its tip. */
export class PetSkillRender extends PropsBaseUI {
  /**
   * Undefined for an empty cell, where a click does nothing.
   */
  private _skill: PetSkill | undefined;

  constructor() {
    super();
    this.lb_name.visible = false;
    this.on(
      'click',
      this,
      () => this._skill && UIManager.show(UIEnum.PET_SKILL_TIP, this._skill as TbPetSkill),
    );
  }

  set dataSource(skill: PetSkill | undefined) {
    this._skill = skill;
    this.img_icon.skin = skillPicture(skill?.skillVO);
    // Grey for a skill not yet activated, and for no skill at all.
    this.img_icon.gray = !skill?.isActivation;
  }
}
