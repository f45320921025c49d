/*
 * Sets up the tower's two windows for the gallery, the keeper's on storey 3 with its boss beaten.
 */
import type { WindowSamples } from '../../../gallery/windowSamples';
import { GameEnum } from '../../core/GameEnum';
import { Global } from '../../core/Global';
import { inDungeon } from '../../ui/testing/inDungeon';
import { DemonTowerTrackMediator } from './DemonTowerTrackMediator';
import { DEMON_TOWER } from './terms';

/**
 * Writes into the shared model; void drops the model that Object.assign returns.
 */
const reach = (storey: number, bossStatus: boolean) =>
  void Object.assign(Global.model.demonTower, { storey, bossStatus });

export const windowSamples: WindowSamples = {
  [DEMON_TOWER]: { params: () => reach(3, true) },
  DemonTowerTrack: { type: DemonTowerTrackMediator, ...inDungeon(GameEnum.MAP_COPY_TYPE_DEMON_TOWER) },
};
