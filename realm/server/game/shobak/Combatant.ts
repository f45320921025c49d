import { PropertyType } from '#proto/property';
import { initialSkills } from '../../../../src/core/tables/SkillLvVo';
import { MonsterTempVo } from '../../../../src/world/scene/MonsterTempVo';
import { strengthOf } from '../../../content/tables/skills/strength';
import { propertyInfo, propertyOf } from '../../amounts';
import type { Fighter } from '../../combat/Fighter';
import { Monster } from '../../combat/Monster';
import { PREFIX_LENGTH } from '../../combat/PlayerFighter';
import { enemiesOf } from '../../combat/relations';
import type { Player } from '../../Player';
import { groundDistance, tileOf } from '../../scene/places';
import type { SceneMap } from '../../scene/SceneMap';
import type { SpriteInfo } from '../../scene/Sprite';
import { rowsOf } from '../../tables';

/** He has so many times the health and the attack of a monster. */
const STRENGTH = { hp: 2.2, atk: 1.6 };
/** Map pixels: around his post, and what two of a player's size leave each other. */
const [BEAT, ROOM] = [220, 80];
/** Map pixels over the ground within which he goes for an enemy. */
const SIGHT = 750;

/** One of the realm's own people who fights for his guild. To the clients he is a player like all others. */
export class Combatant extends Monster {
  constructor(
    readonly resident: Player,
    map: SceneMap,
    post: readonly [x: number, y: number],
    level: number,
    /** Wherever an enemy stands on the map, he goes for him. */
    private readonly _storms = false,
  ) {
    const home = { tile: tileOf(post), radius: BEAT };
    super(resident.id, templateOf(resident, level), map, home, { leash: Infinity, room: ROOM });
  }

  get guildId() {
    return this.resident.common.familyId;
  }

  override advance(ms: number): boolean {
    if (!this.isDead && !this.isReturning) this.foe ??= this.nextOpponent();
    return super.advance(ms);
  }

  /** Each takes on somebody of his own, as long as there are enough; of equals, the nearest. */
  private nextOpponent() {
    const others = [...this.map.sprites.values()].filter((one) => one instanceof Combatant);
    const rank = (enemy: Fighter) => ({
      enemy,
      rivals: others.filter(({ foe, isDead }) => foe === enemy && !isDead).length,
      distance: groundDistance(this, enemy.sprite),
    });
    return enemiesOf(this)
      .map(rank)
      .filter(({ distance }) => this._storms || distance <= SIGHT)
      .sort((a, b) => a.rivals - b.rivals || a.distance - b.distance)[0]?.enemy;
  }

  override describe(): SpriteInfo {
    const info = this.describePlayer(this.resident);
    const common = info.playerData?.commonData;
    if (!common) return info;
    const { hp, maxHp, isDead: death, template } = this;
    const health = propertyInfo({ [PropertyType.nowHp]: hp, [PropertyType.maxHp]: maxHp });
    Object.assign(common, {
      mapId: this.map.facts.id,
      death,
      lv: template.lv,
      propertyInfo: [...(common.propertyInfo ?? []), ...health],
    });
    return info;
  }
}

/** Whoever comes, and whatever the resident's own level: a fight among equals. */
function templateOf(resident: Player, level: number): MonsterTempVo {
  const { hp, atk, def, magicdef } = strengthOf(level, '', false);
  const { skillid } = rowsOf(initialSkills)[`${resident.data.vocation}_1`];
  return Object.assign(new MonsterTempVo(), {
    // The window of a player whom he has felled names him by this.
    id: resident.common.name,
    name: resident.common.name,
    lv: level,
    hp: String(Math.round(Number(hp) * STRENGTH.hp)),
    atk: Math.round(atk * STRENGTH.atk),
    def,
    magicdef,
    monsterScale: 1,
    movespeed: propertyOf(resident, PropertyType.moveSpeed),
    skills: skillid.slice(0, PREFIX_LENGTH),
  });
}
