/*
 * Gives the gallery what it needs to show the treasure map's windows outside a real hunt:
 * parameters, window types, or model data set beforehand.
 */
import type { WindowSamples } from '../../../gallery/windowSamples';
import { GameEnum } from '../../core/GameEnum';
import { Global } from '../../core/Global';
import { inDungeon } from '../../ui/testing/inDungeon';
import { DigTreasureBarMediator } from './dig/DigTreasureBarMediator';
import { TREASURE_MAP_END, TREASURE_MAP_USE } from './terms';
import { TreasureMapTrackMediator } from './TreasureMapTrackMediator';

export const windowSamples: WindowSamples = {
  [TREASURE_MAP_USE]: { params: () => Global.model.treasureMap.treasureMapItemId[1] },
  TreasureDig: { type: DigTreasureBarMediator, withoutRealm: true },
  TreasureTrack: { type: TreasureMapTrackMediator, ...inDungeon(GameEnum.MAP_COPY_TYPE_TREASURE) },
  [TREASURE_MAP_END]: {
    withoutRealm: true,
    // Returns no parameters; it is called for its side effect of putting two awards, 3 of one item
    // and 1 of another, into the model.
    params() {
      Global.model.treasureMap.award = new Map([
        ['I0200001', 3],
        ['I0100001', 1],
      ]);
    },
  },
};
