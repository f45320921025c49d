import { PropertyType } from '#proto/property';
import { initialSkills } from '../../../src/core/tables/SkillLvVo';
import { MonsterTempVo } from '../../../src/world/scene/MonsterTempVo';
import { strengthOf } from '../../content/tables/skills/strength';
import { propertyInfo, propertyOf } from '../amounts';
import type { Player } from '../Player';
import { tileOf } from '../scene/places';
import type { SceneMap } from '../scene/SceneMap';
import type { SpriteInfo } from '../scene/Sprite';
import { rowsOf } from '../tables';
import type { Fighter } from './Fighter';
import { matchFor } from './matchFor';
import { Monster, type MonsterOptions, statsOf } from './Monster';
import { PREFIX_LENGTH } from './PlayerFighter';

/** He has so many times the health and the attack of a monster. */
const STRENGTH = { hp: 2.2, atk: 1.6 };
/** Map pixels: around his post, and what two of a player's size leave each other. */
const [BEAT, ROOM] = [220, 80];

export interface ResidentOptions extends MonsterOptions {
  /** The player whose match he is, however well that one is armed, as far as their levels are the same. */
  matches?: Player;
}

/** One of the realm's own people who takes part in a fight. To the clients he is a player like all others. */
export class ResidentFighter extends Monster {
  override readonly stepsAside = true;

  constructor(
    readonly resident: Player,
    map: SceneMap,
    post: readonly [x: number, y: number],
    level: number,
    options: ResidentOptions = {},
  ) {
    const home = { tile: tileOf(post), radius: BEAT };
    const usual = { leash: Infinity, room: ROOM };
    super(resident.id, templateOf(resident, level, options), map, home, { ...usual, ...options });
  }

  override describe(): SpriteInfo {
    return withHealth(this.describePlayer(this.resident), this);
  }
}

/** As he stands in this fight, whatever he has elsewhere. */
export function withHealth(info: SpriteInfo, { hp, maxHp, isDead: death, map }: Fighter): SpriteInfo {
  const common = info.playerData?.commonData;
  if (!common) return info;
  const health = propertyInfo({ [PropertyType.nowHp]: hp, [PropertyType.maxHp]: maxHp });
  Object.assign(common, {
    mapId: map.facts.id,
    death,
    propertyInfo: [...(common.propertyInfo ?? []), ...health],
  });
  return info;
}

function templateOf(resident: Player, level: number, { matches }: ResidentOptions): MonsterTempVo {
  const { hp, atk, def, magicdef } = strengthOf(level, '', false);
  const usual = Object.assign(new MonsterTempVo(), { atk, def });
  const equal = matches ? matchFor(matches, statsOf(usual), level / matches.common.lv) : { hp: 0, atk: 0 };
  const { skillid } = rowsOf(initialSkills)[`${resident.data.vocation}_1`];
  return Object.assign(new MonsterTempVo(), {
    // The window of a player whom he has felled names him by this.
    id: resident.common.name,
    name: resident.common.name,
    lv: level,
    hp: String(Math.round(Math.max(Number(hp) * STRENGTH.hp, equal.hp))),
    atk: Math.round(Math.max(atk * STRENGTH.atk, equal.atk)),
    def,
    magicdef,
    monsterScale: 1,
    movespeed: propertyOf(resident, PropertyType.moveSpeed),
    skills: skillid.slice(0, PREFIX_LENGTH),
  });
}
