/*
 * Holds a player's office and lets him rise through its ranks. Kills gathered since the last rise
 * are measured against what the current rank still lacks; once nothing is missing, he may claim
 * the next rank with its reward, which empties the record again. The rank is kept in his state and
 * mirrored in `data` and the scene, so every change of rank goes through `appoint`. The red dot
 * and the claim ask the same `mayRise`.
 */
import {
  CS2380_XiangYaoInfoSchema,
  CS2381_XiangYaoRewardSchema,
  SC2380_XiangYaoInfoSchema,
  SC2381_XiangYaoRewardSchema,
} from '#proto/player';
import { PropertyType } from '#proto/property';
import { GameEnum } from '../../../src/core/GameEnum';
import { readEntries } from '../../../src/core/helpers/goods';
import { FIRST_RANK, KillType, officialTables } from '../../../src/modules/official/tables';
import { isBossKind } from '../combat/Monster';
import { type Feature, on } from '../feature';
import type { Player } from '../Player';
import type { Deed } from '../rules/deeds';
import { isOpen } from '../rules/systems';
import { trade } from '../rules/trade';
import { sceneOf } from '../scene/Scene';
import { rowsOf } from '../tables';
import { medalOf } from './daily';

const ranks = () => rowsOf(officialTables.redPacketVo);
/**
 * A state without a rank (0 or unset) reads as the first one.
 */
export const rankOf = (player: Player) => ranks()[player.state.xiangYaoId || FIRST_RANK];

/** What he learns of it and what everybody reads above him are one office. */
function appoint(player: Player, rank: number) {
  // On entry the rank passed in is the state's own, so it is `data` that can differ and needs the
  // copy.
  if (player.state.xiangYaoId === rank && player.data.huoyueduId === rank) return;
  medalOf(player);
  player.state.xiangYaoId = player.data.huoyueduId = rank;
  sceneOf(player).change(player, { [PropertyType.huoYueDuId]: rank });
}

/**
 * With 11 ranks a place of 0.5 gives floor(0.5 * 10) = 5 steps above the first, and a place of 1
 * the last. A place above 1 would leave the table.
 */
export const matures: Feature['matures'] = (resident, place) =>
  appoint(resident, FIRST_RANK + Math.floor(place * (Object.keys(ranks()).length - 1)));

export const enter = (player: Player) => appoint(player, player.state.xiangYaoId);

/** Since the rank was reached, by type of monster. */
const record = (player: Player) =>
  player.keep('official', (): { kills: Record<string, number> } => ({ kills: {} }));
const lacks = (player: Player) => rankOf(player).missing(record(player).kills);
const mayRise = (player: Player) =>
  isOpen(player, GameEnum.ID_VIP_OFFICE) && !!ranks()[rankOf(player).id + 1] && !lacks(player).length;

function show(player: Player) {
  const kills = Object.entries(record(player).kills).map(([key, value]) => ({ key, value }));
  player.send(SC2380_XiangYaoInfoSchema, { xiangYaoId: player.state.xiangYaoId, kills });
}

/** Each kill counts for all who have hurt the monster. */
export function happened(player: Player, deed: Deed) {
  if (deed.kind !== 'kill') return;
  const type = isBossKind(deed.monsterId) ? KillType.BOSS : KillType.MONSTER;
  // Kills of a type that is no longer lacking are dropped, so no surplus builds up for the next
  // rank.
  if (!isOpen(player, GameEnum.ID_VIP_OFFICE) || !lacks(player).some((need) => need.type === type)) return;
  const { kills } = record(player);
  kills[type] = (kills[type] ?? 0) + 1;
  show(player);
}

export const messages = [
  on(CS2380_XiangYaoInfoSchema, show),
  on(CS2381_XiangYaoRewardSchema, (player) => {
    const { id, rewardMagic, rewardParam } = rankOf(player);
    // `mayRise` must come first, since `trade` pays the reward. If the trade fails, rank and kills
    // stay as they were.
    if (!mayRise(player) || !trade(player, [], readEntries(rewardMagic, rewardParam))) return;
    appoint(player, id + 1);
    record(player).kills = {};
    player.send(SC2381_XiangYaoRewardSchema, { xiangYaoId: id + 1 });
  }),
];

export const redDots = (player: Player) => ({ VIP_1: mayRise(player) });
