// Whatever something costs can be had by playing: by drops, tasks and rewards, and by paying with what those bring.
import { expect, test } from 'vitest';
import { ItemContainerTypeEnum } from '#proto/item';
import { EquipPosEnum } from '../../../src/core/EquipPosEnum';
import { costKinds, moneyTypes, rewardKinds, standIns, TOPUP_ITEM } from '../../../src/core/helpers/goods';
import type { EquipVo } from '../../../src/core/tables/EquipVo';
import type { ItemVo } from '../../../src/core/tables/ItemVo';
import type { Row } from '../../../src/core/tables/record';
import { LUCKY_COIN } from '../../../src/modules/luckBox/tables';
import { isRecyclable, STONE } from '../../../src/modules/recycle/terms';
import { fragmentGain, fragments } from '../../../src/modules/shengwu/tables';
import { isStarMaterial } from '../../server/game/forging/stars';
import { equipTemplate, inventoryOf } from '../../server/items/Inventory';
import { needOf, spareOf } from '../../server/rules/needless';
import { testRealm } from '../../server/testRealm';
import { RENAME_CARD } from '../items';
import { allRows } from './build';
import { goddessPieces } from './goddess';
import { TREASURE_KEY, treasurePools } from './treasurePools';

const { BACKPACK } = ItemContainerTypeEnum;

type Columns = Partial<Record<string, string>>;

/** The columns whose goods the realm really gives, whenever one plays; those that only show goods are left out. */
const sources: Columns = {
  monster_drop_1: 'itemIds',
  task_task_1: 'rewardIF rewardPars',
  task_zhixian_1: 'rewards rewardParams',
  task_bounty_1: 'rewardIF rewardPars',
  huoyuedu_3: 'rewardMagicPar',
  arena_1: 'winLootId',
  boss_1: 'rewardStr',
  boss_field_1: 'bestAward otherAward',
  map_materialCopy_1: 'reward',
  map_tongtianta_1: 'reward',
  family_family_3: 'rewardPars',
  fuli_1: 'rewardParam',
  dailyPreferential_1: 'awardPar',
  item_item_1: 'useMagicProId useMagicPropar',
  item_mixture_1: 'id',
  item_dragonEquip_1: 'currentequipid',
  item_dragonEquip_2: 'id',
  gem_2: 'id',
  wing_2: 'nextequipid',
  npc_enter_2: 'rewardValue',
  shop_2: 'itemId',
  shop_3: 'itemId',
  shop_10: 'getMagic',
  shop_12: 'itemId',
  shop_13: 'itemId',
};

/** Events pay for what they ask, but for nothing else: they end. */
const EVENTS = 'activities_sub_1';
/**
 * Kept apart from `sources` so that reach can be worked out both with and without what events pay.
 */
const duringEvents: Columns = { [EVENTS]: 'awardPar', shop_4: 'itemId' };

/** Most costs are known by their column's name. What is taken apart ("consumparams") is no cost. */
const COST = /cost|consum(?!params$)/i;
/**
 * Columns that COST misses by name. It ignores case, so its exception for "consumparams" also
 * drops `consumParams` of item_shenJian_3, which is a real cost and has to be named here.
 */
const otherCosts: Columns = {
  [EVENTS]: 'completeConditionPar',
  equipmentCollection_1: 'requiredItems',
  forging_luck_1: 'materialsPar',
  forging_roleCastingsoul_1: 'needsl',
  forging_roleEquipStrengthen_1: 'needsl',
  item_dragonEquip_1: 'propertyValues',
  item_shenJian_1: 'attributeParam',
  item_shenJian_3: 'consumParams',
  lottery_3: 'Itemid',
  map_expCopy_4: 'content',
  map_materialCopy_1: 'magicParam',
  map_public_1: 'enterCheckParam',
  nvshen_2: 'equips',
  skill_secret_3: 'value',
  boss_field_2: 'value',
  task_yabiao_1: 'onekeyTopParam',
  treasureMap_2: 'value',
  wing_1: 'danYaoPar',
  wing_2: 'propertyValues',
  yaoshui_1: 'key',
};

const GUILD_RENAME_CARD = 'I1910002';

/**
 * One exchange, without amounts: all of `takes` is needed for any of `gives`. Empty `takes` means
 * free. An empty `table` marks the opening of an item, which the tests count neither as a cost nor
 * as a use.
 */
interface Deal {
  table: string;
  takes: string[];
  gives: string[];
}

/** What the realm takes and gives by its own rules. */
const byRules: Deal[] = [
  { table: 'recycling', takes: [], gives: [STONE] },
  { table: 'purchases', takes: [standIns.gold], gives: [standIns.points] },
  {
    table: 'treasure',
    takes: [TREASURE_KEY],
    gives: [standIns.lotteryScore, ...treasurePools.flatMap(({ prizes }) => prizes.map(({ id }) => id))],
  },
  { table: 'goddess', takes: [], gives: goddessPieces(2) },
  { table: 'others', takes: [TOPUP_ITEM, LUCKY_COIN, RENAME_CARD, GUILD_RENAME_CARD], gives: [] },
];

const tables = await allRows();
/**
 * This also decides what counts as goods: goodsIn drops a word that is neither a kind of money, a
 * relic's word nor an id in here.
 */
const names = new Map(
  (['item_item_1', 'item_equip_1'] as const).flatMap((name) =>
    (tables.get(name)!.rows as { id: string; name: string }[]).map((row) => [row.id, row.name] as const),
  ),
);

/** The templates that a value names; money by the one that stands for it, relics' fragments by their word. */
function goodsIn(value: unknown, kinds: typeof costKinds): string[] {
  // Words start with a letter and have two characters or more, so bare amounts fall out:
  // "I1910002;5" leaves only I1910002. An absent cell stringifies to undefined and yields nothing.
  return (JSON.stringify(value)?.match(/[A-Za-z]\w+/g) ?? []).flatMap((word) => {
    // Costs and rewards write a relic's fragments differently, and `kinds` tells which spelling to
    // look for. Both return the cost's word, or what is given would never match what is taken.
    const relic = fragments.find((one, i) => word === (kinds === costKinds ? one.word : fragmentGain(i + 1)));
    if (relic) return relic.word;
    const of = kinds[word];
    return of && of !== 'item' ? standIns[of] : names.has(word) ? word : [];
  });
}

/**
 * Each row of each table becomes one deal, even if it takes and gives nothing. `sourceColumns`
 * affects only the giving side; costs are found the same way on every call.
 */
function deals(sourceColumns: Columns): Deal[] {
  return [...tables].flatMap(([table, { rows }]) =>
    rows.map((row) => {
      const cells = Object.entries(row);
      const isAmong = (columns: Columns, column: string) => columns[table]?.split(' ').includes(column);
      const takes = cells.flatMap(([column, value]) => {
        if (column === 'moneyType') return standIns[moneyTypes[value]!] ?? [];
        return COST.test(column) || isAmong(otherCosts, column) ? goodsIn(value, costKinds) : [];
      });
      const gives = cells.flatMap(([column, value]) =>
        isAmong(sourceColumns, column) ? goodsIn(value, rewardKinds) : [],
      );
      // What an item holds is had only with the item.
      return table === 'item_item_1' && 'id' in row
        ? { table: '', takes: [String(row.id)], gives }
        : { table, takes, gives };
    }),
  );
}

/**
 * Repeats all deals until a pass adds nothing, so their order doesn't matter. If gold to points
 * stands before a free deal that gives gold, the first pass adds gold, the second points, and the
 * third ends it. Starting `before` at -1 lets the first pass run on an empty set. Goods that can
 * only be had for each other are never reached.
 */
function withinReach(all: Deal[]): Set<string> {
  const had = new Set<string>();
  for (let before = -1; had.size > before;) {
    before = had.size;
    for (const { takes, gives } of all)
      if (takes.every((id) => had.has(id))) gives.forEach((id) => had.add(id));
  }
  return had;
}

test('every column that is named here holds goods', () => {
  const named = [sources, duringEvents, otherCosts].flatMap((columns) =>
    Object.entries(columns).flatMap(([table, names = '']) =>
      names.split(' ').map((column) => ({ table, column })),
    ),
  );
  // A table that doesn't exist counts as empty too, so a misspelt name fails here instead of
  // silently giving nothing. One row with goods is enough.
  const isEmpty = ({ table, column }: (typeof named)[number]) =>
    !tables.get(table)?.rows.some((row) => goodsIn(Reflect.get(row, column), rewardKinds).length);
  expect(named.filter(isEmpty).map(({ table, column }) => `${table}.${column}`)).toEqual([]);
});

test('every cost has a source', () => {
  const all = [...deals(sources), ...byRules];
  // Costs of the events table are held against the wider set, all others against what can be had
  // without events. A shop that asks for goods only events give therefore fails.
  const [always, inEvents] = [withinReach(all), withinReach([...all, ...deals(duringEvents)])];
  const lacking = all.flatMap(({ table, takes }) =>
    takes
      .filter((id) => table && !(table === EVENTS ? inEvents : always).has(id))
      .map((id) => `${table}: ${id} ${names.get(id)}`),
  );
  expect([...new Set(lacking)]).toEqual([]);
});

/** All that changes hands by the tables. No window asks for the recycling of the treasure hunt. */
const traffic = [...deals(sources), ...deals(duringEvents), ...byRules].filter(
  ({ table }) => table !== 'lottery_6',
);
/** What is made or bought, he has chosen himself. */
const given = new Set(traffic.flatMap(({ table, takes, gives }) => (table && takes.length ? [] : gives)));
/**
 * `given` leaves out what a table hands over at a price, so the goods of these shops are added by
 * their id.
 */
const handedOut = new Set([
  ...given,
  ...(['shop_2', 'shop_3', 'shop_12', 'shop_13'] as const).flatMap((shop) =>
    tables.get(shop)!.rows.map((row) => String(Reflect.get(row, 'itemId'))),
  ),
]);
/**
 * COST passes over this column, yet being taken apart is a use, so its cells are added to `taken`.
 * The whole cell counts as one id; it isn't split into words.
 */
const resolved = [...tables.values()].flatMap(({ rows }) =>
  rows.map((row) => String(Reflect.get(row, 'consumparams'))),
);
/**
 * Opening an item is no use here, since its deal has an empty table. The test of useless items
 * looks at `useMagicProId` for that.
 */
const taken = new Set([...traffic.flatMap(({ table, takes }) => (table ? takes : [])), ...resolved]);

test('an ordinary piece that names no way to it is left by monsters, to whom its empty place leads', () => {
  const left = new Set(tables.get('monster_drop_1')!.rows.flatMap((row) => goodsIn(row, rewardKinds)));
  const pieces = tables.get('item_equip_1')!.rows as Row<typeof EquipVo>[];
  // Only the base slots count, and a piece passes as soon as it names a way or stands in a drop
  // row.
  const lost = pieces.filter(
    ({ id = '', way, posStr }) =>
      !way?.length && EquipPosEnum.baseEquipPos.includes(Number(posStr)) && !left.has(id),
  );
  expect(lost.map(({ id, name }) => `${id} ${name}`)).toEqual([]);
});

test('whatever is sold, given, drawn or boxed is worn, used, or taken by something', () => {
  const money: string[] = Object.values(standIns);
  const all = tables.get('item_item_1')!.rows as Row<typeof ItemVo>[];
  const useless = all.filter(
    ({ id = '', useMagicProId, openLink }) =>
      handedOut.has(id) && !useMagicProId && !openLink?.length && !taken.has(id) && !money.includes(id),
  );
  expect(useless.map(({ id, name }) => `${id} ${name}`)).toEqual([]);
});

test('who has a piece of equipment can do something with a second one, or is given its worth', () => {
  const { player } = testRealm().play({ lv: 160 });
  // All pieces go through the same player's backpack, one after another. Those with a use that
  // needs no trial are passed over before anything is given.
  const useless = [...given].filter((id) => {
    const piece = equipTemplate(id);
    if (!piece || taken.has(id) || isRecyclable(piece, true) || isStarMaterial(piece)) return false;
    inventoryOf(player).give({ id }, { id });
    // This searches the whole backpack, not just the cells of this id. It has to run before the
    // removal below, and without that removal a leftover could pass as the spare of a later piece.
    const spares = inventoryOf(player)
      .cells(BACKPACK)
      .filter(([position]) => spareOf(player, BACKPACK, position));
    inventoryOf(player).transaction(() => inventoryOf(player).remove(id, 2));
    return !spares.length;
  });
  expect(useless.map((id) => `${id} ${names.get(id)}`)).toEqual([]);
});

test('what is of use only so many times is taken by that one thing alone', () => {
  const { player } = testRealm().play({ lv: 160 });
  const limited = [...taken].filter((id) => needOf(player, id) < Infinity);
  // `traffic` holds most rows twice, once for each set of sources, and the set folds them into one
  // table name. Ids known only from `resolved` have no taker here and pass.
  const takersOf = (id: string) =>
    new Set(traffic.flatMap(({ table, takes }) => (takes.includes(id) ? table || [] : [])));
  const shared = limited.filter((id) => takersOf(id).size > 1);
  // Without this the test would pass on an empty list, proving nothing.
  expect(limited.length).toBeGreaterThan(0);
  expect(shared.map((id) => `${id} ${names.get(id)}`)).toEqual([]);
});
