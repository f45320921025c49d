/*
 * Ties the treasure map to the rest of the game: its models, tables, windows, item rules and the
 * listeners that drive a hunt. The exported objects mostly hold functions that read Global.model
 * when they are called, so they can be built before the models exist; start needs the models to be
 * there. From then on, events of the main character move the dig status, and TREASURE_MAP_CHANGE
 * brings the compass and the bar up to date.
 */
import type { Contributions } from '../../core/contributions';
import { EventEnum } from '../../core/EventEnum';
import { GameEnum } from '../../core/GameEnum';
import { Global } from '../../core/Global';
import { MessageManager } from '../../core/MessageManager';
import type { Instances } from '../../core/ModelFacade';
import { PropTypeEnum } from '../../core/PropTypeEnum';
import type { Read } from '../../core/tables/readLater';
import { loadCode } from '../../ui/loadAtlases';
import type { Tracker } from '../../ui/main/MainPart';
import type { WindowsOf } from '../../ui/UIEnum';
import { treasureMapTables } from './tables';
import { DigStatus, TREASURE_MAP_END, TREASURE_MAP_ENTER, TREASURE_MAP_USE } from './terms';
import { TreasureMapModel } from './TreasureMapModel';
import { TreasureMapProxy } from './TreasureMapProxy';

/**
 * The keys are the names under which the models are reached on Global.model; the ModelFacade
 * declaration below takes its types from them.
 */
export const models = { treasureMap: TreasureMapModel, treasureMapProxy: TreasureMapProxy };
export const tables = treasureMapTables;

/**
 * Each window's code is imported only when its loader is called. The keys also feed the Windows
 * type below.
 */
export const windows = {
  [TREASURE_MAP_ENTER]: async () => (await import('./TreasureMapEnterModule')).TreasureMapEnterModule,
  [TREASURE_MAP_USE]: async () => (await import('./TreasureMapUseModule')).TreasureMapUseModule,
  [TREASURE_MAP_END]: async () => (await import('./DigTreasureEndMediator')).DigTreasureEndMediator,
};

export const trackers: Tracker[] = [
  {
    copyType: GameEnum.MAP_COPY_TYPE_TREASURE,
    load: async () => (await import('./TreasureMapTrackMediator')).TreasureMapTrackMediator,
  },
];

export const itemUses: Contributions['itemUses'] = {
  [PropTypeEnum.TREASURE_MAP]: {
    isBeforeLink: true,
    use(_map, { id }) {
      const { treasureMap } = Global.model;
      // The day's count is checked only if the first check passes, and the map is unrolled only if
      // both do.
      if (treasureMap.checkNotInSpecial(true) && treasureMap.checkDayCount(id, true)) treasureMap.unroll(id);
    },
  },
};

const TEXT_LEFT_TODAY = 3510;

export const itemFacts: Contributions['itemFacts'] = {
  [PropTypeEnum.TREASURE_MAP]({ id }) {
    const { treasureMap } = Global.model;
    // Map items outside the model's list have no daily count to show, so they get no facts.
    if (!treasureMap.treasureMapItemId.includes(id)) return {};
    return { uses: { text: TEXT_LEFT_TODAY, count: treasureMap.getRemindCount(), most: treasureMap.maxUse } };
  },
};

export function start() {
  const { treasureMap, treasureMapProxy } = Global.model;
  treasureMapProxy.init();
  MessageManager.on(EventEnum.MAIN_CHAR_STANDS, treasureMap, () => {
    // Coming to a stand matters only while a treasure is being sought; at other times the event
    // changes nothing here.
    if (treasureMap.isInFindTreasure()) treasureMap.changeDigStatus();
  });
  // Either event breaks off a wait or a dig and sets the player seeking again.
  for (const event of [EventEnum.MAIN_CHAR_LEG, EventEnum.MAIN_CHAR_DIED])
    MessageManager.on(event, treasureMap, () => {
      if (treasureMap.isInWaitOrDigging()) treasureMap.seekAgain();
    });
  MessageManager.on(EventEnum.TREASURE_MAP_CHANGE, null, async () => {
    // The event does not wait for this import. showDig reads the model once the code is there, so
    // it shows the status of that moment, even if it has changed since the event. When loading
    // yields nothing, this change is passed over.
    const showDig = await loadCode(async () => (await import('./dig/showDig')).showDig, 'the compass');
    showDig?.();
  });
}

/**
 * Only the digging itself counts as labour, not the seeking or the wait before it.
 */
export const labours: Contributions['labours'] = [
  () => Global.model.treasureMap.digStatus === DigStatus.DIGGING,
];

export const dig: Contributions['dig'] = {
  isUnderWay: () => Global.model.treasureMap.isInTreasureMap,
  goOn: () => Global.model.treasureMap.goToTreasure(),
};

export const guideGoals: Contributions['guideGoals'] = {
  treasureMap: () => Global.model.treasureMap.isInActive(false),
};

/**
 * These declarations exist for the type checker alone: they merge this feature's models, tables,
 * windows and events into the shared interfaces.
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
    TREASURE_MAP_ENTER: [];
    /** The day's free map. */
    GET_TREASURE_MAP: [itemId: string];
  }
}
