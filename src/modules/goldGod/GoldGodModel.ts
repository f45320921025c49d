import type { SC1071_MammonCopyDataUpdate } from '#proto/copymap';
import { Global } from '../../core/Global';
import type { TbSingleCopy } from './tables';

/** The wave of the gold god's dungeon that the player is in. */
export class GoldGodModel {
  goldGodCopyInfo: SC1071_MammonCopyDataUpdate | undefined;
  /** Kills by template. */
  goldGodKillMonsters: Record<string, number | undefined> = {};

  /** The monsters of a wave of the current map. */
  getCopyRefreshByWave(wave: number): TbSingleCopy[] {
    const { scene, tabBase } = Global.model;
    return tabBase.tbSingleCopyList.filter((row) => row.mapId === scene.currentMapID && row.wave === wave);
  }
}
