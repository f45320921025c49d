/*
 * Takes direction and speed from the cart record's own fields, where the base class gives 0 and
 * the property table's speed.
 */
import type { BiaoCheData } from '#proto/common';
import { SceneEntityData } from './SceneEntityData';

/** An escort cart. */
export class SceneBiaoCheData extends SceneEntityData<BiaoCheData> {
  override get direction(): number {
    return this.data.direction;
  }
  override get moveSpeed(): number {
    return this.data.MoveSpeed;
  }
  override set moveSpeed(value: number) {
    this.data.MoveSpeed = value;
  }
}
