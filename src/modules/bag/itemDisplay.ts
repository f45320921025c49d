// Costs and rewards as records that item cells show, and what items are called. Reached as members of
// `Global.model.props`. None of this changes the lists that it is given: they are the tables' own.

import type { ItemInfo } from '#proto/item';
import { Global } from '../../core/Global';
import {
  costKinds,
  type Entry,
  type Goods,
  type Kinds,
  type Params,
  readEntries,
  readGoods,
  rewardKinds,
} from '../../core/helpers/goods';
import { goodsInfo, itemInfo } from '../../core/helpers/itemInfo';
import { Lang } from '../../core/Lang';

const shownCosts = ['consumItem', 'consumBindMoney'];
const shownRewards: readonly Goods['of'][] = [
  'item',
  'exp',
  'bindMoney',
  'gold',
  'activity',
  'familyFunds',
  'familyMoney',
];
/** Which item it is depends on the player's job: its cell stays empty. */
const ITEM_BY_JOB = 'e_AddVocationItem';

/** Families of templates that go by one text of the language table. */
const familyNames = [
  [/^I010100[1-4]$/, 1056],
  [/^I010200[1-9]$/, 1055],
  [/^I140100[0-24-7]$/, 3122],
] as const;
const NAMELESS = 'I35060006';

/** Items and bound money; nothing at all when the cost holds anything else. */
export function formatConsumeItem(kinds: Kinds, params: Params): ItemInfo[] {
  return allOrNone(kinds, params, (entry) => {
    const goods = shownCosts.includes(entry.kind) ? readGoods(entry, costKinds) : undefined;
    return goods && goodsInfo(goods);
  });
}

/** One record for each kind; nothing at all when a kind has no cell. */
export function formatReward(kinds: Kinds, params: Params): ItemInfo[] {
  return allOrNone(kinds, params, (entry) => {
    if (entry.kind === ITEM_BY_JOB) return itemInfo('', 0);
    const goods = readGoods(entry, rewardKinds);
    return goods && shownRewards.includes(goods.of) ? goodsInfo(goods) : undefined;
  });
}

function allOrNone(kinds: Kinds, params: Params, read: (entry: Entry) => ItemInfo | undefined): ItemInfo[] {
  const records = readEntries(kinds, params).map(read);
  return records.every((record) => !!record) ? records : [];
}

export function getItemNameById(id: string): string {
  if (id === NAMELESS) return '';
  const text = familyNames.find(([family]) => family.test(id))?.[1];
  return text ? Lang.get(text) : (Global.model.props.getPropVoByID(id)?.name ?? '');
}
