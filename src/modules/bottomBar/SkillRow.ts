import { EventEnum } from '../../core/EventEnum';
import { Global } from '../../core/Global';
import { MessageManager } from '../../core/MessageManager';
import type { Node, PointerInput } from '../../kit/display/Node';
import { stage } from '../../kit/stage/Stage';
import { Tween } from '../../kit/time/Tween';
import type { MainBottomView } from './MainBottomUI';
import { ShortcutarItem } from './quickBar/ShortcutarItem';
import { slotSize } from './quickBar/ShortcutarItemUI';

const LINK_LEARN_SKILLS = 820;
/** Pixels beyond which a swipe turns the page, and the milliseconds in which the row settles. */
const SWIPE = 50;
const SETTLE_TIME = 150;
/** The opacity of the arrow behind which there is no further page. */
const DIMMED = 0.25;
/** An arrow is a little narrower than a thumb needs. */
const arrowArea = { x: -5, y: 0, width: 48, height: slotSize };

/** The skills' slots of the quick bar, four at a time, on two pages. */
export class SkillRow {
  private readonly _slots: readonly Node[];
  private _swipe: { finger: number; x: number; position: number } | undefined;

  constructor(private readonly _ui: MainBottomView) {
    const { panel_skill, btn_first, btn_rest } = _ui;
    const bar = panel_skill.hScrollBar;
    this._slots = [...panel_skill.content.children];
    this._slots.forEach((slot, i) => slot.on('click', this, this.onClickSkill, [i + 1]));
    // Of the seven, only those that a skill can fill.
    for (const slot of this._slots.slice(Global.model.skill.mostSkills)) slot.removeSelf();
    bar.mouseWheelEnable = false;
    bar.on('change', this, this.showArrows);
    panel_skill.on('down', this, this.beginSwipe);
    btn_first.hitArea = btn_rest.hitArea = arrowArea;
    btn_first.on('click', this, () => this.settle(0));
    btn_rest.on('click', this, () => this.settle(bar.max));
    MessageManager.on(EventEnum.SKILL_SHORTCUT_UPDATE, this, this.initSkill);
    MessageManager.on(EventEnum.SKILL_CD_UPDATE, this, this.updateSkillCD);
    this.initSkill();
    this.showArrows();
  }

  private initSkill() {
    const { shortCutarArr, shortCutarItemArr } = Global.model.quickBar;
    this._slots.forEach((box, i) => {
      const slot = shortCutarArr[i + 1];
      if (!slot) return;
      // The server may have filled more than those.
      if (!box.parent) this._ui.panel_skill.addChild(box);
      const [emptyFrame] = box.children;
      emptyFrame.visible = false;
      (shortCutarItemArr[i + 1] ??= new ShortcutarItem(box)).setData(slot);
    });
  }

  private updateSkillCD(id: string) {
    for (const cell of Global.model.quickBar.shortCutarItemArr) if (cell?.id === id) cell.updateSkillCD();
  }

  private onClickSkill(index: number) {
    const { assist, quickBar } = Global.model;
    if (!quickBar.shortCutarItemArr[index]) assist.toLink(LINK_LEARN_SKILLS);
  }

  // The panel follows the finger by itself; here it is decided where it comes to rest.

  private beginSwipe({ finger, stageX }: PointerInput) {
    if (!this._ui.panel_skill.hScrollBar.touchScrollEnable || this._swipe) return;
    this._swipe = { finger, x: stageX, position: Math.floor(this._ui.panel_skill.hScrollBar.value) };
    stage.on('up', this, this.endSwipe);
  }

  private endSwipe({ finger, stageX }: PointerInput) {
    const swipe = this._swipe;
    if (swipe?.finger !== finger) return;
    this._swipe = undefined;
    stage.off('up', this, this.endSwipe);
    const offset = stageX - swipe.x;
    if (Math.abs(offset) <= SWIPE) this.settle(swipe.position);
    else this.settle(offset > 0 ? 0 : this._ui.panel_skill.hScrollBar.max);
  }

  /** No swipe begins until the row stands. */
  private settle(position: number) {
    const bar = this._ui.panel_skill.hScrollBar;
    bar.stopScroll();
    bar.touchScrollEnable = bar.value === position;
    if (bar.touchScrollEnable) return;
    const options = { replace: true, onComplete: () => (bar.touchScrollEnable = true) };
    Tween.to(bar, { value: position }, SETTLE_TIME, options);
  }

  private showArrows() {
    const { value, max } = this._ui.panel_skill.hScrollBar;
    const isOnFirst = value <= max / 2;
    this._ui.btn_first.alpha = isOnFirst ? DIMMED : 1;
    this._ui.btn_rest.alpha = isOnFirst ? 1 : DIMMED;
  }
}
