import { create } from '@bufbuild/protobuf';
import { type ItemInfo, ItemInfoSchema } from '#proto/item';
import { type Goods, idOf, readItems } from './goods';

/** The `type` of an `ItemInfo`. */
export const RecordType = { ITEM: 1, EQUIPMENT: 2, ZODIAC: 3 } as const;

/** An item as the tables write it: "_" in front for an unbound one, then "E…" for equipment. */
export function itemInfo(tableId: string, count: number | string = 1): ItemInfo {
  return goodsInfo({ ...readItems(tableId), count: Number(count) || 0 });
}

/** Goods as the record that an item cell shows; an amount as the item that stands for it. */
export function goodsInfo(goods: Goods): ItemInfo {
  const id = idOf(goods);
  const bind = goods.of !== 'item' || goods.bind;
  const type = id.startsWith('E') ? RecordType.EQUIPMENT : RecordType.ITEM;
  return create(ItemInfoSchema, { id, bind, type, count: goods.count });
}
