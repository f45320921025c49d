/*
 * Forwards a tab's selection to its inner `btn` and its red dot to the red-dot system, so the tab
 * keeps no copy of either state.
 */
import { HongdianManager } from '../hongdian/HongdianManager';
import { hasRedDot } from '../hongdian/redDot';
import { MainModuleBtnUI } from './MainModuleBtnUI';

/** A tab of the frame. */
export class MainModuleBtn extends MainModuleBtnUI {
  /** The page it opens. */
  page = 0;

  get selected() {
    return this.btn.selected;
  }
  set selected(value: boolean) {
    this.btn.selected = value;
  }

  get red() {
    return hasRedDot(this);
  }
  set red(value: boolean) {
    HongdianManager.instance.setHongdian(this, value, 102, -2);
  }
}
