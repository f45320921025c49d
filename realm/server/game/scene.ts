import {
  CS3_InitEyeShotSchema,
  CS154_PlayerMoveSchema,
  CS156_StopMoveSchema,
  CS162_ChangeBlockSchema,
  CS163_SwitchMapSchema,
  CS170_ChangeAreaSchema,
} from '#proto/common';
import { on, onFleeting } from '../feature';
import type { Player } from '../Player';
import { sceneOf } from '../scene/Scene';

declare module '../feature' {
  interface Feature {
    /** The player's escort cart asks to go through a teleport, and to take him along. */
    cartTeleports?(player: Player, teleportId: string): void;
  }
}

/** `type` of a cart's request to switch maps. */
const BY_CART = 1;

export function enter(player: Player) {
  sceneOf(player).enter(player);
}

export function gone(player: Player) {
  sceneOf(player).leave(player);
}

export const stays = (player: Player) => sceneOf(player).stayOf(player);

export const messages = [
  on(CS3_InitEyeShotSchema, (player) => sceneOf(player).show(player)),
  onFleeting(CS154_PlayerMoveSchema, (player, { mapId, point }) =>
    sceneOf(player).walk(player, mapId, point),
  ),
  onFleeting(CS156_StopMoveSchema, (player, { mapId, point }) => {
    if (point) sceneOf(player).stop(player, mapId, point);
  }),
  // The scene knows by itself where everybody is, and so who stands in a safe area.
  onFleeting(CS162_ChangeBlockSchema, () => {}),
  onFleeting(CS170_ChangeAreaSchema, () => {}),
  on(CS163_SwitchMapSchema, (player, { id, type }) => {
    if (type !== BY_CART) sceneOf(player).teleport(player, id);
    else player.game.callHooks('cartTeleports', (cartTeleports) => cartTeleports(player, id));
  }),
];
