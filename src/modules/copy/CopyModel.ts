import { Global } from '../../core/Global';
import { single } from '../../core/single';

/** The dungeon that the player is in, as all kinds tell it. */
export class CopyModel {
  static get Instance(): CopyModel {
    return single(CopyModel);
  }

  /** Message 180 has come since he asked to enter, and since he came. */
  copyInfoFlag = false;
  monsterCount = 0;
  killNum = 0;
  /** Server time; 0 until it is told, which not every kind of dungeon does. */
  endTime = 0;
  /** Seconds that a result shows. */
  overCd = 0;
  /** Its meaning belongs to the kind of dungeon. */
  extraParam = '';
  /** The wave. */
  curMonIndex = 0;

  /** One begins that tells of its kills only when there are any. */
  begin() {
    this.killNum = 0;
  }

  /** For kinds that tell of their waves in messages of their own. */
  setWave(wave: number, endTime = this.endTime) {
    this.curMonIndex = wave;
    this.endTime = endTime;
  }

  /** The name of the monster that a row of the respawn table brings. */
  getSpawnName(spawnId: string): string | undefined {
    const { monsterTemps, mosterresPawn } = Global.model.scene;
    const spawn = mosterresPawn[spawnId];
    return spawn && monsterTemps[spawn.monstermodelid]?.name;
  }
}
