/*
 * Ties the bottom bar into the program: it names the quick bar's model, lists the parts of the
 * main screen with their loaders, and has `start` join the model to the game's events. The stored
 * bar comes with the first map entry; after that, changes in the backpack may fill the slots
 * reserved for certain items.
 */
import { ItemContainerTypeEnum } from '#proto/item';
import { EventEnum } from '../../core/EventEnum';
import { GameEnum } from '../../core/GameEnum';
import { Global } from '../../core/Global';
import { MessageManager } from '../../core/MessageManager';
import type { Instances } from '../../core/ModelFacade';
import { DisplayFlag, type MainPart } from '../../ui/main/MainPart';
import { ShortcutarManager } from './quickBar/ShortcutarManager';

const { ID_ZHUAN_SHENG } = GameEnum;

export const models = { quickBar: ShortcutarManager };

/**
 * The import is dynamic, so the parts' code is fetched at the first call; later calls get the same
 * module.
 */
const parts = () => import('./parts');

export const mainParts: MainPart[] = [
  { load: async () => (await parts()).MainBottomPhoneMediator, staysInSwitch: true },
  { load: async () => (await parts()).AutoModeSign, staysInSwitch: true, stepsBack: false },
  {
    load: async () => (await parts()).MainZsBtn,
    stepsBack: true,
    flag: DisplayFlag.SIDE_GRID,
    when() {
      const { scene, systemPrem } = Global.model;
      const isOn = systemPrem.checkSysOpen(ID_ZHUAN_SHENG) && systemPrem.checkIsShowBtn(ID_ZHUAN_SHENG);
      return isOn && !scene.isShowMapTrack;
    },
  },
];

export function start() {
  MessageManager.once(EventEnum.ENTER_MAP, models, ({ quickBarData }) =>
    Global.model.quickBar.initData(quickBarData),
  );
  MessageManager.on(EventEnum.BAG_CHANGE, null, ({ add, change }) => {
    for (const { itemContainerType, id } of [...change, ...add])
      if (itemContainerType === ItemContainerTypeEnum.BACKPACK) Global.model.quickBar.addItemToShortCutar(id);
  });
  MessageManager.on(EventEnum.SYS_OPENED, null, (id) => id === ID_ZHUAN_SHENG && enter());
}

/** The button of rebirth begins switched off. */
export function enter() {
  const { systemPrem } = Global.model;
  if (systemPrem.checkSysOpen(ID_ZHUAN_SHENG)) systemPrem.switchSysBtn(ID_ZHUAN_SHENG, true);
}

declare module '../../core/ModelFacade' {
  // Types only: it makes `Global.model.quickBar` known to the compiler under the key used in
  // `models`.
  interface ModelFacade extends Instances<typeof models> {}
}
