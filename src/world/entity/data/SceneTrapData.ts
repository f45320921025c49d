import type { TrapData } from '#proto/common';
import { SceneEntityData } from './SceneEntityData';

/** What a skill has left on the ground. */
export class SceneTrapData extends SceneEntityData<TrapData> {
  private _teamId = '';

  /** No message tells it. */
  override get teamId(): string {
    return this._teamId;
  }
  override set teamId(value: string) {
    this._teamId = value;
  }
  /** A trap has its key in a field of its own. */
  override get id(): string {
    return this.data.id;
  }
  override set id(value: string) {
    this.data.id = value;
  }
  override get templateId(): string {
    return this.data.templateId;
  }
  /** Who has set it. */
  get ownerId(): string {
    return this.data.ownerId;
  }
  set ownerId(value: string) {
    this.data.ownerId = value;
  }
}
