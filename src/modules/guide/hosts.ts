import { Global } from '../../core/Global';
import type { Node } from '../../kit/display/Node';
import type { UIBase } from '../../ui/UIBase';
import { UIManager } from '../../ui/UIManager';
import { UiModel } from '../../ui/UiModel';
import type { MainMiddleMediator } from '../main/middle/MainMiddleMediator';
import { GuideEnum } from './GuideEnum';
import type { TbGuide } from './TbGuide';

const MIDDLE_MENU = 'MainMiddleMediator';

/** What an arrow hangs in, and the point there at which it aims. */
export interface Anchor {
  readonly parent: Node;
  readonly x: number;
  readonly y: number;
}

/** A page by its own name, else a window by its registered one. */
export const windowNamed = (name: string): UIBase | undefined =>
  UiModel.allMdr[name] ?? UIManager.allModuleInstance[name];

/** The window that a row names, if it shows. Behind a "_" stands a page, unless that is part of a pop-up's name. */
export function shownWindow(name: string): UIBase | undefined {
  const window = windowNamed(name) ?? windowNamed(name.split('_')[0]);
  return window?.isShow ? window : undefined;
}

/** For the middle menu, a row's second name is only the column. */
export const hostOf = (row: TbGuide) =>
  shownWindow(row.mdrNameStr === MIDDLE_MENU ? MIDDLE_MENU : row.mdrParam);

const isMiddleMenu = (host: UIBase): host is MainMiddleMediator => host.mdrName === MIDDLE_MENU;

/** Nothing when the button that it follows is not there: it would point into the void. */
export function anchorOf(row: TbGuide, host: UIBase): Anchor | undefined {
  const hasColumn = row.mdrNameStr === MIDDLE_MENU && isMiddleMenu(host);
  const parent = hasColumn ? host.getGuideMdrByType(row.mdrParam) : host.getView();
  let [, x, y] = row.mobilePos.split(',').map(Number);
  if (!row.followTarget) return { parent, x, y };

  const [kind, description = ''] = row.followTarget.split(';');
  const isOfWindow = Number(description) === GuideEnum.GUIDE_FOLLOW_TARGET_TARGET_TYPE_GUIDED;
  const target = isOfWindow ? host.guided : Global.model.guide.getFollowTarget(description);
  if (!target?.parent) return undefined;
  if (Number(kind) === GuideEnum.GUIDE_FOLLOW_TARGET_FOLLOW_TYPE_PARENT)
    return { parent: target.parent, x, y };
  if (Number(kind) !== GuideEnum.GUIDE_FOLLOW_TARGET_FOLLOW_TYPE_GLOBAL) return { parent, x, y };
  for (let node = target; node !== parent; node = node.parent) {
    if (!node.parent) return undefined;
    x += node.x;
    y += node.y;
  }
  return { parent, x, y };
}
