import { CS19_NoticeOperateSchema, CS40_GetServerTimeSchema, SC40_GetServerTimeSchema } from '#proto/common';
import { CS2_PlayerLoginSchema, CS5_LoginSuccessSchema, SC2_PlayerLoginSchema } from '#proto/login';
import { buffsOfPlayer, infosOf } from '../combat/carriedBuffs';
import { issueTicket } from '../crossing';
import { on } from '../feature';
import { timeOf } from '../rules/calendar';
import { sendRedDots } from '../rules/redDots';

export const messages = [
  on(CS2_PlayerLoginSchema, (player) => {
    const { serverCurrentTime: now, ...zone } = timeOf(player.game);
    Object.assign(player.state, { serverTime: now, ...zone });
    // Until now he has heard nothing: a stun that has ended since he came back would hold him for ever.
    player.state.buffs = infosOf(buffsOfPlayer(player), now);
    if (!player.state.kuafuStatus) return player.send(SC2_PlayerLoginSchema, player.state);
    // The ticket stays out of the state, which is written to the disk.
    const { token: kuafuToken, address, port } = issueTicket(player);
    player.send(SC2_PlayerLoginSchema, { ...player.state, kuafuToken, address, port });
  }),

  on(CS5_LoginSuccessSchema, (player) => player.game.callHooks('ready', (ready) => ready(player))),

  on(CS40_GetServerTimeSchema, (player) => {
    player.send(SC40_GetServerTimeSchema, timeOf(player.game));
  }),

  on(CS19_NoticeOperateSchema, sendRedDots),
];
