import {
  CS3050_YaoShuiInfoSchema,
  CS3051_YaoShuiEatSchema,
  type SC3050_YaoShuiInfo,
  SC3050_YaoShuiInfoSchema,
  type SC3051_YaoShuiEat,
  SC3051_YaoShuiEatSchema,
} from '#proto/yaoshui';
import { EventEnum } from '../../core/EventEnum';
import { Global } from '../../core/Global';
import { MessageManager } from '../../core/MessageManager';
import { Single, single } from '../../core/single';
import { ClientSocket } from '../../net/ClientSocket';

export class FortifiersProxy extends Single {
  static get instance(): FortifiersProxy {
    return single(FortifiersProxy);
  }

  init() {
    ClientSocket.listen(SC3050_YaoShuiInfoSchema, this, this.onEatDanResult);
    ClientSocket.listen(SC3051_YaoShuiEatSchema, this, this.onUsedResult);
  }

  sendFortifiersInfo() {
    ClientSocket.send(CS3050_YaoShuiInfoSchema);
  }

  sendUsedInfo(itemId: string) {
    ClientSocket.send(CS3051_YaoShuiEatSchema, { itemId });
  }

  private onEatDanResult({ yaoShuiData }: SC3050_YaoShuiInfo) {
    Global.model.fortifiers.initDatas(yaoShuiData);
    MessageManager.event(EventEnum.YAOSHUI_INFO);
  }

  private onUsedResult({ yaoShuiData }: SC3051_YaoShuiEat) {
    Global.model.fortifiers.initDatas(yaoShuiData && [yaoShuiData]);
    MessageManager.event(EventEnum.USE_YAOSHUI);
  }
}
