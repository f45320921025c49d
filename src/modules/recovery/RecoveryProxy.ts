/*
 * Asks the server for the recoveries on offer and buys them. The reply with the list replaces all
 * counts in the model, while the reply to a purchase replaces those of one activity. Each reply is
 * stored before its event goes out, since the pages redraw from the model.
 */
import {
  CS1208_GetResourceRecoveryLIstSchema,
  CS1209_RecoveryResourceSchema,
  type SC1208_GetResourceRecoveryLIst,
  SC1208_GetResourceRecoveryLIstSchema,
  type SC1209_RecoveryResource,
  SC1209_RecoveryResourceSchema,
} from '#proto/welfare';
import { EventEnum } from '../../core/EventEnum';
import { Global } from '../../core/Global';
import { MessageManager } from '../../core/MessageManager';
import { Single, single } from '../../core/single';
import { ClientSocket } from '../../net/ClientSocket';

export class RecoveryProxy extends Single {
  static get instance(): RecoveryProxy {
    return single(RecoveryProxy);
  }

  init() {
    ClientSocket.listen(SC1208_GetResourceRecoveryLIstSchema, this, this.getresourcelist);
    ClientSocket.listen(SC1209_RecoveryResourceSchema, this, this.refreshrecoverystate);
  }

  resourcelist() {
    ClientSocket.send(CS1208_GetResourceRecoveryLIstSchema);
  }

  /**
   * Sends the count as it comes; keeping it within what is left is up to the caller.
   */
  resourcerecovery(info: { readonly id: number }, count: number) {
    ClientSocket.send(CS1209_RecoveryResourceSchema, { recoveryId: info.id, recoveryNum: count });
  }

  private getresourcelist({ resourcelist }: SC1208_GetResourceRecoveryLIst) {
    const { resourceDic } = Global.model.recovery;
    // An activity missing from the new list must not keep its old counts.
    resourceDic.clear();
    for (const record of resourcelist) resourceDic.set(record.recoveryid, record);
    MessageManager.event(EventEnum.RESOURCE_RECOVERY);
  }

  private refreshrecoverystate({ recoveryInfo }: SC1209_RecoveryResource) {
    // A reply without a record changes nothing and raises no event.
    if (!recoveryInfo) return;
    Global.model.recovery.resourceDic.set(recoveryInfo.recoveryid, recoveryInfo);
    MessageManager.event(EventEnum.REFRESH_RESOURCE_RECOVERY, recoveryInfo);
  }
}
