/*
 * Answers from the record's own fields; the direction is passed on as it is, without scaling.
 */
import type { MonsterData } from '#proto/common';
import { SceneEntityData } from './SceneEntityData';

/** Something that can be gathered. */
export class SceneCollectionData extends SceneEntityData<MonsterData> {
  override get templateId(): string {
    return this.data.templateId;
  }
  override get direction(): number {
    return this.data.direction;
  }
}
