import { Global } from '../../core/Global';
import { control } from '../../kit/display/layout';
import { Node, type NodeProps } from '../../kit/display/Node';
import { EquipmentZSTabItemUI } from '../cells/EquipmentZSTabItemUI';
import { keepChoice } from '../frame/fillAnew';
import { HongdianManager } from '../hongdian/HongdianManager';
import { gap } from '../theme';
import { myself, type Wearer } from '../Wearer';

/** As many as there are containers of worn pieces. */
const LEVELS = 10;
const DOT = { x: 68, y: -4 };

export interface RebirthTabsProps extends NodeProps {
  /** Side by side, 89 apart; else one below the other, 44 apart. */
  sideways?: boolean;
}

export interface RebirthTabsState {
  /** Whose levels have a tab; the player's own by default. */
  wearer?: Wearer;
  /** The levels with a red dot, and those with the mark "满". */
  isRed?: (level: number) => boolean;
  isMax?: (level: number) => boolean;
}

/** A tab for each rebirth level that somebody has reached. */
export class RebirthTabs extends Node {
  sideways = false;
  /** A tab was clicked; the page then calls `show` with its level. */
  onPick: ((level: number) => void) | undefined;
  readonly tabs = Array.from({ length: LEVELS }, (_, level) => {
    const tab = this.addChild(new EquipmentZSTabItemUI());
    tab.visible = false;
    tab.on('click', this, () => this.onPick?.(level));
    return tab;
  });
  private _selected = 0;

  constructor() {
    super();
    keepChoice(this, () => {
      const { _selected: selected } = this;
      return () => selected !== this._selected && this.onPick?.(selected);
    });
  }

  show(selected: number, { wearer = myself, isRed, isMax }: RebirthTabsState = {}) {
    const { user } = Global.model;
    this._selected = selected;
    this.tabs.forEach((tab, level) => {
      tab.visible = level <= wearer.zhuanshengLv;
      if (!tab.visible) return;
      if (this.sideways) tab.x = level * (tab.width + gap.tight);
      else tab.y = level * gap.thumb;
      tab.lbl_name.text = user.getZhuanshengVo(level)?.title || user.rebirthText(level);
      tab.btn.selected = level === selected;
      tab.img_max.visible = !!isMax?.(level);
      HongdianManager.instance.setHongdian(tab, !!isRed?.(level), DOT.x, DOT.y);
    });
  }
}

export const rebirthTabs = control<RebirthTabs, RebirthTabsProps>(RebirthTabs);
