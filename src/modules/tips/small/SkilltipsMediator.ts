/*
 * Shows a skill with its figures filled in, and at the foot either a button that leads to its
 * source or a note that the source is still closed. Each fill writes the whole view anew and keeps
 * the link's id for the button's click.
 */
import { Global } from '../../../core/Global';
import { StringUtils } from '../../../core/helpers/StringUtils';
import { Lang } from '../../../core/Lang';
import { CloseHandle } from '../../../ui/CloseHandle';
import { dialogInset } from '../../../ui/frame/dialogFrame';
import { gap } from '../../../ui/theme';
import { TipDialog } from '../../../ui/TipDialog';
import { PetSkillTipUI } from './PetSkillTipUI';

const TEXT_CLOSED = 3605;
const LEAST_TEXT = 50;

type Params = [skillId: number, showBuy: boolean, linkId: number];

/** A skill's description, and the way to get it. */
export class SkilltipsMediator extends TipDialog<InstanceType<typeof PetSkillTipUI>, Params> {
  private _linkId = 0;

  override get mdrName() {
    return 'SkilltipsMediator';
  }

  protected override initMdr() {
    const ui = (this._view = new PetSkillTipUI());
    new CloseHandle(this, ui.btn_close);
    ui.btn_buy.on('click', this, this.buy);
  }

  protected fill([skillId, showBuy, linkId]: Params) {
    const { systemPrem, tabBase, user } = Global.model;
    const skill = tabBase.tbSkillData[skillId];
    // An unknown skill closes the window before anything is changed.
    if (!skill) return this.hide();
    systemPrem.setTargetClick(skillId);
    // A link in the skill's own row goes before the one that the caller passed.
    this._linkId = skill.desc ? Number(skill.desc) : linkId;
    // Without showBuy there is no link, and with it go the button, the note and their room.
    const link = showBuy ? user.linkVos[this._linkId] : undefined;
    const isOpen = !!link?.checkOpen();

    const ui = this._view;
    ui.lb_name.text = skill.name;
    const figures = Global.model.skillConfig.getSkillTemplate(String(skillId))?.descParams.split(',') ?? [];
    ui.txtInfo.html = StringUtils.replace(skill.desc1, figures);
    ui.btn_buy.visible = isOpen;
    ui.btn_buy.label = link?.name ?? '';
    ui.lb_open.text = link && !isOpen ? Lang.get(TEXT_CLOSED) : '';
    const groundEnd = ui.txtInfo.y + Math.max(ui.txtInfo.textHeight, LEAST_TEXT) + gap.edge;
    ui.img_bg_con.height = groundEnd - ui.img_bg_con.y;
    // Room for the button is kept for the note too, so the height is the same whether the link is
    // open or closed.
    ui.height = groundEnd + (link ? gap.edge + ui.btn_buy.height : 0) + dialogInset.bottom;
  }

  private buy() {
    Global.model.assist.toLink(this._linkId);
    this.hide();
  }
}
