import { spares } from '../../../src/world/entity/spares';
import type { Player } from '../Player';
import { Instance } from '../scene/Instance';
import type { SceneMap } from '../scene/SceneMap';
import type { Fighter } from './Fighter';
import { Monster } from './Monster';
import { fighterOf, PlayerFighter } from './PlayerFighter';

/** The players and monsters of a map, the dead too. */
export function* fightersOn(map: SceneMap): Iterable<Fighter> {
  for (const { player } of map.travellers) yield fighterOf(player);
  for (const sprite of map.sprites.values()) if (sprite instanceof Monster) yield sprite;
}

/** All on its map whom a fighter may attack now. */
export function enemiesOf(fighter: Fighter): Fighter[] {
  return [...fightersOn(fighter.map)].filter((other) => mayAttack(fighter, other));
}

/** Whether it stands on that map, and has not left it or been taken away. */
export function isOn(map: SceneMap, fighter: Fighter): boolean {
  if (fighter instanceof PlayerFighter)
    return map.travellers.has(fighter.sprite) && fighter.sprite.hasArrived;
  return map.sprites.has(fighter.id);
}

/** Where no player can be hurt by another, and no monster notices him. */
export const isSafe = ({ map, sprite }: Fighter) => map.isSafeAt(sprite.tile);

/** What a feature rules, whatever the camps and PK modes, but not in safe areas; nothing where none does. */
export const rulingOn = (attacker: Fighter, target: Fighter) =>
  attacker.map.game.firstAnswer('mayAttack', (rule) => rule(attacker, target));

export function mayAttack(attacker: Fighter, target: Fighter): boolean {
  const { map } = attacker;
  if (target === attacker || target.isDead || !isOn(map, target)) return false;
  if (attacker.player && attacker.player === target.player) return false;
  if (target instanceof PlayerFighter && map.game.now() < target.sparedUntil) return false;
  if (attacker.player && target.player && (isSafe(attacker) || isSafe(target))) return false;
  const verdict = rulingOn(attacker, target);
  if (verdict !== undefined) return verdict;
  const [own, other] = [campOf(attacker), campOf(target)];
  if (own && own === other) return false;
  // Monsters fight each other only for a camp.
  if (!attacker.player && !target.player) return !!own || !!other;
  if (!attacker.player || !target.player) return true;
  return !spares(attacker.player.data, target.player.data);
}

/**
 * In the open, a boss and who need not fell it leave each other alone until he chooses it: he may hunt its neighbours, or
 * stand there and read.
 */
export function isNoneOfHis(boss: Fighter, player: Player): boolean {
  if (!(boss instanceof Monster) || !boss.isBoss || boss.options.sight !== undefined) return false;
  if (boss.map instanceof Instance || boss.ledger.has(player)) return false;
  return !boss.map.game.hooks('hunts').some((hunts) => hunts(player, boss.template.id));
}

/** Whom a player's skill may strike: a boss that is none of his only if he has chosen it. */
export function preyOf(caster: Fighter, chosenId?: string): Fighter[] {
  const { player } = caster;
  return enemiesOf(caster).filter((one) => one.id === chosenId || !player || !isNoneOfHis(one, player));
}

function campOf({ player, group }: Fighter): string {
  const camp = player?.common.group ?? group ?? '';
  return camp === '0' ? '' : camp;
}
