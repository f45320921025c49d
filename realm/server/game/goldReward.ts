/*
 * Keeps for each player which wanted bosses are dead and which bounties he has claimed, and pays a
 * bounty once all its bosses are down. A kill comes in through `happened`, which records it and
 * sends the list anew; the claim message checks the derived status, trades the reward and only
 * then marks the bounty. Both lists live in the player's kept state, and the status is worked out
 * from them and the table rows each time.
 */
import { RewardStatusEnum } from '#proto/base';
import {
  CS2330_GetYBRewardInfoSchema,
  CS2331_GetYBRewardSchema,
  CS2332_GetYBRewardTaskXYSchema,
  SC2330_GetYBRewardInfoSchema,
  SC2331_GetYBRewardSchema,
  SC2332_GetYBRewardTaskXYSchema,
} from '#proto/common';
import { readEntries } from '../../../src/core/helpers/goods';
import { goldRewardTables, type GoldRewardVo, ID_GOLD_REWARD } from '../../../src/modules/goldReward/tables';
import { Monster } from '../combat/Monster';
import { on } from '../feature';
import type { Player } from '../Player';
import type { Deed } from '../rules/deeds';
import { isOpen } from '../rules/systems';
import { trade } from '../rules/trade';
import { sceneOf } from '../scene/Scene';
import { rowsOf } from '../tables';

const hunt = (player: Player) =>
  player.keep('goldReward', (): { killed: string[]; claimed: number[] } => ({ killed: [], claimed: [] }));

const bountiesOf = (player: Player) =>
  isOpen(player, ID_GOLD_REWARD) ? Object.values(rowsOf(goldRewardTables.bounties)) : [];

/**
 * RECEIVE stands for claimed, NORECEIVE for ready to be claimed. The claim is looked at first,
 * since the bosses of a claimed bounty stay in `killed`.
 */
function statusOf(player: Player, { id, bossid }: GoldRewardVo): RewardStatusEnum {
  const { killed, claimed } = hunt(player);
  if (claimed.includes(id)) return RewardStatusEnum.RECEIVE;
  return bossid.every((boss) => killed.includes(boss))
    ? RewardStatusEnum.NORECEIVE
    : RewardStatusEnum.UNDERWAY;
}

function show(player: Player) {
  const { killed, claimed } = hunt(player);
  const vo = bountiesOf(player).map((bounty) => ({
    id: bounty.id,
    killsMonsterId: bounty.bossid.filter((boss) => killed.includes(boss)),
    rewardStatus: statusOf(player, bounty),
  }));
  player.send(SC2330_GetYBRewardInfoSchema, { vo, rewardCount: claimed.length });
}

/** It counts for all who have hurt the boss. */
export function happened(player: Player, deed: Deed) {
  if (deed.kind !== 'kill') return;
  const { monsterId: id } = deed;
  const isWanted = bountiesOf(player).some(({ bossid }) => bossid.includes(id));
  // Each id gets into `killed` once at most. While the system is closed there are no bounties, so
  // a kill made then isn't recorded.
  if (!isWanted || hunt(player).killed.includes(id)) return;
  hunt(player).killed.push(id);
  show(player);
}

export const messages = [
  on(CS2330_GetYBRewardInfoSchema, show),

  on(CS2331_GetYBRewardSchema, (player, { id }) => {
    const bounty = bountiesOf(player).find((one) => one.id === id);
    if (!bounty || statusOf(player, bounty) !== RewardStatusEnum.NORECEIVE) return;
    // The mark comes after the trade: when the trade is refused, the bounty stays open to be
    // claimed later.
    if (!trade(player, [], readEntries(bounty.rewardKinds, bounty.rewardParams))) return;
    hunt(player).claimed.push(id);
    player.send(SC2331_GetYBRewardSchema, { id });
  }),

  /** Without a map when he is not to be found on the player's own. */
  on(CS2332_GetYBRewardTaskXYSchema, (player, { monsterId }) => {
    const isWanted = bountiesOf(player).some(({ bossid }) => bossid.includes(monsterId));
    // Only wanted bosses are looked for. For another monster the reply still goes out, but without
    // a position.
    const map = isWanted ? sceneOf(player).travellerOf(player)?.map : undefined;
    const boss = [...(map?.sprites.values() ?? [])].find(
      (sprite) => sprite instanceof Monster && sprite.template.id === monsterId && !sprite.isDead,
    );
    player.send(SC2332_GetYBRewardTaskXYSchema, {
      monsterId,
      isAllKill: hunt(player).killed.includes(monsterId),
      ...(boss && { spriteId: boss.id, mapId: map?.facts.id, point: boss.tile }),
    });
  }),
];

export const redDots = (player: Player) => ({
  GoldReward_0: bountiesOf(player).filter((bounty) => statusOf(player, bounty) === RewardStatusEnum.NORECEIVE)
    .length,
});
