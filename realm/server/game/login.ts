import { CS19_NoticeOperateSchema, CS40_GetServerTimeSchema, SC40_GetServerTimeSchema } from '#proto/common';
import { CS2_PlayerLoginSchema, CS5_LoginSuccessSchema, SC2_PlayerLoginSchema } from '#proto/login';
import { buffsOfPlayer, infosOf } from '../combat/carriedBuffs';
import { issueTicket } from '../crossing';
import { on } from '../feature';
import { sendRedDots } from '../rules/redDots';

export const messages = [
  on(CS2_PlayerLoginSchema, (player) => {
    const now = player.game.now();
    player.state.serverTime = now;
    // Until now he has heard nothing: a stun that has ended since he came back would hold him for ever.
    player.state.buffs = infosOf(buffsOfPlayer(player), now);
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
