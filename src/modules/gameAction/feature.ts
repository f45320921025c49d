import { Global } from '../../core/Global';
import type { Instances } from '../../core/ModelFacade';
import type { MainPart } from '../../ui/main/MainPart';
import { GameActionProxy } from './GameActionProxy';

export const models = { gameAction: GameActionProxy };

export const mainParts: MainPart[] = [
  {
    load: async () => (await import('./GameActionGuideMediator')).GameActionGuideMediator,
    // A tracker reaches down into its place; and in the arena he has other things to do.
    when() {
      const { gameAction, scene } = Global.model;
      return !!gameAction.curObj && !scene.isShowMapTrack && !scene.isFiledOrRareCopy && !scene.isInJJC;
    },
  },
];

export const start = () => Global.model.gameAction.init();

declare module '../../core/ModelFacade' {
  interface ModelFacade extends Instances<typeof models> {}
}
declare module '../../core/EventEnum' {
  interface EventData {
    /** The server has new advice for the player. */
    GameGuideUpdate: [guideId: number];
  }
}
