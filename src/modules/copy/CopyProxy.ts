/*
 * Sends the requests to enter and leave dungeons and writes what the server tells into the shared
 * `Global.model.copy`. `init` must run first, since it registers the listeners. Each handler of
 * dungeon progress updates the model and then raises `COPY_INFO_NOTICE`, so those who listen read
 * the new values from the model. The result message takes another path: it may open the entrance
 * again through the dungeon's kind.
 */
import { CS160_InCopyMapSchema, CS161_OutCopyMapSchema } from '#proto/common';
import * as copymap from '#proto/copymap';
import { EventEnum } from '../../core/EventEnum';
import { Global } from '../../core/Global';
import { MessageManager } from '../../core/MessageManager';
import { RevivePlace } from '../../core/RevivePlace';
import { Single, single } from '../../core/single';
import { SECOND } from '../../core/timeUnits';
import { ClientSocket } from '../../net/ClientSocket';
import { getCopyBaseByType } from '../../ui/copy/CopyBase';
import { UIManager } from '../../ui/UIManager';
import { SceneProxy } from '../../world/scene/SceneProxy';

const TIP_ALREADY_THERE = 894;

const notice = () => MessageManager.event(EventEnum.COPY_INFO_NOTICE);

/** Entering, leaving, and what every dungeon tells of itself. */
export class CopyProxy extends Single {
  static get instance(): CopyProxy {
    return single(CopyProxy);
  }

  init() {
    ClientSocket.listen(copymap.SC180_CopyInsideInfoSchema, this, this.onInsideInfo);
    ClientSocket.listen(copymap.SC181_UpdateCopyInsideInfoSchema, this, this.onKills);
    ClientSocket.listen(copymap.SC1067_GateInfoNoticeSchema, this, this.onWave);
    ClientSocket.listen(copymap.SC1069_DataUpdateSchema, this, this.onDataUpdate);
    ClientSocket.listen(copymap.SC1070_CopyChallengeResultSchema, this, this.onLeft);
  }

  /** What `param` means belongs to the dungeon. The answer is a change of the map. */
  sendInCopyMap(mapId: string, param?: string, checkSameMap = false) {
    const { autoPlay, copy, scene, tips } = Global.model;
    // Returns before anything is reset: the player stays where he is, so the information already
    // received must remain valid.
    if (checkSameMap && mapId === scene.currentMapID) return tips.showTip(TIP_ALREADY_THERE);
    autoPlay.lastTarget = undefined;
    // What is known belongs to the dungeon before; the flag stays down until message 180 raises it
    // again.
    copy.copyInfoFlag = false;
    ClientSocket.send(CS160_InCopyMapSchema, { mapId, param });
  }

  sendOutCopyMap() {
    ClientSocket.send(CS161_OutCopyMapSchema, { mapId: Global.model.scene.currentMapID });
  }

  /** After a failure. */
  reviveOrLeave() {
    // The dead ask to be revived at the point and do not leave by this call; only the living send
    // the request to leave.
    const { id, death } = Global.model.user.data.commonData;
    if (death) SceneProxy.instance.myReliveRqst(id, RevivePlace.point);
    else this.sendOutCopyMap();
  }

  /**
   * The way in opens again, but not over a window that he has opened meanwhile, such as by a link of the failure window.
   * Who is away would stand behind it until he comes back.
   */
  private onLeft({ status, mapId }: copymap.SC1070_CopyChallengeResult) {
    const { branchTask, scene } = Global.model;
    // A false `status` and a map without a configuration both end as a falsy value, and the next
    // line stops there.
    const copyType = status && scene.mapCfgClient[mapId]?.copyType;
    if (!copyType) return;
    const kind = getCopyBaseByType(copyType);
    const isBusy = Global.isRest || UIManager.mainParts.isCovered || branchTask.isErrandDone;
    if (kind.leadsBack() && !isBusy) kind.reopenEntrance(copyType, mapId);
  }

  private onInsideInfo(info: copymap.SC180_CopyInsideInfo) {
    const { copy } = Global.model;
    copy.monsterCount = info.monsterCount;
    copy.killNum = info.killCount;
    // 0 means that no end is told here, so an end already known is kept.
    if (info.endTime) copy.endTime = info.endTime;
    // Sent in milliseconds, kept in seconds: 8000 becomes 8.
    copy.overCd = info.overCd / SECOND;
    copy.extraParam = info.extraParam;
    copy.copyInfoFlag = true;
    notice();
  }

  /**
   * The count is a total that replaces the old one, not a number to add.
   */
  private onKills({ killCount }: copymap.SC181_UpdateCopyInsideInfo) {
    Global.model.copy.killNum = killCount;
    notice();
  }

  private onWave({ wave, endTime }: copymap.SC1067_GateInfoNotice) {
    const { copy, scene } = Global.model;
    // Must come before `curMonIndex` is set: the dungeon can then still compare the old wave with
    // the new one. When wave 2 comes, the model still says 1.
    scene.curCopy?.onWave(wave);
    copy.curMonIndex = wave;
    // Unlike in message 180, a 0 is taken over here and clears the former end.
    copy.endTime = endTime;
    notice();
  }

  private onDataUpdate({ killNum }: copymap.SC1069_DataUpdate) {
    Global.model.copy.killNum = killNum;
    notice();
  }
}
