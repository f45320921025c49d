/*
 * Carries the material dungeons' messages to and from the server. Requests go out without waiting;
 * answers are written into the materialCopy model first and then announced by events or by opening
 * the reward window. Nothing is received until init has registered the handlers.
 */
import * as copymap from '#proto/copymap';
import { EventEnum } from '../../core/EventEnum';
import { Global } from '../../core/Global';
import { MessageManager } from '../../core/MessageManager';
import { Single, single } from '../../core/single';
import { ClientSocket } from '../../net/ClientSocket';
import { UIManager } from '../../ui/UIManager';
import { COPY_SETTLE_SWEEP } from './terms';

export class MaterialCopyProxy extends Single {
  static get instance(): MaterialCopyProxy {
    return single(MaterialCopyProxy);
  }

  init() {
    ClientSocket.listen(copymap.SC1990_MaterialCopyInfoSchema, this, this.onMaterialCounts);
    ClientSocket.listen(copymap.SC1992_MaterialCopySuccessOrFailSchema, this, this.onMaterialResult);
    ClientSocket.listen(copymap.SC1996_MaterialCopyInsideInfoSchema, this, this.onMaterialProgress);
    // Takes no mapId of its own: the window claims for the settleMapID that the last result left
    // in the model.
    MessageManager.on(EventEnum.COPY_SETTLED, this, () => UIManager.show(COPY_SETTLE_SWEEP));
  }

  sendMaterialCopyInfo() {
    ClientSocket.send(copymap.CS1990_MaterialCopyInfoSchema);
  }

  sendSweepCopy(mapId: string) {
    ClientSocket.send(copymap.CS1993_MaterialCopySweepSchema, { mapId });
  }

  /** Claims what was won or swept: with `type` 1 twice as much, for gold. */
  sendCopyDouble(mapId: string, type: number) {
    ClientSocket.send(copymap.CS1994_MaterialCopyDoubleSchema, { mapId, type });
  }

  materialBuyCount(mapId: string) {
    ClientSocket.send(copymap.CS1995_MaterialCopyBuyCountSchema, { mapId });
  }

  private onMaterialCounts({ info }: copymap.SC1990_MaterialCopyInfo) {
    for (const { mapId, leftChallengeCount, buyCount, guanKa, areadyKill } of info) {
      const record = Global.model.materialCopy.getCopyUIDataByID(mapId);
      // Writes into the lasting record of the dungeon, so that whoever holds it sees the new
      // counts. Dungeons that the message does not name keep theirs.
      Object.assign(record, { leftChallengeCount, buyCount, guanKa, areadyKill });
    }
    // Raised once after the whole loop, so listeners redraw a single time and with all counts in
    // place.
    if (info.length) MessageManager.event(EventEnum.MATERIAL_COPY_UPDATE);
  }

  private onMaterialProgress(info: copymap.SC1996_MaterialCopyInsideInfo) {
    // Stored before the event, because the tracker's refresh reads it from the model.
    Global.model.materialCopy.materialInfo = info;
    MessageManager.event(EventEnum.COPY_INFO_NOTICE);
  }

  private onMaterialResult({ isSuccess, mapId }: copymap.SC1992_MaterialCopySuccessOrFail) {
    const { materialCopy, scene } = Global.model;
    // Must come before any window opens, since the claim is sent with this id. A failure stores it
    // too, but shows nothing from here.
    materialCopy.settleMapID = mapId;
    if (!isSuccess) return;
    if (scene.curCopy) scene.curCopy.showResult();
    // Who has just swept sees his rewards already.
    else if (!materialCopy.isSweepIng) UIManager.show(COPY_SETTLE_SWEEP);
  }
}
