/*
 * Offers the player two daily deals: bundles that are handed out as a reward and can be had once a
 * day, and exchanges of items that may have a daily limit. A bundle arrives through the
 * `e_DailyPreBuy` reward, an exchange through its own message. Both follow the same order: check
 * the day's record, trade, write the record, then send the whole list again.
 */
import {
  CS846_DailyPreBuyInfoSchema,
  CS847_DailyPreExchangeInfoSchema,
  CS848_DailyPreExchangeSchema,
  SC846_DailyPreBuyInfoSchema,
  SC847_DailyPreExchangeInfoSchema,
} from '#proto/activity';
import { readEntries } from '../../../src/core/helpers/goods';
import {
  dailypreferentialTables,
  type TbDailyPreExchange,
} from '../../../src/modules/dailypreferential/tables';
import { DAILY_PREFERENTIAL } from '../../../src/modules/dailypreferential/terms';
import { refuse, tell } from '../amounts';
import { type Feature, on } from '../feature';
import type { Player } from '../Player';
import { itemPairs } from '../rules/itemPairs';
import { demandUse, usefulOf } from '../rules/needless';
import { demandPage } from '../rules/systems';
import { TIP_BOUGHT, TIP_NOT_FOR_SALE } from '../rules/tips';
import { trade } from '../rules/trade';
import { rowsOf } from '../tables';

const offers = () => rowsOf(dailypreferentialTables.tbDailyPreBuyData);
const exchanges = () => rowsOf(dailypreferentialTables.tbDailyPreExchangeData);
const bought = (player: Player) => player.daily('dailyOffers', (): number[] => []);
/**
 * How often each row has been exchanged today, by its id; a row without an entry counts as 0.
 */
const exchanged = (player: Player) => player.daily('dailyExchanges', (): Record<number, number> => ({}));

function showOffers(player: Player) {
  const data = Object.values(offers()).map(({ id }) => ({
    key: id,
    value: Number(bought(player).includes(id)),
  }));
  player.send(SC846_DailyPreBuyInfoSchema, { data });
}

const soldBy = ({ award, awardPar }: TbDailyPreExchange) => readEntries(award, awardPar);

/** All rows: the client keeps the count of one that is left out. */
function showExchanges(player: Player) {
  const data = Object.values(exchanges()).map(({ id }) => ({ key: id, value: exchanged(player)[id] ?? 0 }));
  player.send(SC847_DailyPreExchangeInfoSchema, {
    data,
    useful: usefulOf(
      player,
      Object.values(exchanges()).map((row) => ({ id: row.id, sold: soldBy(row) })),
    ),
  });
}

export const messages = [
  on(CS846_DailyPreBuyInfoSchema, showOffers),
  on(CS847_DailyPreExchangeInfoSchema, showExchanges),

  on(CS848_DailyPreExchangeSchema, (player, { id, count }) => {
    if (!demandPage(player, DAILY_PREFERENTIAL)) return;
    const row = exchanges()[id];
    // The limit is held against the total after this request. With a `receiveCount` of 5 and 3
    // made, a count of 2 gives 5 and passes, while 3 gives 6 and is turned down. A `receiveCount`
    // of 0 sets no limit.
    const made = (exchanged(player)[id] ?? 0) + count;
    if (!row || (row.receiveCount && made > row.receiveCount)) return tell(player, TIP_NOT_FOR_SALE);
    const reward = soldBy(row);
    if (!demandUse(player, reward, count)) return;
    // Cost and reward are those of a single exchange; `times` carries the count.
    if (!trade(player, readEntries(row.cost, row.costPar), reward, { times: count })) return;
    // Written only once the trade has gone through, so a failed one uses up nothing of the limit.
    exchanged(player)[id] = made;
    showExchanges(player);
  }),
];

export const rewards: Feature['rewards'] = {
  /** Its parameter lists the offers that are bought together. */
  e_DailyPreBuy(player, parts) {
    const ids = parts.map(Number);
    // One offer that he already has today turns down the whole list, before anything is handed
    // out.
    if (ids.some((id) => bought(player).includes(id))) return refuse(player, TIP_BOUGHT);
    if (
      !trade(
        player,
        [],
        ids.flatMap((id) => itemPairs(offers()[id].awardPar)),
      )
    )
      return false;
    // The cost list above is empty, so nothing is charged here. The ids are noted only after the
    // trade, which leaves a failed one open to another attempt.
    bought(player).push(...ids);
    showOffers(player);
    return true;
  },
};

/**
 * The daily records start over, so the client needs both lists again to drop yesterday's marks and
 * counts.
 */
export function newDay(player: Player) {
  showOffers(player);
  showExchanges(player);
}
