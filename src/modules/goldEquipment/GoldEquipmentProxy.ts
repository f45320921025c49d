/*
 * Links the gold-body sets in the model with the server. Requests go out without touching the
 * model; the listeners set up by init write each answer into the sets and then raise an event, so
 * that pages redraw from data that is already new. The type in a message is the index of the set
 * in the model's list, and messages for a type that isn't there change no set.
 */
import {
  CS2801_JinShenUpDateSchema,
  CS2802_JinShenUpLevelSchema,
  type JinShenVo,
  type SC2800_JinShenInfo,
  SC2800_JinShenInfoSchema,
  type SC2801_JinShenUpDate,
  SC2801_JinShenUpDateSchema,
  type SC2802_JinShenUpLevel,
  SC2802_JinShenUpLevelSchema,
} from '#proto/jinshen';
import { EventEnum } from '../../core/EventEnum';
import { Global } from '../../core/Global';
import { itemInfo } from '../../core/helpers/itemInfo';
import { MessageManager } from '../../core/MessageManager';
import { CELEBRATED } from '../../core/quickUse';
import { Single, single } from '../../core/single';
import { ClientSocket } from '../../net/ClientSocket';

/** Keeps the sets as the server tells them, and asks for their changes. */
export class GoldEquipmentProxy extends Single {
  static get instance(): GoldEquipmentProxy {
    return single(GoldEquipmentProxy);
  }

  /**
   * Must run before the server's messages are expected, as no answer reaches the model without
   * these listeners.
   */
  init() {
    ClientSocket.listen(SC2800_JinShenInfoSchema, this, this.onGoldEquipmentInfoRspd);
    ClientSocket.listen(SC2801_JinShenUpDateSchema, this, this.onGoldEquipmentUpDateRspd);
    ClientSocket.listen(SC2802_JinShenUpLevelSchema, this, this.onGoldEquipmentUpLevelRspd);
  }

  /** Puts a piece of the bag into a set (operation 0). */
  sendUpDateGoldEquipment(type: number, jinShenType: number, pos: number, equipID = '') {
    ClientSocket.send(CS2801_JinShenUpDateSchema, { type, jinShenType, pos, equipID });
  }

  sendUpLevelGoldEquipment(type: number, id: number) {
    ClientSocket.send(CS2802_JinShenUpLevelSchema, { type, id });
  }

  private onGoldEquipmentInfoRspd({ equipInfo, ids }: SC2800_JinShenInfo) {
    const sets = Global.model.goldEquipment.goldEquipmentArr;
    equipInfo.forEach(putIntoSet);
    ids.forEach((id, index) => {
      // The ids come in the order of the types. One that isn't above 0 leaves the set on the start
      // row of its kind.
      if (id > 0 && sets[index]) sets[index].id = id;
    });
    MessageManager.event(EventEnum.GOLD_EQUIPMENT_UPDATE);
  }

  private onGoldEquipmentUpDateRspd({ equipInfo }: SC2801_JinShenUpDate) {
    if (!equipInfo) return;
    const { type, pos: position, equipID: id } = equipInfo;
    const { goldEquipment, props } = Global.model;
    // Read before putIntoSet overwrites the slot, because the event below also tells which piece
    // was replaced.
    const old = goldEquipment.goldEquipmentArr[type]?.equip[position];
    putIntoSet(equipInfo);
    MessageManager.event(EventEnum.GOLD_EQUIPMENT_UPDATE);
    // Raised after the update event, so listeners find the new piece already in its set. A slot
    // that was empty gives an empty id for the old piece.
    if (props.equipVos[id]?.autoUseTip === CELEBRATED)
      MessageManager.event(EventEnum.PIECE_WORN, { id, position }, old?.id ?? '', type);
  }

  private onGoldEquipmentUpLevelRspd({ type, id }: SC2802_JinShenUpLevel) {
    const { dues, goldEquipment } = Global.model;
    const set = goldEquipment.goldEquipmentArr[type];
    // The server sends the new row's id, not a step, so a repeated message does no harm.
    if (set) set.id = id;
    // It may take a piece that has waited in the bag.
    dues.look();
    MessageManager.event(EventEnum.GOLD_EQUIPMENT_UPLEVEL);
  }
}

function putIntoSet({ type, pos, equipID, star }: JinShenVo) {
  const set = Global.model.goldEquipment.goldEquipmentArr[type];
  // A message without an equipID empties the slot. Otherwise an item is made from the id and given
  // the star and position from the message, which betterFor later needs to weigh it.
  if (set) set.equip[pos] = equipID ? Object.assign(itemInfo(equipID), { star, position: pos }) : undefined;
}
