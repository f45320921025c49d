import { create } from '@bufbuild/protobuf';
import {
  CS100_TakePlatformGiftSchema,
  PlatformDataSchema,
  PlatformTalkType,
  type SC100_TakePlatformGiftInfo,
  SC100_TakePlatformGiftInfoSchema,
} from '#proto/platform';
import { EventEnum } from '../../core/EventEnum';
import { Global } from '../../core/Global';
import { MessageManager } from '../../core/MessageManager';
import { ClientSocket } from '../../net/ClientSocket';
import { GIFT_TAKEN } from './gifts';
import { ID_MICRO_CLIENT } from './terms';

/** The gifts of the hosting platform. */
export class PlatformProxy {
  init() {
    ClientSocket.listen(SC100_TakePlatformGiftInfoSchema, this, this.takePlatRspd);
  }

  sendTakePlat(type: PlatformTalkType) {
    ClientSocket.send(CS100_TakePlatformGiftSchema, { type });
  }

  /** A gift that was taken has no button. */
  updateButtons() {
    const { user, systemPrem } = Global.model;
    if (user.takePlats?.miniClient) systemPrem.switchSysBtn(ID_MICRO_CLIENT, false);
  }

  private takePlatRspd({ type, status }: SC100_TakePlatformGiftInfo) {
    if (type === PlatformTalkType.miniClient && status === GIFT_TAKEN) {
      (Global.model.user.userData!.platformData ??= create(PlatformDataSchema)).miniClient = true;
      this.updateButtons();
    }
    MessageManager.event(EventEnum.PLATFORM_INFO);
  }
}
