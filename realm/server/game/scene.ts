import { CS3_InitEyeShotSchema, SC4_BroadcastSpriteSchema } from '#proto/common';
import { on } from '../feature';

export const messages = [
  on(CS3_InitEyeShotSchema, (player) => player.send(SC4_BroadcastSpriteSchema, { list: [] })),
];
