import type { ItemInfo } from '#proto/item';
import { Global } from '../../core/Global';
import { PropTypeEnum } from '../../core/PropTypeEnum';
import { UIEnum } from '../../ui/UIEnum';
import { UIManager } from '../../ui/UIManager';

const { CHANG_ROLENAME, CHANG_FAMILYNAME, TREASURE_MAP, REWARDCARD, FAMILY_ACCUSE } = PropTypeEnum;

/**
 * Opens what an item leads to, where its use is no request to the server. An id means the first such item of the bag.
 * False for the item that impeaches a guild's leader: its tooltip stays open.
 */
export function useProps(item: ItemInfo | string): false | undefined {
  const { props, assist } = Global.model;
  const record = typeof item === 'string' ? props.getItemByID(item) : item;
  const template = record && props.getItemVoById(record.id);
  if (!template) return;
  const { id, subType, openLink, useMagicProId } = template;
  if (subType === CHANG_ROLENAME || subType === CHANG_FAMILYNAME) return;
  if (subType === TREASURE_MAP || openLink.some(Boolean)) assist.toLink(Number(openLink[0] ?? 0), true, [id]);
  else if (useMagicProId === 'M_AddLuckyBoomEnergy') return;
  else if (subType === REWARDCARD) UIManager.show(UIEnum.REWARDCARD, 1);
  else if (subType === FAMILY_ACCUSE) return false;
}
