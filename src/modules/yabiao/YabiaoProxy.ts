/*
 * Carries the escort's messages both ways. The requests return nothing: `init` sets up the
 * listeners, and what the answers tell of the cart and its place lands in `Global.model.yabiao`.
 * Others read it there, most of it after `YABIAO_INFO`. A change of status also announces the
 * start or the end of an escort.
 */
import {
  CS713_GetYabiaoInfoSchema,
  CS714_FlushYabiaoQualitySchema,
  CS715_StartYabiaoSchema,
  CS716_FlyToBiaoCheSchema,
  CS717_AutoYabiaoSchema,
  CS718_GiveupYabiaoSchema,
  CS719_FinishYabiaoSchema,
  type SC713_GetYabiaoInfo,
  SC713_GetYabiaoInfoSchema,
  SC715_StartYabiaoInfoSchema,
  type SC717_AutoYabiaoInfo,
  SC717_AutoYabiaoInfoSchema,
  TaskStatusEnum,
} from '#proto/task';
import { EventEnum } from '../../core/EventEnum';
import { Global } from '../../core/Global';
import { MessageManager } from '../../core/MessageManager';
import { Single } from '../../core/single';
import { ClientSocket } from '../../net/ClientSocket';
import { UIManager } from '../../ui/UIManager';
import { YABIAO } from './terms';

/** The requests of the escort; it keeps `YabiaoModel` as the server tells. The cart's moves are the scene's. */
export class YabiaoProxy extends Single {
  init() {
    ClientSocket.listen(SC713_GetYabiaoInfoSchema, this, this.infoRspd);
    ClientSocket.listen(SC715_StartYabiaoInfoSchema, this, this.startRspd);
    ClientSocket.listen(SC717_AutoYabiaoInfoSchema, this, this.placeRspd);
  }

  // ---------------------------------------------------------------- requests

  getYabiaoInfoRqst() {
    ClientSocket.send(CS713_GetYabiaoInfoSchema);
  }

  refreshYabiaoRqst(isOneKeyFlush: boolean) {
    ClientSocket.send(CS714_FlushYabiaoQualitySchema, { isOneKeyFlush });
  }

  startYabiaoRqst() {
    ClientSocket.send(CS715_StartYabiaoSchema);
  }

  flyToYabiaoRqst() {
    ClientSocket.send(CS716_FlyToBiaoCheSchema);
  }

  /** Asks where the cart is. */
  getBiaocheInfoRqst() {
    ClientSocket.send(CS717_AutoYabiaoSchema);
  }

  giveUpYabiaoRqst() {
    ClientSocket.send(CS718_GiveupYabiaoSchema);
  }

  finishYabiaoRqst() {
    ClientSocket.send(CS719_FinishYabiaoSchema);
  }

  // ---------------------------------------------------------------- what the server tells

  private infoRspd({ quality, count, startTime, status, lost, held }: SC713_GetYabiaoInfo) {
    const { yabiao } = Global.model;
    // Kept before the assignment below overwrites it; without it a change couldn't be told from a
    // repeated answer.
    const before = yabiao.status;
    Object.assign(yabiao, { curQuality: quality, leftCount: count, startTime, status, lost, isHeld: held });
    // On the first answer `before` is undefined, so its status counts as a change: `ACCEPTED`
    // resumes an escort through `began`, another one goes to `ended(false)`.
    if (status !== before) {
      if (status === TaskStatusEnum.ACCEPTED) this.began();
      else this.ended(before === TaskStatusEnum.ACCEPTED);
    }
    // Sent for each answer, whether the status changed or not, since count, quality or loss may
    // differ. The model is up to date by now.
    MessageManager.event(EventEnum.YABIAO_INFO);
  }

  private began() {
    MessageManager.event(EventEnum.YABIAO_START);
    UIManager.hide(YABIAO);
  }

  private ended(wasUnderWay: boolean) {
    // The place belonged to the escort that is over; left standing, `place()` in `feature.ts`
    // would hand it out for the next one.
    Global.model.yabiao.biaochePos = undefined;
    MessageManager.event(EventEnum.YABIAO_END);
    // The first answer comes while the world still loads.
    if (!wasUnderWay) return;
    UIManager.showMainUI();
    MessageManager.event(EventEnum.SHOW_OR_HIDE_MAIN);
  }

  private startRspd() {
    Global.model.autoPlay.startAutoYabiao();
  }

  private placeRspd({ mapId, x, y }: SC717_AutoYabiaoInfo) {
    // No event follows: whoever asked finds the place here on a later look.
    Global.model.yabiao.biaochePos = { mapId, x, y };
  }
}
