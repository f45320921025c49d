import { CS2851_GetNobleAwardSchema, SC2851_GetNobleAwardSchema } from '#proto/vip';
import { on } from '../feature';

export const messages = [
  on(CS2851_GetNobleAwardSchema, (player) =>
    player.send(SC2851_GetNobleAwardSchema, { nobleLv: player.data.nobleLv }),
  ),
];
