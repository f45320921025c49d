// What the rows of the bottom bar can list: a keyword, or the id of a system.
import { HOME_SCROLL } from '../../core/commonItems';
import { TIP_NOT_HERE } from '../../core/commonWords';
import { Global } from '../../core/Global';
import type { Node } from '../../kit/display/Node';
import { UIEnum } from '../../ui/UIEnum';
import { UIManager } from '../../ui/UIManager';
import { PickupManager } from '../../world/drops/PickupManager';

/** From this level on the bar offers all that it has. */
const LIMIT_LV = 150;
const SHOP = '205';

export const offersAll = () => Global.model.user.lv >= LIMIT_LV;

export interface RowEntry {
  isOffered(): boolean;
  /** A name in the folder of system icons; nothing leaves the picture as it is. */
  icon(): string | undefined;
  run(button: Node): void;
}

const keywords: Record<string, RowEntry | undefined> = {
  backHome: {
    isOffered: offersAll,
    icon: () => 'btn_huicheng',
    run: () => Global.model.quickBar.useItem(HOME_SCROLL),
  },
  pickUp: {
    isOffered: () => true,
    icon: () => 'btn_shiqu',
    run() {
      const { autoPlay, props, selection } = Global.model;
      if (selection.selectEntity) selection.clearEntity(selection.selectEntity);
      const pickup = PickupManager.instace;
      if (pickup.hasNear) autoPlay.fetchLoot();
      else if (pickup.lacksRoom) props.checkBagCellNum(1);
      else autoPlay.startAutoFight();
    },
  },
  assist: {
    isOffered: () => true,
    icon: () => (Global.model.autoPlay.plan.isAutoFight ? 'btn_guaji2' : 'btn_guaji'),
    run: () => Global.model.autoPlay.swap(),
  },
  target: {
    isOffered: offersAll,
    icon: () => 'btn_mubiao',
    run(button) {
      if (UIManager.isShow(UIEnum.TARGET)) UIManager.hide(UIEnum.TARGET);
      else UIManager.show(UIEnum.TARGET, button);
    },
  },
};

export function rowEntry(entry: string): RowEntry {
  const { mainMenu, scene, systemPrem, tabBase, tips } = Global.model;
  const id = Number(entry);
  return (
    keywords[entry] ?? {
      isOffered: () => systemPrem.checkSysOpen(id) && systemPrem.checkIsShowBtn(id),
      icon: () => (entry === SHOP ? 'btn_shangcheng' : tabBase.tbMainMenuData[id]?.icon),
      run() {
        if (!systemPrem.checkSysOpen(id, true)) return;
        if (scene.isInJJC) tips.showTip(TIP_NOT_HERE);
        else mainMenu.mainMenuLink(id);
      },
    }
  );
}
