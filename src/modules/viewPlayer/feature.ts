/*
 * Ties the viewed player into the game: other features read the record and its pieces, or ask for
 * a new one, through these contributions.
 */
import type { Contributions } from '../../core/contributions';
import { Global } from '../../core/Global';
import type { Instances } from '../../core/ModelFacade';
import { ViewPlayerModel } from './ViewPlayerModel';
import { ViewPlayerProxy } from './ViewPlayerProxy';

export const models = { viewPlayer: ViewPlayerModel, viewPlayerProxy: ViewPlayerProxy };

/**
 * Both read the model at each call, so they follow whichever record came last.
 */
export const viewedPlayer: Contributions['viewedPlayer'] = {
  info: () => Global.model.viewPlayer.sourceData,
  worn: (container) => Global.model.viewPlayer.getEquipsByZs(container),
};

/**
 * Sets up the listener that the `info` action below relies on for its answer.
 */
export const start = () => ViewPlayerProxy.instance.init();

export const playerActions: Contributions['playerActions'] = {
  info: ({ id }) => ViewPlayerProxy.instance.viewPlayerInfo(id),
};

declare module '../../core/ModelFacade' {
  interface ModelFacade extends Instances<typeof models> {}
}
