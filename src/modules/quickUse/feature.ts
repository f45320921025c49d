/*
 * Connects quick use to the rest of the program: it exports the model, the windows and the dues,
 * and merges their types into the shared interfaces. `start` ties the equipment events to the
 * `autoUse` model and sets up the flights, while `enter` separately adds the offer that follows a
 * settled bag.
 */
import type { Contributions } from '../../core/contributions';
import { EquipPosEnum } from '../../core/EquipPosEnum';
import { EventEnum } from '../../core/EventEnum';
import { Global } from '../../core/Global';
import { MessageManager } from '../../core/MessageManager';
import type { Instances } from '../../core/ModelFacade';
import { UIEnum, type WindowsOf } from '../../ui/UIEnum';
import { AutoUsePropModel } from './AutoUsePropModel';
import { EquipFlight } from './EquipFlight';
import { ShowNewEquipedItem } from './terms';
import { shutBox, waiting } from './waiting';

export const models = { autoUse: AutoUsePropModel };

/**
 * Each module is imported when its function is called, so a static import of one here would undo
 * the late loading.
 */
export const windows = {
  [UIEnum.AUTO_USE_PROP]: async () => (await import('./AutoUsePropModule')).AutoUsePropModule,
  [ShowNewEquipedItem]: async () => (await import('./ShowNewEquipedItemModule')).ShowNewEquipedItemModule,
};

export const dues: Contributions['dues'] = waiting;

export function start() {
  const { props, autoUse } = Global.model;
  MessageManager.on(EventEnum.PIECE_OUTCLASSED, autoUse, (piece, source) => {
    if (props.checkIsNormalEquipCont(source)) autoUse.decline(piece);
  });
  // The method is handed over bare, so `autoUse` goes along as the caller to serve as its `this`.
  MessageManager.on(EventEnum.PIECE_WORN, autoUse, autoUse.celebrate);
  MessageManager.on(EventEnum.EQUIP_CHANGE, autoUse, autoUse.openModule);
  MessageManager.on(EventEnum.EQUIP_PUTON, autoUse, (template) => {
    // Only the first position of the template counts, and those above TJ_HMLZ are not shown.
    if (template.poss[0] <= EquipPosEnum.TJ_HMLZ) autoUse.showWorn(template);
  });
  // No reference is kept; the object works through the listeners that its constructor registers.
  new EquipFlight();
}

function onRoom() {
  if (shutBox.isDue()) shutBox.offer();
}

/** Before that nothing can be used. */
export function enter() {
  MessageManager.on(EventEnum.BAG_SETTLED, null, onRoom);
}

declare module '../../core/ModelFacade' {
  interface ModelFacade extends Instances<typeof models> {}
}
declare module '../../ui/UIEnum' {
  interface Windows extends WindowsOf<typeof windows> {}
}
declare module '../../core/EventEnum' {
  interface EventData {
    /** The player put on a piece that a window is to celebrate. */
    ONEQIUP_SHOWNEW: [templateId: string];
    /** A piece completed a suit. */
    SHOW_EQUIP_SUIT_TIP: [];
  }
}
