/*
 * Raises a player's noble level as his total of top-ups grows, and gives the attributes that go
 * with it. A level that has no row gives none.
 */
import { PropertyType } from '#proto/property';
import { CS2851_GetNobleAwardSchema, SC2851_GetNobleAwardSchema } from '#proto/vip';
import { nobleTables } from '../../../src/modules/noble/tables';
import { on } from '../feature';
import type { Player } from '../Player';
import type { Deed } from '../rules/deeds';
import { sceneOf } from '../scene/Scene';
import { rowsOf } from '../tables';

const levels = () => rowsOf(nobleTables.NobleConfigObj);
const show = (player: Player) => player.send(SC2851_GetNobleAwardSchema, { nobleLv: player.data.nobleLv });

export const messages = [on(CS2851_GetNobleAwardSchema, show)];

export const attributes = (player: Player) => levels()[player.data.nobleLv]?.propertys ?? [];

export function happened(player: Player, deed: Deed) {
  if (deed.kind !== 'topUp') return;
  // Takes the last row within his total, so one large payment may skip levels. This counts on the
  // rows standing in rising order.
  const reached = Object.values(levels()).findLast(
    ({ needRecharge }) => needRecharge <= player.state.allRecharge,
  );
  // A level once reached is never lowered.
  if (!reached || reached.lv <= player.data.nobleLv) return;
  player.data.nobleLv = reached.lv;
  // It shows beside his name.
  sceneOf(player).change(player, { [PropertyType.nobleLv]: reached.lv });
  show(player);
}
