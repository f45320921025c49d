import type { ItemInfo } from '#proto/item';
import { TIP_LEVEL_TO_USE } from '../../core/commonWords';
import { contributions } from '../../core/contributions';
import { Global } from '../../core/Global';
import type { ItemUse } from '../../core/items';
import type { ItemVo } from '../../core/tables/ItemVo';

const TIP_COSTS_GOLD = 896;

/** What a feature has to say about the use of an item. */
export function ownUse({ useMagicProId, subType, id }: ItemVo): ItemUse | undefined {
  const uses = contributions.itemUses;
  return uses?.[useMagicProId] ?? uses?.[subType] ?? uses?.[id];
}

/** Uses an item as its kind asks for: by a question first, through a window, or at once. */
export function commonUseItem(record: ItemInfo) {
  const { props, propsProxy, tips, user } = Global.model;
  const template = props.getItemVoById(record.id);
  if (!template) return;
  const { lv, openLink, consumePropertyId, consumePropertyPar } = template;
  const own = ownUse(template);

  if (lv > user.lv) tips.showTip(TIP_LEVEL_TO_USE, null, lv);
  else if (openLink[0] && !own?.isBeforeLink) followLink(record, template, 1);
  else if (own?.open) own.open(template, 1);
  else if (own?.use) own.use(record, template);
  else if (consumePropertyId === 'consumGold')
    tips.showTip(TIP_COSTS_GOLD, (yes) => yes && propsProxy.useProp(record), consumePropertyPar[0]);
  else propsProxy.useProp(record);
}

/** Opens the item's own window, which learns from the bag which stack is meant, and how many of it. */
export function followLink(record: ItemInfo, { id, openLink }: ItemVo, count: number) {
  const { props, assist } = Global.model;
  props.curLinkUsePropID = record.realId;
  props.userAllCount = count;
  assist.toLink(Number(openLink[0]), true, [id]);
}
