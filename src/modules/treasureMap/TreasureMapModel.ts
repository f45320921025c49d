import type { ItemInfo } from '#proto/item';
import { EventEnum } from '../../core/EventEnum';
import { GameEnum } from '../../core/GameEnum';
import { Global } from '../../core/Global';
import { itemInfo } from '../../core/helpers/itemInfo';
import type { Place } from '../../core/helpers/tiles';
import { MessageManager } from '../../core/MessageManager';
import { FindPathManger } from '../../world/path/FindPathManger';
import { DigStatus, LINK_MORE_MAPS, TIP_DUG_ENOUGH, TIP_NO_MAP_HERE, mayDig } from './terms';

const { NONE, SEEK_TREASURE, WAIT_DIG, DIGGING } = DigStatus;
const TIP_NEXT_MAP = 647;
const TIP_UNDER_WAY = 651;

/** The hunt for one treasure: from the opened map to the spot, and the dig there. */
export class TreasureMapModel {
  digStatus: DigStatus = NONE;
  targetMapId = '';
  targetPos: Place | undefined;
  /** The kind of the map that was opened. */
  curType = 0;
  /** The client leads the player to the spot, and he digs as soon as he is there. */
  autoFind = false;
  /** Today's free map has been taken; nothing until the server has told. */
  haveGetFree: boolean | undefined;
  /** Of the last dig: counts by item. */
  award: ReadonlyMap<string, number> = new Map();
  endViewIsShow = false;

  // ---------------------------------------------------------------- maps and their uses

  getConfig(key: string): string {
    return Global.model.tabBase.tbTreasureMapConfigData[key]?.value ?? '';
  }

  /** The common map, and the advanced one. */
  get treasureMapItemId(): string[] {
    return this.getConfig('itemId').split(';');
  }

  get maxUse(): number {
    return Number(this.getConfig('maxUse'));
  }

  getRemindCount(): number {
    const { cangBaoTuUseCount, cangBaoTuExtCount } = Global.model.user.userData!;
    return this.maxUse - cangBaoTuUseCount + cangBaoTuExtCount;
  }

  checkDayCount(mapId: string, withTip = false): boolean {
    const mayGo = mayDig(mapId, Global.model.user.userData!, (key) => this.getConfig(key));
    return passes(mayGo, withTip, TIP_DUG_ENOUGH);
  }

  /** Out of a chamber the next map may lead, too. */
  checkNotInSpecial(withTip = false): boolean {
    return passes(Global.model.scene.checkShow([GameEnum.MAP_COPY_TYPE_TREASURE]), withTip, TIP_NO_MAP_HERE);
  }

  /** By the link of its item. */
  unroll(mapId: string) {
    const { assist, props } = Global.model;
    assist.toLink(Number(props.getItemVoById(mapId)?.openLink[0]), true, [mapId]);
  }

  getMyTreasureMap(): ItemInfo | undefined {
    const { props, tabBase } = Global.model;
    const [common, advanced] = this.treasureMapItemId;
    return [advanced, common, ...Object.keys(tabBase.tbTreasureMapEnterData)]
      .map((id) => props.getItemByID(id))
      .find(Boolean);
  }

  // ---------------------------------------------------------------- the hunt

  get isInTreasureMap(): boolean {
    return this.digStatus > NONE;
  }

  isInActive(withTip = false): boolean {
    if (this.isInTreasureMap && withTip) Global.model.tips.showTip(TIP_UNDER_WAY);
    return this.isInTreasureMap;
  }

  isInFindTreasure(): boolean {
    return this.digStatus === SEEK_TREASURE && this.isOnTargetMap;
  }

  isInWaitOrDigging(): boolean {
    return this.digStatus >= WAIT_DIG && this.isOnTargetMap;
  }

  isInSeekOrWait(): boolean {
    return this.digStatus === SEEK_TREASURE || this.digStatus === WAIT_DIG;
  }

  private get isOnTargetMap(): boolean {
    return Global.model.scene.currentMapID === this.targetMapId;
  }

  private get isOnSpot(): boolean {
    const place = Global.model.entityMgr.getMainChar()?.positionComponent;
    return !!place && place.tile_x === this.targetPos?.x && place.tile_y === this.targetPos.y;
  }

  setDigStatus(status: DigStatus) {
    if (status === this.digStatus) return;
    this.digStatus = status;
    if (status === NONE) Object.assign(this, { targetPos: undefined, targetMapId: '', autoFind: false });
    MessageManager.event(EventEnum.TREASURE_MAP_CHANGE);
  }

  /** Leads to the spot, or digs there. */
  goToTreasure() {
    const { scene, task, treasureMapProxy, user } = Global.model;
    if (user.death) return;
    // Who has left the map since he stood on the spot is brought back first.
    if (this.digStatus === WAIT_DIG && this.isOnTargetMap) return this.setDigStatus(DIGGING);
    if (!this.isInSeekOrWait() || !this.checkNotInSpecial(true)) return;
    if (!this.isOnTargetMap) return treasureMapProxy.openTreasureMap(this.curType);
    scene.delSelObj();
    FindPathManger.ins.stop();
    this.autoFind = true;
    // Who stands there already makes no step at whose end he would dig.
    if (this.isOnSpot) return this.changeDigStatus();
    task.moveToPos(this.targetMapId, this.targetPos!);
  }

  /** The player has come to stand. */
  changeDigStatus() {
    if (!this.targetMapId || !this.targetPos) return;
    this.setDigStatus(!this.isOnSpot ? SEEK_TREASURE : this.autoFind ? DIGGING : WAIT_DIG);
  }

  /** The player walks away from the spot. */
  seekAgain() {
    this.autoFind = false;
    this.setDigStatus(SEEK_TREASURE);
  }

  // ---------------------------------------------------------------- afterwards

  formatReward(): ItemInfo[] {
    return Array.from(this.award, ([id, count]) => itemInfo(id, count));
  }

  nextDig() {
    const { assist, tips } = Global.model;
    if (this.endViewIsShow || this.getRemindCount() <= 0) return;
    tips.showTip(TIP_NEXT_MAP, (yes) => {
      if (!yes) return;
      const map = this.getMyTreasureMap();
      if (map) this.unroll(map.id);
      else assist.toLink(LINK_MORE_MAPS);
    });
  }
}

function passes(isMet: boolean, withTip: boolean, tip: number): boolean {
  if (!isMet && withTip) Global.model.tips.showTip(tip);
  return isMet;
}
