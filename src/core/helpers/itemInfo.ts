import { create } from '@bufbuild/protobuf';
import { type ItemInfo, ItemInfoSchema } from '#proto/item';
import { type Goods, idOf, readItems } from './goods';

/** An item as the tables write it: "_" in front for an unbound one, then "E…" for equipment. */
export function itemInfo(tableId: string, count: number | string = 1): ItemInfo {
  return goodsInfo({ ...readItems(tableId), count: Number(count) || 0 });
}

/** Goods as the record that an item cell shows; an amount as the item that stands for it. */
export function goodsInfo(goods: Goods): ItemInfo {
  const id = idOf(goods);
  const bind = goods.of !== 'item' || goods.bind;
  return create(ItemInfoSchema, { id, bind, type: id.startsWith('E') ? 2 : 1, count: goods.count });
}
