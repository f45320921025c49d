/*
 * Hands a player's request to jump to the scene he is in, and drops one that names no point.
 */
import { CS166_PointJumpSchema } from '#proto/common';
import { onFleeting } from '../feature';
import { sceneOf } from '../scene/Scene';

export const messages = [
  onFleeting(CS166_PointJumpSchema, (player, { mapId, point }) => {
    if (point) sceneOf(player).jump(player, mapId, point);
  }),
];
