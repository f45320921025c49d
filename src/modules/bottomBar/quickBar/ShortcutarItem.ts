import { EventEnum } from '../../../core/EventEnum';
import { GameEnum } from '../../../core/GameEnum';
import { Global } from '../../../core/Global';
import { CDManager } from '../../../core/helpers/CDManager';
import { Path } from '../../../core/helpers/Path';
import { MessageManager } from '../../../core/MessageManager';
import type { Node } from '../../../kit/display/Node';
import { timer } from '../../../kit/time/Timer';
import { Tween } from '../../../kit/time/Tween';
import { UiModel } from '../../../ui/UiModel';
import { ComponentConst } from '../../../world/entity/ComponentConst';
import { iconSize, ShortcutarItemUI } from './ShortcutarItemUI';
import type { ShortcutarVo } from './ShortcutarVo';
import { SkillCDSprite } from './SkillCDSprite';

const { AUTO_FIGHT, HAND_CONTROL } = GameEnum;
const ITEM_TOOLTIP = 1;
const PRESSED = 0.92;
/** Shorter cool-downs, as that of the plain attack, show no seconds and end without a flash. */
const LONG_COOL_DOWN = 2000;
const FLASH_TIME = 450;

/** A filled slot of the quick bar: it shows its skill or item, and a tap uses that. */
export class ShortcutarItem extends ShortcutarItemUI {
  private _sVo: ShortcutarVo | undefined;
  private _skillCDSprite: SkillCDSprite | undefined;
  private _cdTime = 0;
  /** Of the cool-down, as the label tells them; 0 while it tells none. */
  private _seconds = 0;

  constructor(parent: Node) {
    super();
    // A click, not a press: a swipe of the row casts nothing.
    this.on('click', this, () => this.useKill());
    this.on('down', this, () => (this.scale = PRESSED));
    this.on('up', this, () => (this.scale = 1));
    this.on('move', this, this.mouseMove);
    this.on('out', this, this.mouseOut);
    MessageManager.on(EventEnum.BAG_CHANGE, this, this.upNumber);
    MessageManager.on(EventEnum.BAG_INIT, this, this.upNumber);
    parent.addChild(this);
  }

  get id(): string {
    return this._sVo?.id ?? '';
  }

  setData(slot: ShortcutarVo) {
    this._sVo = slot;
    const icon = String(slot.getData()?.icon ?? '');
    this.img_icon.skin = icon && slot.isItem ? Path.getItemIcon({ icon }) : '';
    this.box_icon.visible = !slot.isItem;
    this.html_num.visible = slot.isItem;
    if (!slot.isItem) {
      this._skillCDSprite ??= this.box_icon.addChild(new SkillCDSprite(iconSize));
      this._skillCDSprite.setTexture(icon && `${Global.skillIconPath}${icon}.png`);
    }
    this.upNumber();
    this.updateSkillCD();
  }

  upNumber() {
    if (!this._sVo?.isItem) return;
    const count = Global.model.props.getPropCount(this.id);
    this.img_icon.gray = count === 0;
    this.html_num.text = String(count);
  }

  /** With `useDir` the skill is aimed ahead of the player, not at the pointer. */
  useKill(useDir = true) {
    const { autoPlay, entityMgr, quickBar, scene } = Global.model;
    if (this._sVo?.isItem) return quickBar.useItem(this.id);
    const player = entityMgr.getMainChar();
    if (!player) return;
    const isOnHisWay =
      !!player.getComponent(ComponentConst.MOVE)?.movePathArr.length && !scene.isRockerMoving;
    const { myState, attackSkillId } = autoPlay;
    const runsToFoe = myState === AUTO_FIGHT || !!attackSkillId;
    // To who is led somewhere else it may be a slip of the thumb.
    if (isOnHisWay && !runsToFoe && myState !== HAND_CONTROL) return;
    autoPlay.strike(this.id);
    const skills = player.getComponent(ComponentConst.SKILL, true);
    // Who walks by taps stops for it, as who steers by the joystick.
    if (!isOnHisWay || !runsToFoe) return skills.useSkill(this.id, useDir);
    // To a foe he runs on, and casts it there. What he casts at once, or can't cast, takes nothing from what he runs for.
    skills.castPressed();
    autoPlay.attackSkillId ||= attackSkillId;
  }

  /** Follows the skill's cool-down from frame to frame, for as long as that lasts. */
  updateSkillCD() {
    const isSkill = this._sVo?.isItem === false;
    this._cdTime = (isSkill && Global.model.skillConfig.getSkillTemplate(this.id)?.cdTime) || 0;
    timer.frameLoop(1, this, this.sweep);
    this.sweep();
  }

  private sweep() {
    const left = this._cdTime && (CDManager.getCD(this.id) ?? 0) - Global.serverTime;
    this._skillCDSprite?.setShow(left > 0);
    if (left > 0) this._skillCDSprite?.setAngle(2 * Math.min(left / this._cdTime, 1) - 1);
    else timer.clear(this, this.sweep);
    this.showSeconds(left > 0 && this._cdTime >= LONG_COOL_DOWN ? Math.ceil(left / 1000) : 0);
  }

  private showSeconds(seconds: number) {
    if (seconds === this._seconds) return;
    this._seconds = seconds;
    this.lb_cd.text = seconds ? String(seconds) : '';
    if (seconds) return;
    const flash = Object.assign(this.img_ready, { visible: true, alpha: 1 });
    Tween.to(flash, { alpha: 0 }, FLASH_TIME, { replace: true, onComplete: () => (flash.visible = false) });
  }

  private mouseMove() {
    if (this._sVo?.isItem) void Global.model.tips.propsTip(this.id);
  }

  private mouseOut() {
    this.scale = 1;
    if (this._sVo?.isItem) Global.model.tips.hideTips(ITEM_TOOLTIP);
    else UiModel.allMdr.SkillDescTipMediator?.hide();
  }
}
