import { Global } from '../core/Global';
import { dialogs } from '../kit/display/DialogManager';
import type { Node } from '../kit/display/Node';
import { CloseHandle } from './CloseHandle';
import { MediatorDisPlayManager } from './effects/MediatorDisPlayManager';
import { layers } from './layers';
import { UIManager } from './UIManager';

function closeButtonIn(node: Node): Node | undefined {
  if (!node.visible || node.disabled) return undefined;
  if (CloseHandle.buttons.has(node)) return node;
  for (const child of node.children) {
    const button = closeButtonIn(child);
    if (button) return button;
  }
  return undefined;
}

/** Does what its close button does, which may be to ask first. False: it has none. */
function pressClose(view: Node): boolean {
  const button = closeButtonIn(view);
  button?.event('click');
  return !!button;
}

/**
 * He has a window open that is his to close, and not only a part of the fight such as "skip". What hangs from a button closes with
 * any click beside it, and keeps none: that may be to lead him out of a blow.
 */
export const hasClosable = () =>
  UIManager.mainParts.isCovered ||
  layers.layUiContainer.children.some(
    (view) => !!closeButtonIn(view) && !MediatorDisPlayManager.isHanging(view),
  );

/** For the Escape key: closes what lies on top of everything else, and no more than that. */
export function closeTopmost() {
  const { tips } = Global.model;
  if (tips.curTooltip?.isShow) return tips.closeTooltip();
  if (MediatorDisPlayManager.closeHanging()) return;
  const { topmost } = dialogs;
  if (topmost) {
    if (!pressClose(topmost)) dialogs.clickBeside(topmost);
    return;
  }
  // Notices and what flies by stand there, too.
  if (layers.layTopContainer.children.toReversed().some(pressClose)) return;
  const window = layers.layUiContainer.children.findLast(({ visible }) => visible);
  if (window) pressClose(window);
}
