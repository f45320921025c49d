import { create } from '@bufbuild/protobuf';
import { type ItemContainerTypeEnum, type ItemInfo, ItemInfoSchema } from '#proto/item';
import { Global } from '../Global';
import type { Stack } from './room';

/** Whether somebody else may have it. What lasts for a while only stays: the other side could not see how soon it ends. */
export const mayChangeHands = (
  { bind, expires }: Pick<Stack, 'bind' | 'expires'>,
  template: { readonly marketInfo: string } | undefined,
) => !bind && !expires && !!template?.marketInfo;

/** What the bag holds that may change hands, on the market or in a trade. */
export function tradableItems(): ItemInfo[] {
  const { props } = Global.model;
  return props.allBags.values.filter(({ id, bind, dispearTime: expires }) =>
    mayChangeHands({ bind, expires }, props.getPropVoByID(id)),
  );
}

/** A copy in a container that only the client knows; tooltips choose their actions by it. */
export function copyFor(itemContainerType: ItemContainerTypeEnum, item: ItemInfo): ItemInfo {
  const { realId, id, count, type, position } = item;
  return create(ItemInfoSchema, { realId, id, count, type, position, itemContainerType });
}
