import type { Player } from '../Player';
import { sceneOf } from '../scene/Scene';
import { Monster } from './Monster';
import { fighterOf } from './PlayerFighter';
import { strike } from './strike';

/** For tests: the bosses of the player's instance. */
export function bossesOf(player: Player): Monster[] {
  const sprites = [...sceneOf(player).instanceOf(player)!.sprites.values()];
  return sprites.filter((sprite) => sprite instanceof Monster).filter(({ isBoss }) => isBoss);
}

/** For tests: a blow of the player's at the boss of his instance. */
export function hurtBoss(player: Player, amount: number) {
  strike(fighterOf(player), bossesOf(player), { skillId: '', amount });
}
