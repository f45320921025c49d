import {
  type CS299_RecycleAutoCommand,
  CS299_RecycleAutoCommandSchema,
  CS300_RecycleEquipSchema,
  CS2150_SaveRecycleItemIdSchema,
  CS2151_GetRecycleItemIdSchema,
  ItemContainerTypeEnum,
  SC299_RecycleAutoCommandSchema,
  SC300_RecycleEquipSchema,
  SC2150_SaveRecycleItemIdSchema,
} from '#proto/item';
import { idOf, type Goods } from '../../../src/core/helpers/goods';
import { TaskConditionType } from '../../../src/core/tasks/TaskConditionType';
import { recycleTables } from '../../../src/modules/recycle/tables';
import {
  AUTO_RECYCLING,
  isRecyclable,
  proceedsOf,
  RECYCLER,
  REMOTE_RECYCLING,
  STONE,
} from '../../../src/modules/recycle/terms';
import { vipTables } from '../../../src/modules/vip/tables';
import { refuse, tell } from '../amounts';
import { on } from '../feature';
import { toWear } from '../items/gear';
import { equipTemplate, inventoryOf } from '../items/Inventory';
import type { Player } from '../Player';
import { did } from '../rules/deeds';
import { buyBackAll } from '../rules/needless';
import { deeds } from '../rules/tasks';
import { TIP_INVALID } from '../rules/tips';
import { items, trade } from '../rules/trade';
import { isNearPerson } from '../scene/isNear';
import { rowsOf } from '../tables';
import { hasPrivilege } from './privilege';

const { BACKPACK, LotteryStore } = ItemContainerTypeEnum;

const TIP_NO_PRIVILEGE = 780;
const TIP_TOO_FAR = 5121;
/** A player may not fill the realm's file: so many ticks, of so many characters. */
const MOST_TICKS = 500;
const LONGEST_ID = 20;

declare module '../rules/deeds' {
  interface Deeds {
    /** So many pieces of equipment. */
    recycle: { count: number };
  }
}

/** The player's choice, as the client sends it. */
type Settings = Pick<CS299_RecycleAutoCommand, 'isHighPower' | 'isUnBinded' | 'quality' | 'zhuanShengLv'>;
interface Kept {
  itemId: string[];
  /** That it goes by itself. It stays his choice while no card lets it. */
  isAuto: boolean;
  settings?: Settings;
}

const kept = (player: Player) => player.keep('recycling', (): Kept => ({ itemId: [], isAuto: false }));

/** Where those pieces lie: a sort may have overtaken the request. */
const cellsOf = (player: Player, container: number, realIds: readonly string[]) =>
  inventoryOf(player)
    .cells(container)
    .filter(([, { realId }]) => realIds.includes(realId))
    .map(([position]) => position);

/** All of those cells or none; answers what they have brought. */
function recycle(player: Player, container: number, positions: readonly number[]): Goods[] | false {
  if (!hasPrivilege(player, REMOTE_RECYCLING) && !isNearPerson(player, RECYCLER))
    return refuse(player, TIP_TOO_FAR);
  const inventory = inventoryOf(player);
  const kept = toWear(player);
  const pieces = positions.flatMap((position) => {
    const { id = '', realId = '' } = inventory.at(container, position) ?? {};
    const piece = equipTemplate(id);
    return piece && isRecyclable(piece, !kept.has(realId)) ? piece : [];
  });
  const isSound = pieces.length > 0 && pieces.length === positions.length;
  if (!isSound || (container !== BACKPACK && container !== LotteryStore)) return refuse(player, TIP_INVALID);

  const bonus = Number(rowsOf(vipTables.VIPMainVo)[player.data.vipLv]?.recycleEquip ?? 0);
  const { money, stones } = proceedsOf(pieces, rowsOf(recycleTables.recycleNew), bonus);
  const gains: Goods[] = [items(STONE, stones), { of: 'bindMoney', count: money }];
  const isDone = inventory.transaction(
    () => positions.every((position) => inventory.take(container, position, 1)) && trade(player, [], gains),
  );
  if (isDone) {
    did(player, { kind: 'recycle', count: pieces.length });
    // Who makes room keeps nothing that is of no use to him.
    buyBackAll(player);
  }
  return isDone && gains.filter(({ count }) => count);
}

export const goals = { [TaskConditionType.RECYCLE]: deeds('recycle', ({ count }) => ['', count]) };

/** Whether a card runs, the client asks itself: it may run out, or begin, at any moment. */
export function ready(player: Player) {
  const { isAuto, settings } = kept(player);
  player.send(SC299_RecycleAutoCommandSchema, { isAuto, ...settings });
}

export const messages = [
  // A refusal is answered too: until then the client asks no more by itself.
  on(CS300_RecycleEquipSchema, (player, { itemContainerType, posId, realId }) => {
    const cells = realId.length ? cellsOf(player, itemContainerType, realId) : posId;
    const gains = recycle(player, itemContainerType, cells);
    const keyValue = (gains || []).map((goods) => ({ key: idOf(goods), value: goods.count }));
    player.send(SC300_RecycleEquipSchema, { size: gains ? cells.length : 0, keyValue });
  }),
  // The client does the recycling, by the settings that are kept here.
  on(CS299_RecycleAutoCommandSchema, (player, wish) => {
    const { isHighPower, isUnBinded, quality, zhuanShengLv } = wish;
    const choice = kept(player);
    choice.settings = { isHighPower, isUnBinded, quality, zhuanShengLv };
    const mayChoose = choice.isAuto || hasPrivilege(player, AUTO_RECYCLING);
    choice.isAuto = wish.isAuto && mayChoose;
    if (!mayChoose && wish.isAuto) tell(player, TIP_NO_PRIVILEGE);
    ready(player);
  }),
  on(CS2150_SaveRecycleItemIdSchema, (player, { itemId }) => {
    kept(player).itemId = itemId.filter((id) => id.length <= LONGEST_ID).slice(0, MOST_TICKS);
  }),
  on(CS2151_GetRecycleItemIdSchema, (player) => {
    player.send(SC2150_SaveRecycleItemIdSchema, { itemId: kept(player).itemId });
  }),
];
