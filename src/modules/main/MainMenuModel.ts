import { TIP_NO_SUCH_PAGE } from '../../core/commonWords';
import { contributions } from '../../core/contributions';
import { GameEnum } from '../../core/GameEnum';
import { Global } from '../../core/Global';
import type { MainBtnBase } from '../../ui/main/MainBtnBase';

/** In the device's storage: whether the top menu is unfolded. */
export const MENU_UNFOLDED = 'isMenuUnfolded';

/** Opens what the buttons of the main menu open, also for other code that leads there. */
export class MainMenuModel {
  /** The buttons, by place and system. */
  readonly menuBtnObj: Record<number, Record<number, MainBtnBase | undefined> | undefined> = {};
  /** The top menu is unfolded. */
  isShowMainMenu = false;

  /** Opens a system as its row says; a closed one tells what is missing. */
  mainMenuLink(sysID: number, param?: unknown) {
    const { systemPrem, tabBase, tips, guide, assist } = Global.model;
    if (!systemPrem.checkSysOpen(sysID, true)) return;
    const row = tabBase.tbMainMenuData[sysID];
    if (!row?.modName) return void tips.showTip(TIP_NO_SUCH_PAGE);
    systemPrem.know(sysID);
    const kind = contributions.menuButtons?.[row.modName];
    if (kind?.open) return kind.open(row);
    const target = guide.coverModName[sysID] ?? { modName: row.modName, param };
    assist.exeLink(
      GameEnum.OPEN,
      target.modName.split(','),
      true,
      target.param === undefined ? [] : [target.param],
    );
  }
}
