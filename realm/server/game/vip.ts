import {
  CS481_OpenVipPanelSchema,
  CS493_GetGoldBlessingBagInfoSchema,
  SC481_OpenVipPanelSchema,
  SC493_GetGoldBlessingBagInfoSchema,
} from '#proto/vip';
import { on } from '../feature';

export const messages = [
  on(CS481_OpenVipPanelSchema, (player) =>
    player.send(SC481_OpenVipPanelSchema, { vipLv: player.data.vipLv }),
  ),

  // The realm hands out no blessing bags.
  on(CS493_GetGoldBlessingBagInfoSchema, (player) => player.send(SC493_GetGoldBlessingBagInfoSchema)),
];
