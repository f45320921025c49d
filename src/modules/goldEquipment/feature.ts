/*
 * Connects the gold bodies with the rest of the program. It hands out the model, the tables, the
 * windows and what other features may ask about items, and `start` sets up the messages. From then
 * on four events work out one red dot from the model again, and the opening of a system that
 * belongs to a set shows the activation window.
 */
import type { Contributions } from '../../core/contributions';
import { EventEnum } from '../../core/EventEnum';
import { Global } from '../../core/Global';
import { MessageManager } from '../../core/MessageManager';
import type { Instances } from '../../core/ModelFacade';
import { PropTypeEnum } from '../../core/PropTypeEnum';
import type { Read } from '../../core/tables/readLater';
import { HongdianManager } from '../../ui/hongdian/HongdianManager';
import type { WindowsOf } from '../../ui/UIEnum';
import { UIManager } from '../../ui/UIManager';
import { GoldEquipmentModel } from './GoldEquipmentModel';
import { GoldEquipmentProxy } from './GoldEquipmentProxy';
import { goldEquipmentTables } from './tables';
import { FILL_DOT, GOLD_EQUIPMENT, GoldEquipmentActivation, OTHER_GOLD_EQUIPMENT } from './terms';

export const models = { goldEquipment: GoldEquipmentModel };
export const tables = goldEquipmentTables;

/**
 * Keyed by the names that `UIManager.show` is given. The imports are dynamic, so the code of a
 * window is loaded when its function is called and not together with this feature.
 */
export const windows = {
  [GOLD_EQUIPMENT]: async () => (await import('./GoldEquipmentModule')).GoldEquipmentModule,
  [OTHER_GOLD_EQUIPMENT]: async () => (await import('./OtherGoldEquipmentModule')).OtherGoldEquipmentModule,
  [GoldEquipmentActivation]: async () =>
    (await import('./GoldEquipmentActivationMediator')).GoldEquipmentActivationMediator,
};

export const itemFacts: Contributions['itemFacts'] = {
  [PropTypeEnum.JINSHEN_STONE]: ({ id }) => ({ isSpare: Global.model.goldEquipment.isSpareStone(id) }),
};

/**
 * A function and not a list, so that each call reads what the model wants at that moment.
 */
export const neededPieces: Contributions['neededPieces'] = [
  { use: '金身', pieces: () => Global.model.goldEquipment.wanted },
];

/**
 * One set with a place to fill is enough to light the dot; the same call puts it out when none has
 * one.
 */
function drawDot() {
  const canFill = Global.model.goldEquipment.goldEquipmentArr.some((set) => set.canBeFilled);
  HongdianManager.instance.changeHongDian(FILL_DOT, canFill);
}

export function start() {
  GoldEquipmentProxy.instance.init();
  // Nothing is drawn by `start` itself. The dot is worked out on these events alone, so a change
  // that raises none of them leaves it as it was.
  for (const event of [
    EventEnum.BAG_SETTLED,
    EventEnum.GOLD_EQUIPMENT_UPDATE,
    EventEnum.GOLD_EQUIPMENT_UPLEVEL,
    EventEnum.SYS_OPENED,
  ])
    MessageManager.on(event, null, drawDot);
  // A second listener on the same event. The id may belong to some other system, so it opens the
  // window only if one of the sets carries it as its `sysID`.
  MessageManager.on(EventEnum.SYS_OPENED, null, (id: number) => {
    if (Global.model.goldEquipment.goldEquipmentArr.some(({ sysID }) => sysID === id))
      UIManager.show(GoldEquipmentActivation, id);
  });
}

/**
 * The shared interfaces take their types from the objects above, so an entry added there needs no
 * second declaration here.
 */
declare module '../../core/ModelFacade' {
  interface ModelFacade extends Instances<typeof models> {}
}
declare module '../../core/tables/TabBaseModel' {
  interface TabBaseModel extends Read<typeof tables> {}
}
declare module '../../ui/UIEnum' {
  interface Windows extends WindowsOf<typeof windows> {}
}
declare module '../../core/EventEnum' {
  interface EventData {
    GOLD_EQUIPMENT_UPLEVEL: [];
  }
}
