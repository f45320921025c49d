import type { MonsterData } from '#proto/common';
import { Global } from '../../../core/Global';
import { SceneEntityData } from './SceneEntityData';

/** Something that can be gathered. */
export class SceneCollectionData extends SceneEntityData<MonsterData> {
  override get templateId(): string {
    return this.data.templateId;
  }
  override get direction(): number {
    return this.data.direction;
  }
  get leftTime(): number {
    return this.data.leftTime;
  }
  /** The id of its kind; empty for one that the tables don't know. */
  get resId(): string {
    return Global.model.scene.caijiTemplate[this.templateId]?.id ?? '';
  }
}
