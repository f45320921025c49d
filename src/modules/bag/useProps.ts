import type { ItemInfo } from '#proto/item';
import { Global } from '../../core/Global';
import { PropTypeEnum } from '../../core/PropTypeEnum';
import { ownUse } from './commonUseItem';

const { CHANG_ROLENAME, CHANG_FAMILYNAME, TREASURE_MAP, FAMILY_ACCUSE } = PropTypeEnum;

/**
 * Opens what an item leads to, where its use is no request to the server. An id means the first such item of the bag.
 * False for the item that impeaches a guild's leader: its tooltip stays open.
 */
export function useProps(item: ItemInfo | string): false | undefined {
  const { props, assist } = Global.model;
  const record = typeof item === 'string' ? props.getItemByID(item) : item;
  const template = record && props.getItemVoById(record.id);
  if (!template) return;
  const { id, subType, openLink } = template;
  if (subType === CHANG_ROLENAME || subType === CHANG_FAMILYNAME) return;
  if (subType === TREASURE_MAP || openLink.some(Boolean)) assist.toLink(Number(openLink[0] ?? 0), true, [id]);
  else if (subType === FAMILY_ACCUSE) return false;
  else ownUse(template)?.open?.(template, 1);
}
