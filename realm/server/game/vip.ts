import { PropertyType } from '#proto/property';
import {
  CS481_OpenVipPanelSchema,
  CS493_GetGoldBlessingBagInfoSchema,
  SC481_OpenVipPanelSchema,
  SC493_GetGoldBlessingBagInfoSchema,
} from '#proto/vip';
import { vipTables } from '../../../src/modules/vip/tables';
import { propertyOf } from '../amounts';
import { type Feature, on } from '../feature';
import type { Player } from '../Player';
import { sceneOf } from '../scene/Scene';
import { rowsOf } from '../tables';

const levels = () => rowsOf(vipTables.VIPMainVo);
const show = (player: Player) =>
  player.send(SC481_OpenVipPanelSchema, {
    vipLv: player.data.vipLv,
    vipExp: propertyOf(player, PropertyType.lilian),
  });

/** False for a level that the table lacks. */
export function setVipLevel(player: Player, lv: number): boolean {
  if (!levels()[lv]) return false;
  player.data.vipLv = lv;
  sceneOf(player).change(player, { [PropertyType.vipLv]: lv });
  show(player);
  player.changed();
  return true;
}

export const messages = [
  on(CS481_OpenVipPanelSchema, show),
  // The realm hands out no blessing bags.
  on(CS493_GetGoldBlessingBagInfoSchema, (player) => player.send(SC493_GetGoldBlessingBagInfoSchema)),
];

export const attributes = (player: Player) => levels()[player.data.vipLv]?.propertys ?? [];

export const commands: Feature['commands'] = { vip: (player, lv) => setVipLevel(player, Number(lv)) };
