import type { Label } from '../kit/display/Label';
import type { Node } from '../kit/display/Node';
import { playCommonEffect, removeCommonEffect } from './effects/commonEffects';
import { HongdianManager } from './hongdian/HongdianManager';

export interface ButtonEffectOptions {
  /** Where the red dot goes; the top right corner when absent. */
  dotX?: number;
  dotY?: number;
  scaleX?: number;
  scaleY?: number;
  /** Where the effect's middle goes; the button's when absent. */
  x?: number;
  y?: number;
}

/** Small things that many windows do to their nodes. */
export class UIHelper {
  /** Puts a node behind the text of a label. */
  static resetNodePosX(label: Label, node: Node, offset = 0) {
    node.x = label.x + label.textWidth + offset;
  }

  static showBtnRedPoint(button: Node, on: boolean, x = 0, y = 0) {
    HongdianManager.instance.setHongdian(button, on, x || undefined, y);
  }

  /** Plays an effect on a button, with a red dot. */
  static showBtnEffect(button: Node, on: boolean, effect: string, options: ButtonEffectOptions = {}) {
    this.showBtnEffectWithoutRedDot(button, on, effect, options);
    this.showBtnRedPoint(button, on, options.dotX, options.dotY);
  }

  static showBtnEffectWithoutRedDot(
    button: Node,
    on: boolean,
    effect: string,
    options: ButtonEffectOptions = {},
  ) {
    if (!on) {
      removeCommonEffect(button, effect);
      return;
    }
    const { x = button.width / 2, y = button.height / 2, scaleX, scaleY } = options;
    playCommonEffect(button, effect, x, y, { scaleX: scaleX || 1, scaleY: scaleY || 1 });
  }

  /** Celebrates a new star, or a new grade, once. */
  static showEffectStar(node: Node, kind: number, x = 0, y = 0) {
    const effect = kind === 0 ? 'shengxing01' : 'shengjie';
    playCommonEffect(node, effect, x || node.width / 2, y || node.height / 2, { loop: false });
  }
}
