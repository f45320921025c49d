import type { Player } from '../Player';
import { sceneOf } from '../scene/Scene';
import { Monster } from './Monster';
import { fighterOf } from './PlayerFighter';
import { strike } from './strike';

/** For tests: a blow of the player's at the boss of his instance. */
export function hurtBoss(player: Player, amount: number) {
  const sprites = [...sceneOf(player).instanceOf(player)!.sprites.values()];
  const bosses = sprites.filter((sprite) => sprite instanceof Monster).filter(({ isBoss }) => isBoss);
  strike(fighterOf(player), bosses, { skillId: '', amount });
}
