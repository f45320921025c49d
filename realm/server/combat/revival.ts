import { PropertyType } from '#proto/property';
import { SC357_ReliveSchema, SC359_PlayerRebirthSchema } from '#proto/skill';
import type { Place } from '../../../src/core/helpers/tiles';
import { setProperties } from '../amounts';
import type { Player } from '../Player';
import { fighterOf } from './PlayerFighter';

/** Revivals on the spot that cost nothing, each day. */
const FREE_REVIVALS = 3;
/** Milliseconds in which nobody can hurt who has revived. */
const SPARED = 3000;

const today = (player: Player) => player.daily('revivals', () => ({ free: FREE_REVIVALS }));

export const freeRevivalsOf = (player: Player) => today(player).free;

/** False when none is left. */
export function takeFreeRevival(player: Player): boolean {
  if (!freeRevivalsOf(player)) return false;
  today(player).free--;
  return true;
}

/** A dead player stands again, whole, at a tile of his map or where he lies. */
export function revive(player: Player, tile?: Place) {
  const fighter = fighterOf(player);
  if (!fighter.isDead) return;
  const { game, id } = player;
  const { sprite, map, maxHp, maxMp } = fighter;
  game.turn.run(() => {
    const point = tile ? map.freeTile(tile, sprite) : map.ground.nearest(sprite.tile);
    sprite.stand(point);
    player.common.death = false;
    fighter.sparedUntil = game.now() + SPARED;
    setProperties(player, { [PropertyType.nowHp]: maxHp, [PropertyType.nowMp]: maxMp });
    player.send(SC359_PlayerRebirthSchema, { point });
    for (const one of [sprite, ...map.watchers(sprite)])
      one.player.send(SC357_ReliveSchema, { id, point, curHp: maxHp, curMp: maxMp, maxHp, maxMp });
    game.callHooks('revived', (revived) => revived(player, !tile));
  });
}
