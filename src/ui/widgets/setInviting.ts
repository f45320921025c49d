import type { Button } from '../../kit/display/Button';
import { UIHelper } from '../UIHelper';

/** The size of the push buttons' pictures, which their glow is drawn for. */
export const BUTTON = { width: 130, height: 46 } as const;

const GLOW = 'CommBtnEffect01';
const DOT = { fromRight: 18, y: -4 };

/** What can be done glows. The glow goes when the button leaves the stage. */
export function setGlowing(node: Button, on: boolean) {
  const scale = { scaleX: node.width / BUTTON.width, scaleY: node.height / BUTTON.height };
  UIHelper.showBtnEffectWithoutRedDot(node, on, GLOW, scale);
}

/** It glows, and has a red dot too. */
export function setInviting(node: Button, on: boolean) {
  setGlowing(node, on);
  UIHelper.showBtnRedPoint(node, on, node.width - DOT.fromRight, DOT.y);
}
