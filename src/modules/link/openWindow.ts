import { TIP_NO_SUCH_PAGE } from '../../core/commonWords';
import { contributions } from '../../core/contributions';
import { Global } from '../../core/Global';
import { UIEnum } from '../../ui/UIEnum';
import { UIManager } from '../../ui/UIManager';
import { anyWindow, windows } from '../../ui/windows';
import type { Extras, Params } from './actions';

const TIP_NOTHING_TO_OPEN = 21;

declare module '../../core/contributions' {
  interface Contributions {
    /**
     * Has its say when a link names that window: it gives what opens, a name with its page; or false when it has
     * refused, true when it has done all that there is to do.
     */
    linkedWindows: Record<string, (params: Params, extras: Extras) => Params | boolean>;
  }
}

/** Opens the window that a link names with the first of the extras, or its page with the list of them. */
export function openWindow(params: Params, extras: Extras): boolean {
  const allowed = checkOpenApi(params, extras);
  if (typeof allowed === 'boolean') return allowed;
  const [name, page] = allowed;
  if (isShut(name)) return false;
  if (page === undefined) UIManager.show(orTell(name), extras[0]);
  else if (windows.has(`${name}_${page}`)) UIManager.show(anyWindow(`${name}_${page}`), extras[0]);
  else if (name === UIEnum.SDKMAIN) UIManager.show(orTell(name), page);
  else UIManager.jumpPage(orTell(name), parseInt(page, 10), extras.length ? extras : undefined);
  return true;
}

/** A table may name a window that this client lacks: then the tap is answered in words. */
function orTell(name: string) {
  if (!windows.has(name)) Global.model.tips.showTip(TIP_NO_SUCH_PAGE);
  return anyWindow(name);
}

/** All its tabs are closed, of which the player is told: an empty frame would take the place of where he comes from. */
function isShut(name: string): boolean {
  const { systemPrem, tabBase } = Global.model;
  const systems = tabBase.tbSysRelevancyData[name]?.subIDSArr ?? [];
  if (!systems.length || systems.some((id) => systemPrem.checkSysOpen(id) || systemPrem.isSatisfyTerm(id)))
    return false;
  systemPrem.checkSysOpen(systems[0], true);
  return true;
}

function checkOpenApi(params: Params, extras: Extras): Params | boolean {
  const [name] = params;
  if (name) return contributions.linkedWindows?.[name]?.(params, extras) ?? params;
  Global.model.tips.showTip(TIP_NOTHING_TO_OPEN);
  return false;
}
