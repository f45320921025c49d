import type { Button } from '../../kit/display/Button';
import { UIHelper } from '../UIHelper';

/** The size of the push buttons' pictures, which their glow is drawn for. */
export const BUTTON = { width: 130, height: 46 } as const;

const GLOW = 'CommBtnEffect01';
const DOT = { fromRight: 18, y: -4 };

/** What can be done glows and has a red dot. The glow goes when the button leaves the stage. */
export function setInviting(node: Button, on: boolean) {
  UIHelper.showBtnEffect(node, on, GLOW, {
    scaleX: node.width / BUTTON.width,
    scaleY: node.height / BUTTON.height,
    dotX: node.width - DOT.fromRight,
    dotY: DOT.y,
  });
}
