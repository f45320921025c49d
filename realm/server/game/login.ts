import {
  CS19_NoticeOperateSchema,
  CS40_GetServerTimeSchema,
  SC19_NoticeOperateSchema,
  SC40_GetServerTimeSchema,
} from '#proto/common';
import { CS2_PlayerLoginSchema, CS5_LoginSuccessSchema, SC2_PlayerLoginSchema } from '#proto/login';
import { on } from '../feature';

export const messages = [
  // Only tells that the client is ready.
  on(CS5_LoginSuccessSchema, () => {}),
  on(CS2_PlayerLoginSchema, (player) => {
    player.state.serverTime = Date.now();
    player.send(SC2_PlayerLoginSchema, player.state);
  }),

  on(CS40_GetServerTimeSchema, (player) => {
    player.send(SC40_GetServerTimeSchema, { serverCurrentTime: Date.now() });
  }),

  // The red dots: nothing is waiting for the player.
  on(CS19_NoticeOperateSchema, (player) => player.send(SC19_NoticeOperateSchema)),
];
