import type { ItemUse } from '#proto/common';
import type { ItemInfo } from '#proto/item';
import { Global } from '../../core/Global';
import { itemInfo } from '../../core/helpers/itemInfo';
import type { EquipVo } from '../../core/tables/EquipVo';
import type { ItemVo } from '../../core/tables/ItemVo';

export type ItemTemplate = ItemVo | EquipVo;

/** What an item cell shows: a template, or a record of held, won or needed items. */
export type ItemSource = ItemTemplate | ItemInfo;

export function isTemplate(source: ItemSource): source is ItemTemplate {
  // Not by their classes, which the login has no need of: it loads this with the tips.
  return 'icon' in source;
}

export function templateOf(source: ItemSource): ItemTemplate | undefined {
  if (isTemplate(source)) return source;
  return source.id ? Global.model.props.getPropVoByID(source.id) : undefined;
}

/** The forms in which rewards are written. */
export type Reward = string | readonly [id: string, count: string | number] | ItemUse | ItemSource;

/** "I1", "I1,5", ["I1", 5] and records alike; nothing for an empty one. */
export function readReward(reward: Reward | null | undefined): ItemSource | undefined {
  if (!reward) return undefined;
  if (typeof reward === 'string') return readReward(reward.split(',') as [string, string]);
  if (Array.isArray(reward)) return reward[0] ? itemInfo(reward[0], reward[1] ?? 1) : undefined;
  const record = reward as ItemUse | ItemSource;
  return 'result' in record ? itemInfo(record.id, record.result) : record;
}

export function showItemTip(item: ItemSource) {
  void Global.model.tips.propsTip(item);
}
