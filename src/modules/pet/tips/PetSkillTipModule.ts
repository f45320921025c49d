import { Global } from '../../../core/Global';
import { Path } from '../../../core/helpers/Path';
import { strikeOf } from '../../../core/tables/TbPetBase';
import { skillTemplate } from '../../../ui/cells/SkillIcon';
import { UIBase } from '../../../ui/UIBase';
import { qualityFrame } from '../PetIconRender';
import type { PetVo } from '../PetVo';
import { PetSkillDescUI } from './tipLayouts';

/** Describes the skill that a pet strikes with. A click anywhere closes it. */
export class PetSkillTipModule extends UIBase<InstanceType<typeof PetSkillDescUI>, PetVo> {
  protected override initMdr() {
    this._view = new PetSkillDescUI();
    this.mobileScaleShow(this._view);
    this._view.on('click', this, () => this.hide());
  }

  protected override opened({ petId, baseData, petMainSkill }: PetVo) {
    const ui = this._view;
    ui.img_head.skin = Path.getPetHeadPath(petId);
    ui.quality.skin = qualityFrame(baseData.quality);
    ui.img_dibian.skin = `bigImage/Pet/bg_skillquality${baseData.quality}.png`;
    ui.lb_petname.text = baseData.name;
    ui.lb_skillexplain.html =
      skillTemplate(strikeOf(petMainSkill, Global.model.user.skillGiftBagKeys))?.desc1 ?? '';
  }
}
