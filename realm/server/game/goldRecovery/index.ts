/*
 * Joins the parts of the gold recovery into one feature and handles the exchange of red packets
 * itself. Collection tasks, boss rewards and packets all report their gold to enterGain, which
 * feeds the common ranking and log. The ranking is seeded at the start and settled at midnight.
 */
import {
  CS2104_ZsRecycleHongbaoInfoSchema,
  CS2105_ZsRecycleHongbaoRecycleSchema,
  CS2106_ZsRecycleGoldRankInfoSchema,
  SC2104_ZsRecycleHongbaoInfoSchema,
} from '#proto/zsrecycle';
import { GameEnum } from '../../../../src/core/GameEnum';
import { goldRecoveryTables, LogKind } from '../../../../src/modules/goldRecovery/tables';
import { on } from '../../feature';
import { inventoryOf } from '../../items/Inventory';
import type { Player } from '../../Player';
import { demandOpen, isOpen } from '../../rules/systems';
import { items, trade } from '../../rules/trade';
import { rowsOf } from '../../tables';
import { claimableTasks, collectionMessages } from './collection';
import { claimableKills, firstKillMessages } from './firstKills';
import { enterGain, ledgerOf, seedRanking, settle, showRanking } from './ledger';

export { slain } from './firstKills';
export { contests } from './ledger';

const packets = () => rowsOf(goldRecoveryTables.redpackRecovery);
/**
 * The gold of this one player for the day, while redPackets in the ledger sums up the whole
 * server.
 */
const today = (player: Player) => player.daily('redPacketGold', () => ({ gold: 0 }));

const showPackets = (player: Player) =>
  player.send(SC2104_ZsRecycleHongbaoInfoSchema, {
    cumulative: ledgerOf(player.game).redPackets,
    curDayValue: today(player).gold,
  });

export const messages = [
  ...collectionMessages,
  ...firstKillMessages,
  on(CS2104_ZsRecycleHongbaoInfoSchema, showPackets),
  on(CS2106_ZsRecycleGoldRankInfoSchema, showRanking),

  /** All of a kind at once. */
  on(CS2105_ZsRecycleHongbaoRecycleSchema, (player, { itemId }) => {
    const packet = packets().find((one) => one.itemId === itemId);
    const count = packet ? inventoryOf(player).count(itemId) : 0;
    // An unknown item or an empty stock ends the request without a message from here.
    if (!packet || !count || !demandOpen(player, GameEnum.ID_GOLD_RECOVERY)) return;
    const gold = count * packet.gold;
    // Packets and gold change hands in one trade, and the two sums below are raised only if it
    // succeeds.
    if (!trade(player, [items(itemId, count)], [{ of: 'gold', count: gold }])) return;
    today(player).gold += gold;
    enterGain(player, { type: LogKind.RED_PACKET, params: [itemId, String(count)], gold });
  }),
];

export const start = seedRanking;
export const midnight = settle;

export function redDots(player: Player) {
  // While the system is closed each dot is false; otherwise it is the number of things waiting.
  const isOn = isOpen(player, GameEnum.ID_GOLD_RECOVERY);
  return {
    GoldRecovery_0: isOn && claimableTasks(player).length,
    GoldRecovery_1: isOn && claimableKills(player).length,
    GoldRecovery_2: isOn && packets().reduce((sum, { itemId }) => sum + inventoryOf(player).count(itemId), 0),
  };
}
