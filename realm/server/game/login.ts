import { CS19_NoticeOperateSchema, CS40_GetServerTimeSchema, SC40_GetServerTimeSchema } from '#proto/common';
import { CS2_PlayerLoginSchema, CS5_LoginSuccessSchema, SC2_PlayerLoginSchema } from '#proto/login';
import { issueTicket } from '../crossing';
import { on } from '../feature';
import { sendRedDots } from '../rules/redDots';

export const messages = [
  on(CS2_PlayerLoginSchema, (player) => {
    player.state.serverTime = player.game.now();
    if (!player.state.kuafuStatus) return player.send(SC2_PlayerLoginSchema, player.state);
    // The ticket stays out of the state, which is written to the disk.
    const { token: kuafuToken, address, port } = issueTicket(player);
    player.send(SC2_PlayerLoginSchema, { ...player.state, kuafuToken, address, port });
  }),

  on(CS5_LoginSuccessSchema, (player) => player.game.callHooks('ready', (ready) => ready(player))),

  on(CS40_GetServerTimeSchema, (player) => {
    player.send(SC40_GetServerTimeSchema, { serverCurrentTime: player.game.now() });
  }),

  on(CS19_NoticeOperateSchema, sendRedDots),
];
