import { CS819_MysteryShopOptSchema, SC824_MysteryShopInfoSchema } from '#proto/activity';
import { HOUR } from '../../../../src/core/timeUnits';
import { shopTables } from '../../../../src/modules/shop/tables';
import { Activity, type ActivityKind } from '../../activities/Activity';
import { refuse } from '../../amounts';
import { on } from '../../feature';
import type { Player } from '../../Player';
import { drawSeveral } from '../../rules/draws';
import { soldTo } from '../../rules/needless';
import { TIP_NOT_RUNNING } from '../../rules/tips';
import { trade } from '../../rules/trade';
import { rowsOf } from '../../tables';

/** In ms: how long the goods stay. */
const SHELF_TIME = 6 * HOUR;

/** Each good by its id: 1 once it is bought. */
const stockOf = (player: Player) =>
  player.keep('mysteryShop', () => ({ until: 0, goods: {} as Record<string, number> }));

/** Half of what he can use. Somebody may have paid for the change: nothing that is on the shelf comes again. */
function restock(player: Player) {
  const { goods: last } = stockOf(player);
  const all = Object.entries(rowsOf(shopTables.scretShopVos))
    .filter(([, { itemId }]) => soldTo(player, itemId))
    .map(([id]) => ({ id, weight: id in last ? 1e-9 : 1 }));
  const goods = Object.fromEntries(
    drawSeveral(player.game, all, Math.floor(all.length / 2)).map(({ id }) => [id, 0]),
  );
  Object.assign(stockOf(player), { goods, until: player.game.now() + SHELF_TIME });
}

function show(player: Player) {
  const { game } = player;
  if (stockOf(player).until <= game.now()) restock(player);
  const { until, goods } = stockOf(player);
  // The client passes over the first entry.
  const shopList = [{}, ...Object.entries(goods).map(([key, value]) => ({ key, value }))];
  player.send(SC824_MysteryShopInfoSchema, { leftTime: until, shopList });
  // At zero the client asks for nothing.
  player.setAlarm('mysteryShop', until, () => show(player));
}

export const mysteryShop: ActivityKind = {
  opened: (activity) => void (activity.demandWindow() && show(activity.player)),
};

/** Of its table, only what is on his shelf can be bought, and once. */
export function withholds(player: Player, shopId: string): boolean {
  if (!(shopId in rowsOf(shopTables.scretShopVos))) return false;
  const { until, goods } = stockOf(player);
  return until <= player.game.now() || goods[shopId] !== 0;
}

export function bought(player: Player, shopId: string) {
  if (!(shopId in rowsOf(shopTables.scretShopVos))) return;
  stockOf(player).goods[shopId] = 1;
  show(player);
}

export const messages = [
  on(CS819_MysteryShopOptSchema, (player, { activityId }) => {
    const activity = Activity.of(player, activityId);
    if (activity?.kind !== mysteryShop) return void refuse(player, TIP_NOT_RUNNING);
    if (!activity.demandWindow()) return;
    const count = Number(activity.subs[0].otherparam.split(',')[1]);
    if (!trade(player, [{ of: 'gold', count }])) return;
    restock(player);
    show(player);
  }),
];
