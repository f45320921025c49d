import { SpriteTypeEnum } from '#proto/base';
import { PropertyType } from '#proto/property';
import type { Place } from '../../../src/core/helpers/tiles';
import { GROUP_SKILL_PACK } from '../../../src/core/tables/TbPetBase';
import { petTables } from '../../../src/modules/pet/tables';
import { PET_ATTACK } from '../../content/tables/pets';
import { propertyInfo, propertyOf } from '../amounts';
import type { Fighter, Stats } from '../combat/Fighter';
import { fighterOf } from '../combat/PlayerFighter';
import { Skill } from '../combat/Skill';
import { cardsOf } from '../rules/cards';
import { giftBagKeys } from '../rules/giftBags';
import type { SpriteInfo } from '../scene/Sprite';
import type { Traveller } from '../scene/Traveller';
import { rowsOf } from '../tables';
import { Companion } from './Companion';

/** The share of its owner's speed. */
const SPEED = 1.1;

/** It casts at its owner's word. Nobody attacks it. */
export class Pet extends Companion implements Fighter {
  /** By this the clients find whose it is. */
  override readonly id = `LW_${this.player.id}`;
  readonly sprite = this;
  readonly cooldowns = new Map<string, number>();
  readonly pace = this.owner.speed * SPEED;
  readonly isDead = false;
  readonly maxHp = 1;
  hp = 1;
  mp = 0;

  /** `kind`: a `petId` of the pets' table. */
  constructor(
    owner: Traveller,
    readonly kind: number,
    public attackMode: number,
  ) {
    super(owner, { x: -5, y: -2 });
  }

  skill(id: string): Skill | undefined {
    const main = Object.values(rowsOf(petTables.tbPetSkillData)).find(
      (row) => row.petId === this.kind && row.skillType,
    );
    const strikesGroups = giftBagKeys(this.player).includes(GROUP_SKILL_PACK);
    const knows = id === main?.skillID || (strikesGroups && id === main?.qunSkill);
    return knows ? Skill.of(id) : undefined;
  }

  /** The whole attack meets the defence, and a share of what comes through counts. */
  statsAgainst(other: Fighter): Stats {
    const { minAttack, maxAttack } = fighterOf(this.player).statsAgainst(other);
    const rate = cardsOf(this.player).reduce((sum, { petHurt }) => sum + Number(petHurt), 1);
    return { minAttack, maxAttack, minDefense: 0, maxDefense: 0, bonus: PET_ATTACK * rate - 1 };
  }

  protected canGo(leg: readonly Place[]): boolean {
    return this.map.ground.isWay(leg);
  }

  describe(): SpriteInfo {
    const { player, kind, pace, hp, maxHp } = this;
    // Its casts tell its health: news of that would give it a health bar.
    const health = { [PropertyType.nowHp]: hp, [PropertyType.maxHp]: maxHp };
    const frost = { [PropertyType.mbLevel]: propertyOf(player, PropertyType.mbLevel) };
    const commonData = { ...this.commonData, propertyInfo: propertyInfo({ ...health, ...frost }) };
    return {
      type: SpriteTypeEnum.PET,
      petData: {
        commonData,
        playerId: player.id,
        avatarPetId: kind,
        petLeaseIndex: propertyOf(player, PropertyType.petLeaseIndex),
        petMoveSpeed: pace,
        petAttackSpeed: 1,
        petAttackMode: this.attackMode,
      },
    };
  }
}
