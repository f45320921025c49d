/*
 * Joins a monster's record with its template: the record gives template id and direction, the
 * template gives quality and subtype.
 */
import type { MonsterData } from '#proto/common';
import { Global } from '../../../core/Global';
import type { MonsterTempVo } from '../../scene/MonsterTempVo';
import { EIGHTH, SceneEntityData } from './SceneEntityData';

export const BOSS_QUALITY = 3;

/** By its template's id. */
export const isBossKind = (id = '') => Global.model.scene.monsterTemps[id]?.quality === BOSS_QUALITY;

export class SceneMonsterData extends SceneEntityData<MonsterData> {
  /** Its kind; nothing for one that the tables don't know. */
  get xml(): MonsterTempVo | undefined {
    // Looked up at each reading, so it follows a changed template id.
    return Global.model.scene.monsterTemps[this.templateId];
  }

  override get templateId(): string {
    return this.data.templateId;
  }
  override get direction(): number {
    // The record counts eighths of a turn: 2 becomes 90 degrees.
    return this.data.direction * EIGHTH;
  }
  override get quality(): number {
    // An unknown template gives 0, hence no boss.
    return this.xml?.quality ?? 0;
  }
  override get subType(): number {
    return this.xml?.subType ?? 0;
  }
}
