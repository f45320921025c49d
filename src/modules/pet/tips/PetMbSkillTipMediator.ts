/*
 * Shows one fixed skill, the freeze, together with the total level that the caller passes as a
 * number. The same level text goes under the name and into the middle of a sentence made of three
 * labels.
 */
import { TEXT_LEVEL } from '../../../core/commonWords';
import { Lang } from '../../../core/Lang';
import { skillPicture, skillTemplate } from '../../../ui/cells/SkillIcon';
import { CloseHandle } from '../../../ui/CloseHandle';
import { UIBase } from '../../../ui/UIBase';
import { PetMbSkillTipUI } from './tipLayouts';

const FREEZE = '400001';

/** Tells of the freeze level that it is shown with. */
export class PetMbSkillTipMediator extends UIBase<InstanceType<typeof PetMbSkillTipUI>, number> {
  override get mdrName() {
    return 'PetMbSkillTipMediator';
  }

  protected override initMdr() {
    this._view = new PetMbSkillTipUI();
    this.mobileScaleShow(this._view);
    new CloseHandle(this, this._view.img_close);
  }

  protected override opened(total: number) {
    const ui = this._view;
    const skill = skillTemplate(FREEZE);
    ui.lb_name.text = skill?.name ?? '';
    ui.skillIcon.skin = skillPicture(skill);
    ui.lb_mbLv.text = ui.lb_desc2.text = `${total}${Lang.get(TEXT_LEVEL)}`;
    let width = 0;
    // Each label starts where the one before ends, so the texts must be set before this loop
    // measures them. With widths of 60, 50 and 200 they start at 0, 60 and 110, and a 460 wide
    // window puts the box at (460 - 310) / 2 = 75.
    for (const words of [ui.lb_desc1, ui.lb_desc2, ui.lb_desc3]) {
      words.x = width;
      width += words.textWidth;
    }
    ui.box_desc.x = (ui.width - width) / 2;
  }
}
