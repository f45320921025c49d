import {
  CS3059_PrivilegeCardSchema,
  CS3061_PrivilegesRewardSchema,
  type SC3059_PrivilegeCard,
  SC3059_PrivilegeCardSchema,
  SC3061_PrivilegesRewardSchema,
  SC3062_NoticPrivilegesRewardSchema,
} from '#proto/activity';
import { EventEnum } from '../../core/EventEnum';
import { Global } from '../../core/Global';
import { MessageManager } from '../../core/MessageManager';
import { hideNotice, showNotice } from '../../core/notices';
import { Single } from '../../core/single';
import { DAY } from '../../core/timeUnits';
import { timer } from '../../kit/time/Timer';
import { ClientSocket } from '../../net/ClientSocket';
import { NOTICE_BUTTON_15 } from './terms';

/** Milliseconds between two looks whether a privilege has run out. */
const EXPIRY_PERIOD = 1000;

export class PrivilegeProxy extends Single {
  init() {
    ClientSocket.listen(SC3059_PrivilegeCardSchema, this, this.privilegeInfoRspd);
    // They name a card whose gift has been taken, or waits.
    ClientSocket.listen(SC3061_PrivilegesRewardSchema, this, this.getPrivilegeInfo);
    ClientSocket.listen(SC3062_NoticPrivilegesRewardSchema, this, this.getPrivilegeInfo);
  }

  getPrivilegeInfo() {
    ClientSocket.send(CS3059_PrivilegeCardSchema);
  }

  /** The day's gift of a card. */
  claimPrivilegeReward(id: number) {
    ClientSocket.send(CS3061_PrivilegesRewardSchema, { id });
  }

  private privilegeInfoRspd({ privilegeCardData }: SC3059_PrivilegeCard) {
    // A server may tell the days that are left, and no moment.
    for (const card of privilegeCardData)
      if (card.lessDay > 0) card.endTime ||= Global.serverTime + card.lessDay * DAY;
    Global.model.privilege.cards = privilegeCardData;
    MessageManager.event(EventEnum.PRIVILEGE_INFO);
    timer.loop(EXPIRY_PERIOD, this, this.noticeExpiry);
  }

  private noticeExpiry() {
    const { rewardCard } = Global.model;
    if (rewardCard.getPrevilegeExpireList().length) showNotice(NOTICE_BUTTON_15);
    else hideNotice(NOTICE_BUTTON_15);
  }
}
