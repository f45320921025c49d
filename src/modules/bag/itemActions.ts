// What can be done with a held record, by the action ids of `GameEnum`: the checks, the question and the request of
// each. Menus and tooltips choose which of them they offer, and run them by `Global.model.props.runAction`.

import { type ItemInfo, ItemContainerTypeEnum } from '#proto/item';
import { IfBetter } from '../../core/choosingEquipment';
import { TIP_BAG_FULL, TIP_LEVEL, TIP_LEVEL_TO_USE } from '../../core/commonWords';
import { contributions } from '../../core/contributions';
import { GameEnum } from '../../core/GameEnum';
import { Global } from '../../core/Global';
import type { EquipVo } from '../../core/tables/EquipVo';
import { followLink, ownUse } from './commonUseItem';

const { BACKPACK, WAREHOUSE } = ItemContainerTypeEnum;

const TIP_DESTROY = 55;
/** These pay for it, and destroying doesn't. */
const TIP_DESTROY_RECYCLABLE = 25_007;
const TIP_DESTROY_SALEABLE = 25_008;
const TIP_NO_ROOM_BEFORE = 60;
const TIP_NO_ROOM_BEHIND = 61;
const TIP_NOBLE_NEEDED = 155;
const TIP_STORE_FULL = 188;

type Action = (record: ItemInfo) => void;

const actions: Record<number, Action | undefined> = {
  [GameEnum.ITEM_TIP_CUNRU]: store,
  [GameEnum.ITEM_TIP_QUCHU]: takeOut,
  [GameEnum.ITEM_TIP_PAGEUP]: (record) => turnPage(record, -1, TIP_NO_ROOM_BEFORE),
  [GameEnum.ITEM_TIP_PAGEDW]: (record) => turnPage(record, 1, TIP_NO_ROOM_BEHIND),
  [GameEnum.ITEM_TIP_DIUQI]: (record) => Global.model.propsProxy.sendDrop(record),
  [GameEnum.ITEM_TIP_XIAOHUI]: destroy,
  [GameEnum.ITEM_TIP_HECHENG]: synthesise,
  [GameEnum.ITEM_TIP_SHIYONG]: use,
  [GameEnum.ITEM_TIP_PLSHIYONG]: useAll,
  [GameEnum.ITEM_TIP_SALES]: (record) => Global.model.propsProxy.useProp(record),
  [GameEnum.EQUIP_TIP_CHUANDAI]: wear,
  [GameEnum.EQUIP_TIP_XIEXIA]: takeOff,
};

/** An id without an action does nothing. */
export function runAction(action: number, record: ItemInfo) {
  (actions[action] ?? contributions.itemActions?.[action])?.(record);
}

/** Puts a piece on where it does most good, or else at its first slot. `tab` picks one of its slots. */
export function sendUpDateEquip(record: ItemInfo, tab = -1) {
  const { props, propsProxy } = Global.model;
  const template = props.getEquipVoById(record.id);
  if (!template || props.isBetter(record, IfBetter.WEAR, tab)) return;
  propsProxy.send304_EquipPutOn(template.poss[Math.max(tab, 0)], record.realId, template.rct);
}

/** A stone that has raised all that it can: it can only be handed in. */
export function isSpareStone(id: string): boolean {
  const template = Global.model.props.getItemVoById(id);
  return !!template && !!contributions.itemFacts?.[template.subType]?.(template).isSpare;
}

function store(record: ItemInfo) {
  const { props, propsProxy, tips } = Global.model;
  if (props.hasRoomInWarehouse(record)) propsProxy.sendMove(record, WAREHOUSE);
  else tips.showTip(TIP_STORE_FULL);
}

function takeOut(record: ItemInfo) {
  const { props, propsProxy, tips, user } = Global.model;
  const noble = contributions.itemPlaces?.[record.itemContainerType]?.nobleToTakeOut?.() ?? 0;
  if (!props.hasRoom([record])) tips.showTip(TIP_BAG_FULL);
  else if (user.data.nobleLv < noble) tips.showTip(TIP_NOBLE_NEEDED, null, noble);
  else propsProxy.sendMove(record, BACKPACK);
}

/** Moves a record of the warehouse to a page beside its own. */
function turnPage(record: ItemInfo, step: number, noRoomTip: number) {
  const { props, propsProxy, tips } = Global.model;
  if (record.itemContainerType !== WAREHOUSE) return;
  const cell = props.getEmptyPosByPage(props.getItemPageByPos(record.position) + step);
  if (cell < 0) tips.showTip(noRoomTip);
  else propsProxy.sendMove(record, WAREHOUSE, cell);
}

function destroy(record: ItemInfo) {
  const { equipRecycle, props, propsProxy, tips } = Global.model;
  const template = props.getPropVoByID(record.id);
  const piece = props.getEquipVoById(record.id);
  const isRecyclable = !!piece && equipRecycle.gainsOf(piece, record).length > 0;
  const isSaleable = !record.bind && !!template?.marketInfo;
  const warning = isRecyclable ? TIP_DESTROY_RECYCLABLE : isSaleable ? TIP_DESTROY_SALEABLE : TIP_DESTROY;
  const question = tips.tipVos[warning] ? warning : TIP_DESTROY;
  tips.showTip(question, (yes) => yes && propsProxy.sendDelete(record), template?.name, record.count);
}

function synthesise({ id }: ItemInfo) {
  const { props, assist } = Global.model;
  const link = props.getItemVoById(id)?.openLink[0];
  if (link) assist.toLink(Number(link), true, [id]);
}

function use(record: ItemInfo) {
  const { props, propsProxy, tips, user } = Global.model;
  const piece = props.getEquipVoById(record.id);
  if (!piece) propsProxy.commonUseItem(record);
  else if (piece.lv > user.lv) tips.showTip(TIP_LEVEL_TO_USE, null, piece.lv);
  else activate(piece);
}

/** Appearances and cards are used, not worn. */
function activate(piece: EquipVo) {
  const own = contributions.pieceUses?.[piece.typeFlg];
  if (own) return own(piece);
  Global.model.assist.toLink(Number(piece.opentype));
}

function useAll(record: ItemInfo) {
  const { props } = Global.model;
  const template = props.getItemVoById(record.id);
  const held = props.getPropCount(record.id);
  if (!template) return;
  const own = ownUse(template);
  if (own?.open) own.open(template, held);
  else if (template.openLink[0]) followLink(record, template, held);
}

function wear(record: ItemInfo) {
  const { props, tips, user } = Global.model;
  const lv = props.getEquipVoById(record.id)?.lv ?? 0;
  if (lv > user.lv) tips.showTip(TIP_LEVEL, null, lv);
  else sendUpDateEquip(record);
}

function takeOff(record: ItemInfo) {
  const { props, propsProxy, tips } = Global.model;
  if (props.hasRoom([record])) propsProxy.sendGetOff(record);
  else tips.showTip(TIP_BAG_FULL);
}
