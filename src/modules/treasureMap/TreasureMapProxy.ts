/*
 * Carries the treasure map messages between the server and the shared model. Once init has
 * registered the handlers, answers update the free map's state, the target or the last award, and
 * then raise events, lead the player on, open the end window or send him into a dungeon. Two
 * handlers compare with the model's former state, so they read it before they overwrite it.
 */
import * as cangbaotu from '#proto/cangbaotu';
import { EventEnum } from '../../core/EventEnum';
import { Global } from '../../core/Global';
import { sumByKey } from '../../core/helpers/lists';
import { MessageManager } from '../../core/MessageManager';
import { ClientSocket } from '../../net/ClientSocket';
import { UIManager } from '../../ui/UIManager';
import { DigStatus, TREASURE_MAP_END } from './terms';

/** The `enterMapID` of a map that is entered as a dungeon. */
const AS_COPY = 1;

export class TreasureMapProxy {
  init() {
    ClientSocket.listen(cangbaotu.SC3000_CangBaoTuSchema, this, this.treasureMapNpcEnter);
    ClientSocket.listen(cangbaotu.SC3002_OpenCangBaoTuSchema, this, this.treasureMapOpenRspd);
    ClientSocket.listen(cangbaotu.SC3003_ReadEndCangBaoTuToSchema, this, this.barEndRspd);
    ClientSocket.listen(cangbaotu.SC3005_OpenCangBaoTuToGetSchema, this, this.treasureMapEnd);
  }

  treasureMapNpcEnterInit() {
    ClientSocket.send(cangbaotu.CS3000_CangBaoTuSchema);
  }

  getTreasureMapFree() {
    ClientSocket.send(cangbaotu.CS3001_BuyCangBaoTuSchema);
  }

  /**
   * The kind comes from the map's table row at first, and from curType when goToTreasure opens the
   * map again.
   */
  openTreasureMap(openType: number) {
    ClientSocket.send(cangbaotu.CS3002_OpenCangBaoTuSchema, { openType });
  }

  treasureMapBarEnd() {
    ClientSocket.send(cangbaotu.CS3003_ReadEndCangBaoTuToSchema);
  }

  private treasureMapNpcEnter({ freeGet }: cangbaotu.SC3000_CangBaoTu) {
    const { treasureMap } = Global.model;
    // Only a change from false to true means that a map has just been received. On the first
    // answer the field is undefined, so a map taken earlier is not unrolled again. The comparison
    // must come before the assignment below.
    if (treasureMap.haveGetFree === false && freeGet)
      MessageManager.event(EventEnum.GET_TREASURE_MAP, treasureMap.treasureMapItemId[0]);
    treasureMap.haveGetFree = freeGet;
    MessageManager.event(EventEnum.TREASURE_MAP_ENTER);
  }

  private treasureMapOpenRspd({ point, mapId, openType }: cangbaotu.SC3002_OpenCangBaoTu) {
    const { treasureMap } = Global.model;
    // Must be read before the status is set; afterwards it would be true for a first opening as
    // well.
    const hasCompass = treasureMap.isInSeekOrWait();
    Object.assign(treasureMap, { targetPos: point, targetMapId: mapId, curType: openType, autoFind: true });
    treasureMap.setDigStatus(DigStatus.SEEK_TREASURE);
    // The compass starts the walk when it appears. Who was brought here by it has it already.
    if (hasCompass && treasureMap.isInFindTreasure()) treasureMap.goToTreasure();
  }

  /**
   * Does nothing if the map is unknown or is not entered as a dungeon.
   */
  private barEndRspd({ param }: cangbaotu.SC3003_ReadEndCangBaoTuTo) {
    const { copyProxy, tabBase } = Global.model;
    if (tabBase.tbMapPublicData[param]?.enterMapID === AS_COPY) copyProxy.sendInCopyMap(param);
  }

  private treasureMapEnd({ itemNum }: cangbaotu.SC3005_OpenCangBaoTuToGet) {
    // Stored before the window is shown, because the end window builds its list from it through
    // formatReward.
    Global.model.treasureMap.award = sumByKey(itemNum);
    UIManager.show(TREASURE_MAP_END);
  }
}
