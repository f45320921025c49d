import { EventEnum } from '../../core/EventEnum';
import { Global } from '../../core/Global';
import { ViewTools } from '../../core/helpers/ViewTools';
import { MessageManager } from '../../core/MessageManager';
import { Node } from '../../kit/display/Node';
import { skillPicture } from '../../ui/cells/SkillIcon';
import { FlyUtils } from '../../ui/effects/FlyUtils';
import { Turns } from '../../ui/Turns';
import { UIBase } from '../../ui/UIBase';
import { UIEnum } from '../../ui/UIEnum';
import { UIManager } from '../../ui/UIManager';
import { UiModel } from '../../ui/UiModel';
import { CountDownTimer, withSeconds } from '../../ui/widgets/CountDownTimer';
import { anyWindow } from '../../ui/windows';
import { SkillActivationUI } from './SkillActivationUI';

/** The character's window has it, too. */
const LEARNING_PAGE = anyWindow('RoleSkillActivationMediator');
/** Seconds until it closes by itself: automatic play goes on behind it. */
const STAY = 8;
/** For so many milliseconds a press beside it does not close it: the player was pressing his skills. */
const SHIELD = 1500;
const FLASH = 'shengjie';

const middleOf = (node: Node) => node.localToGlobal(node.width / 2, node.height / 2);

/** Shows a new skill, and then puts it into the quick bar. */
export class SkillActivationModule extends UIBase<InstanceType<typeof SkillActivationUI>, string> {
  private _closing!: CountDownTimer;
  /** The skill that is shown; empty once it has been put into the quick bar. */
  private _skillId = '';

  /** Only in those windows he has asked for it. A task's book is read by itself, and the bar has the skill at once. */
  override show(skillId: string) {
    if (UIManager.isShow(LEARNING_PAGE) || UIManager.isShow(UIEnum.BAG)) {
      Turns.answer(this, () => super.show(skillId));
      if (!this.isShow) this.putIntoBar(skillId, false);
      return;
    }
    const { skill, tips } = Global.model;
    tips.showCommonTip(`学会新技能：${skill.getSkillDataByID(skillId).baseData?.name ?? ''}`);
    this.putIntoBar(skillId, false);
  }

  protected override initMdr() {
    const ui = (this._view = new SkillActivationUI());
    this._closing = new CountDownTimer(ui, (seconds) => (ui.btn_sure.label = withSeconds('确定', seconds)));
    ui.btn_sure.on('click', this, () => this.hide());
    ui.btn_close.on('click', this, () => this.hide());
  }

  protected override opened(skillId: string) {
    const ui = this._view;
    if (skillId !== this._skillId) this.putIntoBar();
    this._skillId = skillId;
    const { baseData, curInfo } = Global.model.skill.getSkillDataByID(skillId);
    ui.img_icon.skin = skillPicture(baseData);
    ui.lb_name.text = baseData?.name ?? '';
    ui.html_desc.html = curInfo;
    this.mobileScaleShow(ui);
    this.playSpriteEffect(ui, FLASH, ui.img_icon, { loop: false });
    ViewTools.HideDialogOnSide(SHIELD, ui);
    this._closing.start(STAY, () => this.hide());
  }

  override hide() {
    this.putIntoBar();
    super.hide();
  }

  /** The bar hears of it once the icon has flown to its slot; at once where that has no place on the screen. */
  private putIntoBar(skillId = this._skillId, flies = true) {
    const { quickBar } = Global.model;
    this._skillId = '';
    if (!skillId || quickBar.shortCutarArr.some((slot) => slot?.id === skillId)) return;
    const index = quickBar.getFreeItemBy();
    if (index < 0) return;
    quickBar.addShortCutar(skillId, index);
    quickBar.saveShortCutar();

    const onArrive = () => MessageManager.event(EventEnum.SKILL_SHORTCUT_UPDATE);
    const bar = UiModel.allMdr.MainBottomPhoneMediator?.getView();
    const slot: unknown = bar && Reflect.get(bar, `box_skill${index}`);
    if (!flies || !(slot instanceof Node)) return onArrive();
    const { img_icon } = this._view;
    FlyUtils.flyImg({
      from: middleOf(img_icon),
      to: middleOf(slot),
      skin: img_icon.skin,
      count: 1,
      onArrive,
    });
  }
}
