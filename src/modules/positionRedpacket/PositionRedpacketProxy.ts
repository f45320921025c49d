import {
  CS2614_RedPacketInfoSchema,
  CS2615_GetRedPacketSchema,
  CS2617_RedPacketRecordInfoSchema,
  CS2618_RedPacketBuyCountSchema,
  type SC2614_RedPacketInfo,
  SC2614_RedPacketInfoSchema,
  type SC2615_GetRedPacket,
  SC2615_GetRedPacketSchema,
  type SC2616_RedPacketStatic,
  SC2616_RedPacketStaticSchema,
  type SC2617_RedPacketRecordInfo,
  SC2617_RedPacketRecordInfoSchema,
} from '#proto/redpacket';
import { EventEnum } from '../../core/EventEnum';
import { GameEnum } from '../../core/GameEnum';
import { Global } from '../../core/Global';
import { MessageManager } from '../../core/MessageManager';
import { Single } from '../../core/single';
import { ClientSocket } from '../../net/ClientSocket';
import { UIManager } from '../../ui/UIManager';
import { MAIN_POSITION_REDPACKET } from './terms';

const BUTTON = MAIN_POSITION_REDPACKET;

/** The requests of the officials' red packets. On the cross server what arrives is kept, but not shown. */
export class PositionRedpacketProxy extends Single {
  init() {
    ClientSocket.listen(SC2614_RedPacketInfoSchema, this, this.infoRspd);
    ClientSocket.listen(SC2615_GetRedPacketSchema, this, this.grabRspd);
    ClientSocket.listen(SC2616_RedPacketStaticSchema, this, this.stateRspd);
    ClientSocket.listen(SC2617_RedPacketRecordInfoSchema, this, this.recordRspd);
  }

  // ---------------------------------------------------------------- requests

  /** Of the first open packet, unless told. */
  getinfo(uid = Global.model.positionRedpacket.allRedPacketkey.keys[0]) {
    ClientSocket.send(CS2614_RedPacketInfoSchema, { uid });
  }

  grab(uid: string) {
    ClientSocket.send(CS2615_GetRedPacketSchema, { uid });
  }

  recordInfo() {
    ClientSocket.send(CS2617_RedPacketRecordInfoSchema);
  }

  buyRedPacteCount() {
    ClientSocket.send(CS2618_RedPacketBuyCountSchema);
  }

  // ---------------------------------------------------------------- what the server tells

  private infoRspd({ info }: SC2614_RedPacketInfo) {
    Global.model.positionRedpacket.currentInfo = info;
    if (!Global.model.login.isInCrossServer) MessageManager.event(EventEnum.OFFICIAL_RED_PACKET_INFO);
  }

  private grabRspd({ num }: SC2615_GetRedPacket) {
    Global.model.positionRedpacket.goldnum = num;
    if (!Global.model.login.isInCrossServer) MessageManager.event(EventEnum.GET_OFFICIAL_RED_PACKET);
  }

  private stateRspd({ uid, static: isOpen, residueNum, timeOut }: SC2616_RedPacketStatic) {
    const { positionRedpacket: packets, systemPrem, login } = Global.model;
    if (!systemPrem.checkSysOpen(GameEnum.ID_VIP_OFFICE)) return;
    if (isOpen) packets.allRedPacketkey.set(uid, isOpen);
    else packets.allRedPacketkey.remove(uid);
    packets.surplus = residueNum;
    if (login.isInCrossServer) return;
    if (residueNum <= 0) return UIManager.hide(BUTTON);
    if (timeOut) MessageManager.event(EventEnum.CLOSE_RED_PACKET, uid);
    MessageManager.event(EventEnum.OFFICIAL_RED_PACKET_STATE);
    if (packets.allRedPacketkey.keys.length && !UIManager.isShow(BUTTON)) UIManager.show(BUTTON);
  }

  private recordRspd(record: SC2617_RedPacketRecordInfo) {
    Global.model.positionRedpacket.record = record;
    MessageManager.event(EventEnum.OFFICIAL_REDPACKET_RECORD);
  }
}
