import { Global } from '../core/Global';
import type { SideTask } from '../world/auto/AutoPlay';
import { UIManager } from './UIManager';
import type { WindowName } from './windows';

/** Follows a link out of a window that covers the map. When it sets the player's character off, the window makes way. */
export function followLinkFrom(
  window: WindowName,
  link: number | string,
  extras?: readonly string[],
  task?: SideTask,
) {
  const { assist, user } = Global.model;
  if (assist.toLink(link, true, extras, task) && user.linkVos[Number(link)]?.isWalk) UIManager.hide(window);
}
