import type { SC2150_SaveRecycleItemId, SC300_RecycleEquip } from '#proto/item';
import { TIP_FULL_RECYCLE } from '../../core/commonWords';
import type { Contributions } from '../../core/contributions';
import { EventEnum } from '../../core/EventEnum';
import { Global } from '../../core/Global';
import { MessageManager } from '../../core/MessageManager';
import type { Instances } from '../../core/ModelFacade';
import { UIBase } from '../../ui/UIBase';
import { UIEnum, type WindowsOf } from '../../ui/UIEnum';
import { UnaskedQuestion } from '../../ui/UnaskedQuestion';
import { EquipRecycleModel } from './EquipRecycleModel';
import { EquipRecycleProxy } from './EquipRecycleProxy';

export const models = { equipRecycle: EquipRecycleModel, equipRecycleProxy: EquipRecycleProxy };

export const windows = {
  [UIEnum.EQUIPRECOVERY]: async () => (await import('./EquipRecoveryModule')).EquipRecoveryModule,
};

/** Recycles what the settings select, if the player has chosen that this goes by itself. */
export const roomMakers: Contributions['roomMakers'] = [
  {
    isOn: () => Global.model.equipRecycle.mayGoByItself,
    make() {
      const { equipRecycle } = Global.model;
      return equipRecycle.recycleUnwanted() || equipRecycle.isRecycleing;
    },
  },
];

/** Without room for a reward the story stands still. */
const fullBag = new UnaskedQuestion(TIP_FULL_RECYCLE, { isOfStory: true });

function keepRoom() {
  const { props } = Global.model;
  if (EquipRecycleModel.instance.keepRoom() || props.emptyCellNum > 0) return;
  fullBag.raise(() => props.checkBagCellNum(1, true));
}

export function start() {
  const model = EquipRecycleModel.instance;
  EquipRecycleProxy.instance.init();
  model.resetSettings();
  MessageManager.on(EventEnum.BAG_SETTLED, model, keepRoom);
  MessageManager.on(EventEnum.ROOM_WANTED, model, (gains) =>
    fullBag.raise(() => Global.model.props.checkBagCellNum(gains)),
  );
  // Its cross gives no answer; and the server asks the same.
  MessageManager.on(UIBase.HIDE, model, ({ name }: UIBase) => {
    if (name === UIEnum.ALERT) Global.model.props.beginAlertPause();
  });
  // What is worn, also in a gold body, decides which pieces may go.
  for (const event of [
    EventEnum.BAG_INIT,
    EventEnum.BAG_CHANGE,
    EventEnum.GOLD_EQUIPMENT_UPDATE,
    EventEnum.AUTO_RECYCLE_SWITCHED,
    EventEnum.PRIVILEGE_INFO,
  ])
    MessageManager.on(event, model, model.checkHongdian);
}

export function load() {
  EquipRecycleProxy.instance.request();
}

/** On a developer's own page it goes by itself. */
export function enter() {
  if (Global.isLocal && Global.isDevelop) EquipRecycleModel.instance.isautoRecycle = true;
}

declare module '../../core/ModelFacade' {
  interface ModelFacade extends Instances<typeof models> {}
}
declare module '../../ui/UIEnum' {
  interface Windows extends WindowsOf<typeof windows> {}
}
declare module '../../core/EventEnum' {
  interface EventData {
    EQUIP_RECYCLE_CLOSE: [];
    AUTO_RECYCLE_SWITCHED: [];
    RECYCLE_RESULT: [result: SC300_RecycleEquip];
    EQUIP_RECYCLE: [reply: SC2150_SaveRecycleItemId];
  }
}
