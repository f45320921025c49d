/*
 * Gathers what the mount feature offers to the rest of the program: its models, tables, windows,
 * facts about entities and events. The start function registers the proxy's listeners and ties
 * HorseManager to what happens to the main character. The module declarations at the end merge the
 * same objects into the shared interfaces, so a new entry in models or tables gets its type
 * without a second list.
 */
import { PropertyType } from '#proto/property';
import type { Contributions } from '../../core/contributions';
import { EventEnum } from '../../core/EventEnum';
import { Global } from '../../core/Global';
import { MessageManager } from '../../core/MessageManager';
import type { Instances } from '../../core/ModelFacade';
import type { Read } from '../../core/tables/readLater';
import { timer } from '../../kit/time/Timer';
import { UIEnum, type WindowsOf } from '../../ui/UIEnum';
import { HorseManager } from './HorseManager';
import { HorseModel } from './HorseModel';
import { HorseProxy } from './HorseProxy';
import { horseTables } from './tables';
import { HORSE_SUIT } from './terms';

/** Milliseconds. */
const ARRIVAL = 1000;

export const models = { horse: HorseModel, horseManager: HorseManager, horseProxy: HorseProxy };
export const tables = horseTables;

/**
 * Each window's code is imported when its entry is called, not together with this module.
 */
export const windows = {
  [UIEnum.HORSE_MODULE]: async () => (await import('./HorseModule')).HorseModule,
  [HORSE_SUIT]: async () => (await import('./suit/HorseSuitModule')).HorseSuitModule,
};

export const entityFacts: Contributions['entityFacts'] = {
  // The look belongs to the current level row and can change with a promotion, whereas a skin has
  // a single row. An unknown type gives undefined.
  mountModel: (mount) => Global.model.horse.horseList.get(mount)?.baseData.act,
  skinModel: (skin) => Global.model.tabBase.tbHorseSkinData[skin]?.act,
};

export const lookItems: Contributions['lookItems'] = {
  [PropertyType.avatorHorseId]: (type) => Global.model.horse.horseList.get(type)?.needItem?.id,
};

export function start() {
  HorseProxy.instance.init();
  // The argument tells the present state, as in send_1157: true means that he rides, so this gets
  // him off. The object models stands where a class would pass itself as the owner of a listener
  // or timer.
  MessageManager.on(EventEnum.MAIN_CHAR_FIGHTS, models, () => HorseManager.instance.swapRide(true));
  MessageManager.on(EventEnum.MAIN_CHAR_LISTENS, models, () => HorseManager.instance.listen());
  MessageManager.on(EventEnum.MAIN_CHAR_STANDS, models, () => HorseManager.instance.arrive());
  MessageManager.on(EventEnum.MAIN_CHAR_PLACED, models, () => {
    // Lets the manager ask again on a new map, even if its last request to mount was refused.
    HorseManager.instance.resume();
    // Those who live there come a moment later.
    timer.once(ARRIVAL, models, () => HorseManager.instance.arrive());
  });
}

export const enter = () => HorseManager.instance.start();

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
  // Each tuple lists the arguments that follow the event's name; for HORSE_UP they must keep the
  // order in which horseUp passes them.
  interface EventData {
    HORSE_INFO: [];
    HORSE_SKIN_INFO: [];
    HORSE_SUIT_INFO: [];
    /** The gain is 0 when a new row has begun below the old progress. */
    HORSE_UP: [gain: number, starChange: number, gradeChange: number];
  }
}
