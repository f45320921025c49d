/*
 * Connects the guild's activities to the game: models, page, windows, buffs, trackers and activity
 * rules are exported as tables, and `start` hooks up the events. The mediators sit behind dynamic
 * imports, so their code is loaded when a loader is first called, while the models are imported at
 * once. The declarations at the end add these tables to the shared interfaces, which lets the
 * compiler check `Global.model` and the window names.
 */
import { ActivityIds } from '../../core/ActivityIds';
import type { Contributions } from '../../core/contributions';
import { EventEnum } from '../../core/EventEnum';
import { GameEnum } from '../../core/GameEnum';
import { Global } from '../../core/Global';
import { MessageManager } from '../../core/MessageManager';
import type { Instances } from '../../core/ModelFacade';
import type { Tracker } from '../../ui/main/MainPart';
import type { WindowsOf } from '../../ui/UIEnum';
import { UIManager } from '../../ui/UIManager';
import { MapProxy } from '../../world/scene/MapProxy';
import { FamilyActiveModel } from './FamilyActiveModel';
import { FamilyActiveProxy } from './FamilyActiveProxy';
import { CopyReady, FAMILY_FENGMO_RESULT } from './terms';

export const models = { familyActive: FamilyActiveModel, familyActiveProxy: FamilyActiveProxy };

export const pages = {
  FamilyActiveMediator: async () => (await import('./FamilyActiveMediator')).FamilyActiveMediator,
};

export const windows = {
  [CopyReady]: async () => (await import('./fengmo/CopyReadyMediator')).CopyReadyMediator,
  [FAMILY_FENGMO_RESULT]: async () =>
    (await import('./fengmo/FamilyFengmoResultMediator')).FamilyFengmoResultMediator,
};

export const copyBuffs: Contributions['copyBuffs'] = {
  [GameEnum.MAP_COPY_TYPE_FAMILY_FENGMO]() {
    const { copy, familyActive } = Global.model;
    // The layer is the key, taken from `extraParam`. One that the table lacks gives undefined, and
    // so no buff.
    return familyActive.familyFengmoVos[copy.extraParam]?.buff;
  },
};

export const trackers: Tracker[] = [
  {
    copyType: GameEnum.MAP_COPY_TYPE_FAMILY_BOSS,
    load: async () => (await import('./boss/FamilyBossTrackMediator')).FamilyBossTrackMediator,
  },
  {
    copyType: GameEnum.MAP_COPY_TYPE_FAMILY_FENGMO,
    load: async () => (await import('./fengmo/FamilyFengmoTrackMediator')).FamilyFengmoTrackMediator,
  },
];

export const activityRules: Contributions['activityRules'] = {
  [ActivityIds.GUILD_BOSS]: { isForGuilds: true },
};

export function start() {
  const { familyActive, familyActiveProxy } = Global.model;
  familyActiveProxy.init();
  // The model goes along as the caller, because `clear` is handed over as a bare method and would
  // lose its `this`.
  MessageManager.on(EventEnum.FAMILY_LEFT, familyActive, familyActive.clear);
  // Waits for the finished map, since the window takes its seconds from the current map's
  // `autoTime`.
  MessageManager.on(EventEnum.MAP_COMPLETED, familyActive, () => {
    const { scene } = Global.model;
    // Who comes back after an outage or a reload is in the middle of his fight.
    if (scene.currentMap?.copyType === GameEnum.MAP_COPY_TYPE_FAMILY_FENGMO && !MapProxy.instance.isReturn)
      UIManager.show(CopyReady);
  });
}

declare module '../../core/ModelFacade' {
  interface ModelFacade extends Instances<typeof models> {}
}
declare module '../../core/EventEnum' {
  // Neither event carries data, so a listener has to read the news from the model.
  interface EventData {
    FAMILY_BOSS_INFO: [];
    FAMILY_BOSS_GUWU: [];
  }
}
declare module '../../ui/UIEnum' {
  interface Windows extends WindowsOf<typeof windows> {}
}
