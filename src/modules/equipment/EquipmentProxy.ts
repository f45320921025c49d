/*
 * Carries the messages for the player's title and his equipment collection between server and
 * model. The request methods only send; the answers arrive in the handlers that `init` registers.
 * A handler writes to the equipment model first and raises its event afterwards, so listeners find
 * the new values there.
 */
import {
  CS660_FengHaoInfoSchema,
  CS661_FengHaoSchema,
  type SC660_FengHaoInfo,
  SC660_FengHaoInfoSchema,
  type SC661_FengHao,
  SC661_FengHaoSchema,
} from '#proto/fenghao';
import {
  CS1960_EquipmentCollectInfoSchema,
  CS1961_EquipmentCollectActivateSchema,
  type SC1960_EquipmentCollectInfo,
  SC1960_EquipmentCollectInfoSchema,
  type SC1961_EquipmentCollectActivate,
  SC1961_EquipmentCollectActivateSchema,
} from '#proto/item';
import { EventEnum } from '../../core/EventEnum';
import { Global } from '../../core/Global';
import { MessageManager } from '../../core/MessageManager';
import { Single, single } from '../../core/single';
import { ClientSocket } from '../../net/ClientSocket';
import { UIManager } from '../../ui/UIManager';
import { COLLECTED } from './tables';
import { GET_EQUIPMENTCOLLECTION_RESULT } from './terms';

export class EquipmentProxy extends Single {
  static get instance(): EquipmentProxy {
    return single(EquipmentProxy);
  }

  /**
   * Has to run before the first request, or the answers find no handler here.
   */
  init() {
    ClientSocket.listen(SC660_FengHaoInfoSchema, this, this.fenghaoInfoRspd);
    ClientSocket.listen(SC661_FengHaoSchema, this, this.fenghaoUpRspd);
    ClientSocket.listen(SC1960_EquipmentCollectInfoSchema, this, this.onECInfo);
    ClientSocket.listen(SC1961_EquipmentCollectActivateSchema, this, this.onActiveEC);
  }

  fenghaoInfoRqst() {
    ClientSocket.send(CS660_FengHaoInfoSchema);
  }

  fenghaoUpRqst() {
    ClientSocket.send(CS661_FengHaoSchema);
  }

  sendGetECInfo() {
    ClientSocket.send(CS1960_EquipmentCollectInfoSchema);
  }

  /**
   * Takes the id of a stage. The model stays as it is until the answer brings the new record.
   */
  sendActiveEC(id: number) {
    ClientSocket.send(CS1961_EquipmentCollectActivateSchema, { id });
  }

  private fenghaoInfoRspd({ fenghaoLv }: SC660_FengHaoInfo) {
    Global.model.equipment.fenghaoLv = fenghaoLv;
    MessageManager.event(EventEnum.FENGHAO_INFO);
  }

  /**
   * Writes the same field as the info answer, but raises an event of its own, so that listeners
   * can tell a rise from a mere report.
   */
  private fenghaoUpRspd({ fenghaoLv }: SC661_FengHao) {
    Global.model.equipment.fenghaoLv = fenghaoLv;
    MessageManager.event(EventEnum.FENGHAO_UP);
  }

  /**
   * A filled list replaces the old one as a whole. An empty one leaves the model untouched and
   * raises no event.
   */
  private onECInfo({ dataList }: SC1960_EquipmentCollectInfo) {
    // On the wire, a list that is left out is an empty one.
    if (!dataList.length) return;
    Global.model.equipment.equipmentCollectInfo = dataList;
    MessageManager.event(EventEnum.EquipmentCollectInfo);
  }

  private onActiveEC({ data }: SC1961_EquipmentCollectActivate) {
    if (!data) return;
    const { equipment: model } = Global.model;
    // Puts the new record in the place of the one with the same id, in a new array. With records
    // 1, 2 and 3, an answer for 2 changes the middle one only; an id that isn't held yet is not
    // added.
    model.equipmentCollectInfo = model.equipmentCollectInfo.map((old) => (old.id === data.id ? data : old));
    // Only the last step of a stage opens the result window. The steps before it just raise the
    // event below. `ecDataResult` is set before the window is shown, so the finished stage is
    // already in the model by then.
    if (data.progress === COLLECTED) {
      model.ecDataResult = model.getEquipmentCollectVoById(data.id);
      UIManager.show(GET_EQUIPMENTCOLLECTION_RESULT);
    }
    MessageManager.event(EventEnum.EquipmentCollectActive, data.id);
  }
}
