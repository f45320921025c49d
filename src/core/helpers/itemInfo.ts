import { create } from '@bufbuild/protobuf';
import { type ItemInfo, ItemInfoSchema } from '#proto/item';

/** An item as the tables write it: "_" in front for an unbound one, then "E…" for equipment. */
export function itemInfo(tableId: string, count: number | string = 1): ItemInfo {
  const bind = !tableId.startsWith('_');
  const id = bind ? tableId : tableId.slice(1);
  return create(ItemInfoSchema, { id, bind, type: id.startsWith('E') ? 2 : 1, count: Number(count) || 0 });
}
