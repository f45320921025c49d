/*
 * Gives three kinds of record one set of accessors. The message's type name decides which field
 * holds the speed, as each kind spells it differently; reading and writing must choose alike.
 */
import type { BiaoCheData, ElfData, PetData } from '#proto/common';
import { PropertyType } from '#proto/property';
import { SceneEntityData } from './SceneEntityData';

/** A pet, an elf or an escort cart. */
export class SceneCompanionData extends SceneEntityData<PetData | ElfData | BiaoCheData> {
  /** The player whom it follows. */
  get playerId(): string {
    return this.data.playerId;
  }

  override get moveSpeed(): number {
    const { data } = this;
    if (data.$typeName === 'msg.common.PetData') return data.petMoveSpeed;
    return data.$typeName === 'msg.common.ElfData' ? data.moveSpeed : data.MoveSpeed;
  }
  /**
   * Needed beside the getter: overriding that alone would hide the inherited setter.
   */
  override set moveSpeed(value: number) {
    const { data } = this;
    if (data.$typeName === 'msg.common.PetData') data.petMoveSpeed = value;
    else if (data.$typeName === 'msg.common.ElfData') data.moveSpeed = value;
    else data.MoveSpeed = value;
  }

  override get attackSpeed(): number {
    const { data } = this;
    // Only a pet's record has its own field; the others use the property table.
    return data.$typeName === 'msg.common.PetData'
      ? data.petAttackSpeed
      : this.base[PropertyType.attackSpeed];
  }
}
