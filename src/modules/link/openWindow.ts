import { TIP_NO_SUCH_PAGE, TIP_NONE_LEFT_TODAY, TIP_OPENS_AT_LEVEL } from '../../core/commonWords';
import { GameEnum } from '../../core/GameEnum';
import { Global } from '../../core/Global';
import { UIEnum } from '../../ui/UIEnum';
import { UIManager } from '../../ui/UIManager';
import { windows, anyWindow } from '../../ui/windows';
import type { Extras, Params } from './actions';

const TIP_NOTHING_TO_OPEN = 21;

/** The page of the nobility window that takes payments. */
const TOP_UP_PAGE = '2';

/** Opens the window that a link names with the first of the extras, or its page with the list of them. */
export function openWindow(params: Params, extras: Extras): boolean {
  const allowed = checkOpenApi(params, extras);
  if (!allowed) return false;
  const [name, page] = allowed;
  const { user } = Global.model;
  if (name === UIEnum.FAMILY && !user.data.commonData.familyId) UIManager.show(orTell(UIEnum.FAMILYNOIN));
  else if (page === undefined) {
    if (name === 'FamilyWelcome') UIManager.show(UIEnum.FAMILY_WELCOME);
    else UIManager.show(orTell(name), extras[0]);
  } else if (name === 'FamilyNotice') UIManager.show(UIEnum.FAMILY_NOTICE, page);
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

/** The window and page that really open; nothing when that is refused. */
export function checkOpenApi(params: Params, extras: Extras): Params | undefined {
  const { tips, systemPrem } = Global.model;
  const [name, page] = params;
  if (!name) return void tips.showTip(TIP_NOTHING_TO_OPEN);
  if (name === UIEnum.BOUNTY_TASK && !mayTakeTask(page)) return undefined;
  if (name === UIEnum.OPERATION_ACTIVITY && !reachesActivity(extras)) return undefined;
  const isTopUp = name === UIEnum.NOBLE && page === TOP_UP_PAGE;
  const offersFirst =
    isTopUp && windows.has(UIEnum.FIRST_CHARGE) && systemPrem.checkIsShowBtn(GameEnum.ID_FIRST_CHARGE);
  return offersFirst ? [UIEnum.FIRST_CHARGE] : params;
}

/** Page 1 has the bounties, page 2 the tasks to recycle. */
function mayTakeTask(page: string | undefined): boolean {
  const { bountyTask, user, tips } = Global.model;
  if (page !== '1' && page !== '2') return true;
  const isBounty = page === '1';
  const level = isBounty ? bountyTask.openLevel : bountyTask.recycleConst[3];
  if (user.lv < level) tips.showTip(TIP_OPENS_AT_LEVEL, null, level);
  else if (isBounty ? bountyTask.checkBountyCount() : bountyTask.checkRecycleCount()) return true;
  else tips.showTip(TIP_NONE_LEFT_TODAY);
  return false;
}

/** An item that leads to an event which does not run is simply used. */
function reachesActivity([activity, , system, itemId]: Extras): boolean {
  const { systemPrem, tabBase, propsProxy } = Global.model;
  const row = tabBase.tbMainMenuData[Number(system)];
  if (systemPrem.checkSysOpen(Number(system)) && row && String(row.data) === String(activity)) return true;
  if (itemId) propsProxy.usePropByBaseID(String(itemId));
  return false;
}
