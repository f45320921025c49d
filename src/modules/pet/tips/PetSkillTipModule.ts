/*
 * Fills the window from the `PetVo` it is opened with: head, quality frame and name first, then
 * one block of rich text. Its first line is the description of the main skill, chosen with regard
 * to the player's gift packs, and each passive skill follows on a line of its own. The height is
 * set last, from the text as measured.
 */
import { Global } from '../../../core/Global';
import { Path } from '../../../core/helpers/Path';
import { StringUtils } from '../../../core/helpers/StringUtils';
import { strikeOf } from '../../../core/tables/TbPetBase';
import { skillTemplate } from '../../../ui/cells/SkillIcon';
import { color } from '../../../ui/theme';
import { UIBase } from '../../../ui/UIBase';
import { qualityFrame } from '../PetIconRender';
import type { PetVo } from '../PetVo';
import { PetSkillDescUI } from './tipLayouts';

/** Below the text: room for the hint. */
const FOOT = 64;

/** Describes the skill that a pet strikes with, and those that it only has. A click anywhere closes it. */
export class PetSkillTipModule extends UIBase<InstanceType<typeof PetSkillDescUI>, PetVo> {
  protected override initMdr() {
    this._view = new PetSkillDescUI();
    this.mobileScaleShow(this._view);
    this._view.on('click', this, () => this.hide());
  }

  protected override opened(pet: PetVo) {
    const { petId, baseData, petMainSkill, petPassiveSkill } = pet;
    const ui = this._view;
    ui.img_head.skin = Path.getPetHeadPath(petId);
    ui.quality.skin = qualityFrame(baseData.quality);
    ui.img_dibian.skin = `bigImage/Pet/bg_skillquality${baseData.quality}.png`;
    ui.lb_petname.text = baseData.name;
    const strike = skillTemplate(strikeOf(petMainSkill, Global.model.user.skillGiftBagKeys));
    // A skill without a template returns an empty array, which `flatMap` drops, so it leaves no
    // blank line. `costValue` is the id of a step: if that is beyond `curId`, as 203 is beyond
    // 201, the step's grade and star are added in brackets.
    const others = petPassiveSkill.values.flatMap(({ skillVO, costValue }) => {
      const step = pet.getDataById(Number(costValue));
      const lacks = step && step.id > pet.curId ? `（${step.grade}阶${step.star}星可得）` : '';
      return skillVO ? `${StringUtils.color(skillVO.name, color.gold)}：${skillVO.desc1}${lacks}` : [];
    });
    ui.lb_skillexplain.html = [strike?.desc1 ?? '', ...others].join('<br>');
    // Must follow the new html, since `textHeight` depends on it.
    ui.height = ui.lb_skillexplain.y + ui.lb_skillexplain.textHeight + FOOT;
  }
}
