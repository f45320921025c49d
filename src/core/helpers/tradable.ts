import { create } from '@bufbuild/protobuf';
import { type ItemContainerTypeEnum, type ItemInfo, ItemInfoSchema } from '#proto/item';
import { Global } from '../Global';

/** What the bag holds that may change hands, on the market or in a trade: nothing that lasts for a while only. */
export function tradableItems(): ItemInfo[] {
  const { props } = Global.model;
  return props.allBags.values.filter(
    ({ id, bind, dispearTime }) => !bind && !dispearTime && props.getPropVoByID(id)?.marketInfo,
  );
}

/** A copy in a container that only the client knows; tooltips choose their actions by it. */
export function copyFor(itemContainerType: ItemContainerTypeEnum, item: ItemInfo): ItemInfo {
  const { realId, id, count, type, position } = item;
  return create(ItemInfoSchema, { realId, id, count, type, position, itemContainerType });
}
