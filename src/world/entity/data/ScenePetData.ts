import type { PetData } from '#proto/common';
import { contributions } from '../../../core/contributions';
import { Global } from '../../../core/Global';
import type { TbPetBase } from '../../../core/tables/TbPetBase';
import { strikeOf } from '../../../core/tables/TbPetBase';
import { besideOwner } from './besideOwner';
import { SceneEntityData } from './SceneEntityData';

/** It attacks whom its player has selected, or also seeks enemies by itself. */
export const PetAttackMode = { HELPS: 0, HUNTS: 1 } as const;

/** A pet: it follows a player and fights beside him. */
export class ScenePetData extends SceneEntityData<PetData> {
  /** How its kind looks and is called: at the step that the player has raised it to, or at its first. */
  get baseData(): TbPetBase | undefined {
    const leased = this.petIndex ? Global.model.tabBase.tbPetBaseData[this.petIndex] : undefined;
    return leased ?? contributions.entityFacts?.pet?.(this.data.avatarPetId)?.baseData;
  }

  /** The pet that is leased in its place. */
  get petIndex(): number {
    return this.data.petLeaseIndex;
  }
  set petIndex(value: number) {
    this.data.petLeaseIndex = value;
  }
  override get moveSpeed(): number {
    return besideOwner(this.data.playerId, this.data.petMoveSpeed);
  }
  override set moveSpeed(value: number) {
    this.data.petMoveSpeed = value;
  }
  override get attackSpeed(): number {
    return this.data.petAttackSpeed;
  }
  override set attackSpeed(value: number) {
    this.data.petAttackSpeed = value;
  }
  get attackModel(): number {
    return this.data.petAttackMode;
  }
  set attackModel(value: number) {
    this.data.petAttackMode = value;
  }

  /** The skill that it strikes with; empty for none. */
  get petNorSkill(): string {
    const main = contributions.entityFacts?.pet?.(this.data.avatarPetId)?.petMainSkill;
    return strikeOf(main, Global.model.user.skillGiftBagKeys);
  }

  /** No pet has one. */
  readonly petSpecilSkill = '';

  getPetSkillVo(skillId: string) {
    return Global.model.skillConfig.getSkillTemplate(skillId);
  }
}
