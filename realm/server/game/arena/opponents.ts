import { PropertyType } from '#proto/property';
import { arenaTables } from '../../../../src/modules/arena/tables';
import { sceneTables } from '../../../../src/world/scene/tables';
import { arenaRobots } from '../../../content/tables/arenaTiers';
import { propertyInfo, propertyOf } from '../../amounts';
import type { Duellist } from '../../combat/duel';
import type { Stats } from '../../combat/Fighter';
import { matchFor } from '../../combat/matchFor';
import { Monster, skillsOf, statsOf } from '../../combat/Monster';
import { type Pack, packOf } from '../../copies/waves';
import type { Player } from '../../Player';
import { chance, oneOf } from '../../rules/draws';
import type { SceneMap } from '../../scene/SceneMap';
import type { SpriteInfo } from '../../scene/Sprite';
import { rowsOf } from '../../tables';
import { levelOf, standingOf } from './standing';

/** How often another player is chosen where there is one, and by how many stages he may differ. */
const PLAYERS = { share: 0.5, stages: 2 };
/** Map pixels: the whole ground, and what two of a player's size leave each other. */
const SIGHT = 2000;
const ROOM = 100;
/** In eighths: to the right, where the player stands. */
const FACING = 2;
/** What shows on a character. */
const LOOKS = [PropertyType.avatorBodyId, PropertyType.avatorWeaponId, PropertyType.avatorWingId];
/** A robot's own. A job's first weapon has its number. */
function robotLooks(templateId: string) {
  const { job, body } = arenaRobots.find(({ id }) => id === templateId)!;
  return { job, looks: { [PropertyType.avatorBodyId]: body, [PropertyType.avatorWeaponId]: job } };
}

export interface Opponent {
  /** A robot's; it also gives a player's double its place and its skills. */
  spawnId: string;
  /** Absent for a robot. */
  double?: Player;
  name: string;
  sex: number;
}

const templateOf = ({ templateId }: Pack) => rowsOf(sceneTables.monsterTemps)[templateId];

/** A robot of his level's group, or the double of somebody who stands near him this season. */
export function chooseOpponent(player: Player): Opponent {
  const { game } = player;
  const { id, matchRule } = levelOf(player);
  const group = rowsOf(arenaTables.tbArenaRobotData)[Number(matchRule.split('#')[1])];
  const robot = Math.floor(chance(game) * group.templateIds.length);
  const spawnId = group.templateIds[robot];
  const isPeer = (one: Player) =>
    one !== player && standingOf(one).seasonAllCount && Math.abs(standingOf(one).id - id) <= PLAYERS.stages;
  const peers = game.look(() => game.characters.filter(isPeer));
  if (peers.length && chance(game) < PLAYERS.share) {
    const double = oneOf(game, peers);
    return { spawnId, double, name: double.common.name, sex: double.data.sex };
  }
  return { spawnId, name: templateOf(packOf(spawnId)).name, sex: Number(group.sexs[robot]) };
}

/**
 * What an opponent brings to the fight, also to one that nobody sees. A double has its own health, attack and defence; a
 * robot stands at least as long as a match for who has challenged it.
 */
export function strengthOf({ spawnId, double }: Opponent, challenger: Player): Duellist {
  const template = templateOf(packOf(spawnId));
  const skills = skillsOf(template);
  if (!double) {
    const stats = statsOf(template);
    return { hp: Math.max(Number(template.hp), Math.round(matchFor(challenger, stats).hp)), stats, skills };
  }
  const of = (type: PropertyType) => propertyOf(double, type);
  return {
    hp: of(PropertyType.maxHp),
    stats: {
      minAttack: of(PropertyType.minAttack),
      maxAttack: of(PropertyType.maxAttack),
      minDefense: of(PropertyType.minDefense),
      maxDefense: of(PropertyType.maxDefense),
    },
    skills,
  };
}

/** The opponent on the map: a monster that the client shows with a player's body. */
export class Rival extends Monster {
  private readonly _stats: Stats;

  constructor(
    map: SceneMap,
    readonly opponent: Opponent,
    challenger: Player,
  ) {
    const pack = packOf(opponent.spawnId);
    super(
      `rival${pack.spawnId}`,
      templateOf(pack),
      map,
      { tile: pack.tile, radius: 0 },
      { sight: SIGHT, room: ROOM },
    );
    const { hp, stats } = strengthOf(opponent, challenger);
    this.hp = this.maxHp = hp;
    this._stats = stats;
  }

  override statsAgainst(): Stats {
    return this._stats;
  }

  override describe(): SpriteInfo {
    const { double, name, sex } = this.opponent;
    const info = super.describe();
    const { monsterData } = info;
    if (!monsterData?.commonData) return info;
    const { commonData } = monsterData;
    const { job, looks } = double
      ? {
          job: double.data.vocation,
          looks: Object.fromEntries(LOOKS.map((look) => [look, propertyOf(double, look)])),
        }
      : robotLooks(packOf(this.opponent.spawnId).templateId);
    Object.assign(monsterData, { sex, vocation: job, direction: FACING });
    if (double) Object.assign(commonData, { name, lv: double.common.lv });
    commonData.propertyInfo = [...(commonData.propertyInfo ?? []), ...propertyInfo(looks)];
    return info;
  }
}
