import { PropertyType } from '#proto/property';
import {
  CS481_OpenVipPanelSchema,
  CS493_GetGoldBlessingBagInfoSchema,
  CS494_ReceiveGoldBlessingBagSchema,
  SC481_OpenVipPanelSchema,
  SC493_GetGoldBlessingBagInfoSchema,
} from '#proto/vip';
import { MINUTE } from '../../../src/core/timeUnits';
import { WAREHOUSE_VIP } from '../../../src/modules/bag/terms';
import { userTables } from '../../../src/modules/user/tables';
import { vipTables } from '../../../src/modules/vip/tables';
import { propertyOf, setAmounts } from '../amounts';
import { type Feature, on } from '../feature';
import type { Player } from '../Player';
import { trade } from '../rules/trade';
import { sceneOf } from '../scene/Scene';
import { rowsOf } from '../tables';

const levels = () => rowsOf(vipTables.VIPMainVo);
const show = (player: Player) =>
  player.send(SC481_OpenVipPanelSchema, {
    vipLv: player.data.vipLv,
    vipExp: propertyOf(player, PropertyType.lilian),
  });

/** How long a blessing bag takes to fill, and the gold in it. */
const BAG_TIME = 20 * MINUTE;
const BAG_GOLD = 10;

interface BlessingBags {
  taken: number;
  /** Of the next one; 0 while none fills. */
  endTime: number;
}

/** The blessing bags of the day. One that has filled up before midnight is still full afterwards. */
const bags = (player: Player) =>
  player.daily('blessingBags', (_, newest?: BlessingBags): BlessingBags => ({
    taken: 0,
    endTime: newest?.endTime ?? 0,
  }));

/** The next bag begins to fill when the player is first told of it. */
function showBag(player: Player) {
  const bag = bags(player);
  const isComing = bag.taken < (levels()[player.data.vipLv]?.blessingBags ?? 0);
  bag.endTime = isComing ? bag.endTime || player.game.now() + BAG_TIME : 0;
  player.send(SC493_GetGoldBlessingBagInfoSchema, { status: bag.taken, endTime: bag.endTime });
}

function warehouseCells({ data, state }: Player): number {
  const most = Number(rowsOf(userTables.gameSet).storeNumMax?.value);
  return data.vipLv < WAREHOUSE_VIP ? state.storeIndex : Math.max(state.storeIndex, most);
}

/** False for a level that the table lacks. */
export function setVipLevel(player: Player, lv: number): boolean {
  if (!levels()[lv]) return false;
  player.data.vipLv = lv;
  sceneOf(player).change(player, { [PropertyType.vipLv]: lv });
  setAmounts(player, { storeIndex: warehouseCells(player) });
  show(player);
  showBag(player);
  player.changed();
  return true;
}

export const messages = [
  on(CS481_OpenVipPanelSchema, show),
  on(CS493_GetGoldBlessingBagInfoSchema, showBag),
  on(CS494_ReceiveGoldBlessingBagSchema, (player) => {
    const { taken, endTime } = bags(player);
    if (!endTime || player.game.now() < endTime) return;
    if (!trade(player, [], [{ of: 'gold', count: BAG_GOLD }])) return;
    Object.assign(bags(player), { taken: taken + 1, endTime: 0 });
    showBag(player);
  }),
];

export function enter(player: Player) {
  player.state.storeIndex = warehouseCells(player);
}

export const newDay = showBag;

export const attributes = (player: Player) => levels()[player.data.vipLv]?.propertys ?? [];

export const commands: Feature['commands'] = { vip: (player, lv) => setVipLevel(player, Number(lv)) };
