/*
 * Offers packs for a limited time when a player's level meets their conditions, and lets that time
 * stand still while he rests. The shelf keeps every pack he was given, together with the moment
 * his rest began. All ages are measured by packTime, which stays at that moment until resume moves
 * the expiry times on. Buying goes through the reward handler at the end, which marks the pack as
 * received.
 */
import { RewardStatusEnum } from '#proto/base';
import {
  CS3100_GetTargetGiftBagInfoSchema,
  CS3102_StopTargetGiftBagSchema,
  SC3100_GetTargetGiftBagInfoSchema,
  SC3101_DrawTargetGiftBagRewardSchema,
  SC3103_TargetGiftBagNoticeSchema,
} from '#proto/welfare';
import { readEntries } from '../../../src/core/helpers/goods';
import { targetGiftBagTables } from '../../../src/modules/targetGiftBag/tables';
import { refuse } from '../amounts';
import { type Feature, on } from '../feature';
import type { Player } from '../Player';
import { meets } from '../rules/conditions';
import type { Deed } from '../rules/deeds';
import { TIP_BOUGHT } from '../rules/tips';
import { trade } from '../rules/trade';
import { rowsOf } from '../tables';

interface Pack {
  id: number;
  expireTime: number;
  rewardEnum: RewardStatusEnum;
}

const rows = () => rowsOf(targetGiftBagTables.targetGiftBagVos);
/** `stoppedAt` is when his rest began; 0 while he plays. */
const shelf = (player: Player) => player.keep('targetPacks', () => ({ packs: Array<Pack>(), stoppedAt: 0 }));
/** The time by which his packs age. */
const packTime = (player: Player) => shelf(player).stoppedAt || player.game.now();
/**
 * A pack is over at the very moment of its expireTime, since only a later one passes.
 */
const onSale = (player: Player) =>
  shelf(player).packs.filter(
    (pack) => pack.rewardEnum !== RewardStatusEnum.RECEIVE && pack.expireTime > packTime(player),
  );
/**
 * Bought and expired packs count as given too, so they must stay on the shelf: a pack removed from
 * it would be offered again.
 */
const notYetGiven = (player: Player) =>
  Object.values(rows()).filter((row) => !shelf(player).packs.some(({ id }) => id === row.id));

/**
 * Without a rest the difference is 0 and nothing moves. With a rest begun at 10,000 and ended at
 * 60,000, a pack that was to expire at 15,000 now expires at 65,000 and still has its 5,000 left.
 */
function resume(player: Player) {
  const rested = player.game.now() - packTime(player);
  for (const pack of onSale(player)) pack.expireTime += rested;
  // This must come last: onSale judges by the beginning of the rest, and with 0 here it would drop
  // packs that ran out by the clock meanwhile.
  shelf(player).stoppedAt = 0;
}

/** No pack will be offered to him any more. */
export function forgoTargetPacks(player: Player) {
  // With 0 as its time the pack is never on sale, yet its id on the shelf keeps it from being
  // given.
  const over = { expireTime: 0, rewardEnum: RewardStatusEnum.UNDERWAY };
  shelf(player).packs.push(...notYetGiven(player).map(({ id }) => ({ id, ...over })));
}

export const messages = [
  on(CS3100_GetTargetGiftBagInfoSchema, (player) => {
    const checkStop = Number(shelf(player).stoppedAt > 0);
    player.send(SC3100_GetTargetGiftBagInfoSchema, { dataList: onSale(player), checkStop });
  }),

  on(CS3102_StopTargetGiftBagSchema, (player, { stop }) => {
    // A second stop during a rest changes nothing, since packTime then returns the moment that is
    // already kept.
    if (stop) shelf(player).stoppedAt = packTime(player);
    else resume(player);
  }),
];

export function happened(player: Player, deed: Deed) {
  if (deed.kind !== 'level') return;
  // `time` counts seconds: 600 gives 600,000 milliseconds. A pack gained during a rest starts from
  // the beginning of that rest, and resume later adds the rest to it.
  const newDataList = notYetGiven(player)
    .filter(({ magicId, magicPar }) => meets(player, magicId, magicPar))
    .map(({ id, time }) => ({
      id,
      expireTime: packTime(player) + time * 1000,
      rewardEnum: RewardStatusEnum.UNDERWAY,
    }));
  if (!newDataList.length) return;
  shelf(player).packs.push(...newDataList);
  player.send(SC3103_TargetGiftBagNoticeSchema, { newDataList });
}

export const rewards: Feature['rewards'] = {
  e_TargetGiftBagBuy(player, [id]) {
    const pack = onSale(player).find((one) => one.id === Number(id));
    if (!pack) return refuse(player, TIP_BOUGHT);
    // Nothing is taken here, only the contents are given. If that fails, the pack is not marked
    // and can still be claimed.
    if (!trade(player, [], readEntries(rows()[id].itemMagicId, rows()[id].itemMagicPar))) return false;
    pack.rewardEnum = RewardStatusEnum.RECEIVE;
    player.send(SC3101_DrawTargetGiftBagRewardSchema, { updateInfo: pack });
    return true;
  },
};

/**
 * Leaving ends a rest, so from then on his packs age by the clock again, also while he is away.
 */
export const leave = resume;
