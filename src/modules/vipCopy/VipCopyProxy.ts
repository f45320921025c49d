/*
 * Carries the VIP trial's messages: requests go out as they are called for, and answers end in the
 * model and an event, or in the result window. `init` must run before the first request, or its
 * answer finds no listener.
 */
import * as vip from '#proto/vip';
import { EventEnum } from '../../core/EventEnum';
import { Global } from '../../core/Global';
import { MessageManager } from '../../core/MessageManager';
import { Single, single } from '../../core/single';
import { ClientSocket } from '../../net/ClientSocket';
import { UIManager } from '../../ui/UIManager';
import { DIAMOND_COPY, VIP_COPY_RESULT } from './terms';

export class VipCopyProxy extends Single {
  static get instance(): VipCopyProxy {
    return single(VipCopyProxy);
  }

  init() {
    ClientSocket.listen(vip.SC490_OpenVipTrialPanelSchema, this, this.onFloors);
    ClientSocket.listen(vip.SC492_VipTrialCopyResultSchema, this, this.receive492_VipTrialCopyResult);
  }

  send490_OpenVipTrialPanel() {
    ClientSocket.send(vip.CS490_OpenVipTrialPanelSchema);
  }

  /** `id` is the number of stages that the reward is for. */
  send491_ReceiveVipTrial(ceng: number, id: number) {
    ClientSocket.send(vip.CS491_ReceiveVipTrialSchema, { ceng, id });
  }

  /** For who has left a stage there. False when it is no floor's map. */
  reopenFloor(mapId: string): boolean {
    const stage = Object.values(Global.model.tabBase.vipCopyStages).find((one) => one.mapId === mapId);
    // The floor's id travels as text, one of the forms that `FloorParam` allows.
    if (stage) UIManager.show(DIAMOND_COPY, String(stage.ceng));
    return !!stage;
  }

  private onFloors({ vipTrialData, isSwitchTab }: vip.SC490_OpenVipTrialPanel) {
    // The model comes before the event, because listeners draw from the model and would otherwise
    // show the old progress.
    Global.model.vipCopy.updateVipTrialInfo(vipTrialData);
    MessageManager.event(EventEnum.VIP_TRIAL_INFO, isSwitchTab);
  }

  private receive492_VipTrialCopyResult({ result, rewards }: vip.SC492_VipTrialCopyResult) {
    // The order of the pair is that of the window's `Params`.
    UIManager.show(VIP_COPY_RESULT, [result, rewards]);
  }
}
