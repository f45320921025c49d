/*
 * Lets fight code treat a player like any other Fighter. Health, mana, skills and stats are read
 * from the player's own data at each access, and the hp and mp setters write back there, so no
 * copy can fall out of step. Cool-downs, chant and fight times live only in this object, so take
 * it from fighterOf: a second instance would start without them.
 */
import { PropertyType } from '#proto/property';
import { PropertyType as A } from '../../../src/core/attributes/PropertyType';
import { initialSkills } from '../../../src/core/tables/SkillLvVo';
import { propertyInfo, propertyOf } from '../amounts';
import { onePer } from '../onePer';
import type { Player } from '../Player';
import { attributesOf } from '../rules/attributes';
import { sceneOf } from '../scene/Scene';
import type { SceneMap } from '../scene/SceneMap';
import type { Traveller } from '../scene/Traveller';
import { rowsOf } from '../tables';
import type { Fighter, Stats } from './Fighter';
import { Skill } from './Skill';

const CRIT_CHANCE = 0.1;
/** Of an id without its level. */
export const PREFIX_LENGTH = 6;

/** A player in a fight. He is the same through all his visits, so that leaving ends no cool-down. */
export class PlayerFighter implements Fighter {
  readonly cooldowns = new Map<string, number>();
  chant: Fighter['chant'];
  /** When he last struck or was struck; nothing once he has recovered. */
  foughtAt: number | undefined;
  /** Until then nobody can hurt him: he has just revived. */
  sparedUntil = 0;
  private _traveller: Traveller | undefined;

  constructor(readonly player: Player) {}

  get id() {
    return this.player.id;
  }

  /** While he is away, where he was last: his poison works on. */
  get sprite(): Traveller {
    // The last traveller is remembered only when this getter runs, so a player whose sprite was
    // never read while he was on a map still throws here.
    this._traveller = sceneOf(this.player).travellerOf(this.player) ?? this._traveller;
    if (!this._traveller) throw new Error(`${this.id} has been on no map`);
    return this._traveller;
  }

  get map(): SceneMap {
    return this.sprite.map;
  }

  get group() {
    return this.player.common.group;
  }

  get isDead() {
    return this.player.common.death;
  }

  get maxHp() {
    return propertyOf(this.player, PropertyType.maxHp);
  }

  get maxMp() {
    return propertyOf(this.player, PropertyType.maxMp);
  }

  get hp() {
    return propertyOf(this.player, PropertyType.nowHp);
  }

  /**
   * Stores the value as given, without a limit. Unlike a monster's, his death doesn't follow from
   * 0 health: isDead reads common.death, which has to be set separately.
   */
  set hp(value) {
    this.write(PropertyType.nowHp, value);
  }

  get mp() {
    return propertyOf(this.player, PropertyType.nowMp);
  }

  set mp(value) {
    this.write(PropertyType.nowMp, value);
  }

  get attackId(): string {
    return rowsOf(initialSkills)[`${this.player.data.vocation}_1`].skillid.slice(0, PREFIX_LENGTH);
  }

  /** His plain attack first. */
  get skills(): Skill[] {
    const ids = [this.attackId, ...this.player.state.learnedSkillData.map(({ id }) => id)];
    return ids.flatMap((id) => this.skill(id) ?? []);
  }

  skill(id: string): Skill | undefined {
    // The plain attack needs no learning and stays at level 1, the default of Skill.of.
    if (id === this.attackId) return Skill.of(id);
    const learned = this.player.state.learnedSkillData.find((skill) => skill.id === id);
    return learned && Skill.of(id, learned.lv);
  }

  /**
   * Boss attributes count only against a boss, the pk shares only against a fighter with a player
   * behind it. With a boss attribute of 0.05 the critical chance is 0.1 + 0.05 = 0.15, against
   * others 0.1.
   */
  statsAgainst(other: Pick<Fighter, 'player' | 'isBoss'>): Stats {
    const of = (type: PropertyType) => propertyOf(this.player, type);
    const boss = other.isBoss ? attributesOf(this.player) : {};
    const duel = (type: PropertyType) => (other.player ? of(type) : 0);
    return {
      minAttack: of(PropertyType.minAttack),
      maxAttack: of(PropertyType.maxAttack),
      minDefense: of(PropertyType.minDefense),
      maxDefense: of(PropertyType.maxDefense),
      bonus: of(PropertyType.addHurtRatio) + duel(PropertyType.pkZengShang) + (boss[A.SK_BOSSZENGSHANG] ?? 0),
      reduction:
        of(PropertyType.reduceHurtRatio) + duel(PropertyType.pkJianShang) + (boss[A.SK_BOSSMIANSHANG] ?? 0),
      critChance: CRIT_CHANCE + (boss[A.SK_BOSSBAOJI] ?? 0),
      piercing: of(PropertyType.wuShiFangYu),
      extraDamage: of(PropertyType.appendDamage),
      critDamage: of(PropertyType.critDamage),
      critDefense: of(PropertyType.critDefense),
    };
  }

  private write(type: PropertyType, value: number) {
    const { common } = this.player;
    // The old entry goes before the new one is added, so that each write leaves one entry of its
    // type.
    common.propertyInfo = [
      ...common.propertyInfo.filter((one) => one.type !== type),
      ...propertyInfo({ [type]: value }),
    ];
  }
}

export const fighterOf = onePer((player: Player) => new PlayerFighter(player));
