import { TEXT_SECONDS } from '../../core/commonWords';
import { Global } from '../../core/Global';
import { StringUtils } from '../../core/helpers/StringUtils';
import { Lang } from '../../core/Lang';
import { stage } from '../../kit/stage/Stage';
import { skillPicture } from '../../ui/cells/SkillIcon';
import { layers } from '../../ui/layers';
import { UIBase } from '../../ui/UIBase';
import { SkillManager } from '../../world/combat/skills/SkillManager';
import { SkillTipsUI } from './SkillTipsUI';

type Params = readonly [x: number, y: number, skillId: string | number];

const TEXT_LEVEL = 1022;
/** Below the description. */
const FOOT = 20;

export const coolDownText = (ms: number) => (ms / 1000).toFixed(1) + Lang.get(TEXT_SECONDS);
/** Some are cast upon the caster himself. */
export const reachText = (distance: number) => (distance ? String(distance) : '自身');

/** Describes a skill above the pointer: one's own with what its branches add. */
export class SkillDescTipMediator extends UIBase<InstanceType<typeof SkillTipsUI>, Params> {
  constructor() {
    // The other layers are hidden while a new mount is shown.
    super(layers.layTipContainer);
  }

  override get mdrName() {
    return 'SkillDescTipMediator';
  }

  protected override initMdr() {
    this._view = new SkillTipsUI();
  }

  protected override opened([x, y, skillId]: Params) {
    const ui = this._view;
    const skill = SkillManager.findSkillTemplate(skillId);
    if (!skill) return this.hide();
    ui.lb_skillname.text = skill.name;
    ui.lb_lv.text = Lang.get(TEXT_LEVEL) + skill.lv;
    ui.lb_dis.text = reachText(skill.distance);
    // What mounts and pets lend is never cast.
    ui.lb_cd.text = skill.cdTime ? coolDownText(skill.cdTime) : '无';
    ui.img_icon.skin = skillPicture(skill);
    // All skills of one place are described as the first of them is.
    const [first] = Global.model.skill.getAllSkillByProAndPos(skill.pro, skill.pos.split('_'));
    const own = Global.model.skill.getSkillDataByID(skillId);
    const figures = own.lv ? own.figures : skill.descParams.split(',');
    ui.html_desc.html = StringUtils.replace(first?.baseData?.desc1 ?? skill.desc1, figures);
    ui.height = ui.img_bg.height = ui.html_desc.y + ui.html_desc.height + FOOT;
    ui.pos(x + ui.width >= stage.width ? x - ui.width : x, Math.max(0, y - ui.height));
  }
}
