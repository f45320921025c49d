// What the rune tower gives besides its layers' rewards: the wheel, and the day's essence.
import {
  CS1303_TianGuanLotterySchema,
  CS1305_TianGuanDailyAwardSchema,
  CS1306_TianGuanProduceAailySchema,
  SC1303_TianGuanLotterySchema,
  SC1305_TianGuanDailyAwardSchema,
  SC1306_TianGuanProduceAailySchema,
} from '#proto/copymap';
import {
  LAYERS_PER_DRAW,
  runeTowerTables,
  TIP_NO_DRAW_LEFT,
  WHEEL_SECTORS,
} from '../../../src/modules/runeTower/tables';
import { RUNE_ESSENCE } from '../../content/tables/runes';
import { tell } from '../amounts';
import { on } from '../feature';
import type { Player } from '../Player';
import { payPrize, startDraw } from '../rules/draws';
import { itemPairs } from '../rules/itemPairs';
import { items, trade } from '../rules/trade';
import { rowsOf } from '../tables';

const DRAW = 'runeWheel';

/** `drawn` are the sectors of this pool, from 1. */
const wheelOf = (player: Player) => player.keep(DRAW, () => ({ pool: 1, drawn: [] as number[] }));
const today = (player: Player) => player.daily('runeDailyAward', () => ({ isTaken: false }));

/**
 * Draws earned by climbing, less those used. Were there 8 sectors, a player in pool 2 with 3 of
 * them drawn would have used 8 + 3 = 11, so 13 earned would leave 2. The cap at all sectors of all
 * pools keeps `spin` from reading a pool that has no row.
 */
function drawsLeft(player: Player): number {
  const { pool, drawn } = wheelOf(player);
  const most = Object.keys(rowsOf(runeTowerTables.runereward)).length * WHEEL_SECTORS;
  const earned = Math.min(Math.floor(player.state.fuwentaMaxIndex / LAYERS_PER_DRAW), most);
  return Math.max(earned - (pool - 1) * WHEEL_SECTORS - drawn.length, 0);
}

export const describeWheel = (player: Player) => ({
  lotteryCount: drawsLeft(player),
  lotteryPond: wheelOf(player).pool,
  AlreadlyLotteryItems: wheelOf(player).drawn.map((pos) => ({ pos })),
});

export const dailyAwardsLeft = (player: Player) =>
  Number(player.state.fuwentaMaxIndex > 0 && !today(player).isTaken);

function spin(player: Player) {
  if (!drawsLeft(player)) return tell(player, TIP_NO_DRAW_LEFT);
  const { pool, drawn } = wheelOf(player);
  // Sectors are numbered before the drawn ones are filtered out, so each keeps its place on the
  // wheel. Those left carry equal weight.
  const prizes = rowsOf(runeTowerTables.runereward)
    [pool].rewardValue.map((pair, i) => ({ pair, sector: i + 1, weight: 1 }))
    .filter(({ sector }) => !drawn.includes(sector));
  const prize = startDraw(player, DRAW, {
    cost: [],
    prizes,
    rewardOf: ({ pair }) => itemPairs(pair),
    title: '符文转盘奖励',
  });
  if (!prize) return;
  // `prizes` was built before this draw, so a length of 1 means that the pool is now used up: the
  // next one begins with nothing drawn.
  Object.assign(
    wheelOf(player),
    prizes.length > 1 ? { drawn: [...drawn, prize.sector] } : { pool: pool + 1, drawn: [] },
  );
  player.send(SC1306_TianGuanProduceAailySchema, { lotteryItemIndex: prize.sector });
}

export const messages = [
  on(CS1306_TianGuanProduceAailySchema, spin),
  on(CS1303_TianGuanLotterySchema, (player) => {
    // `spin` only tells the client the sector; the prize is paid on this later request, under the
    // same key.
    payPrize(player, DRAW);
    player.send(SC1303_TianGuanLotterySchema, describeWheel(player));
  }),
  on(CS1305_TianGuanDailyAwardSchema, (player) => {
    // One essence for each cleared layer, so 12 after layer 12. The award counts as taken only if
    // the trade succeeds.
    if (dailyAwardsLeft(player) && trade(player, [], [items(RUNE_ESSENCE, player.state.fuwentaMaxIndex)]))
      today(player).isTaken = true;
    player.send(SC1305_TianGuanDailyAwardSchema, { dailyAwardCount: dailyAwardsLeft(player) });
  }),
];

export const redDots = (player: Player) => ({ RuneTower_wheel: drawsLeft(player) });
