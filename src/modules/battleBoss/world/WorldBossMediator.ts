import type { JiZhanBossMapInfo, SC178_JiZhanBossInfo } from '#proto/monster';
import { EventEnum } from '../../../core/EventEnum';
import { Global } from '../../../core/Global';
import { UIBase } from '../../../ui/UIBase';
import { firstOf } from '../pageParts';
import { orderMaps } from './mapOrder';
import { WorldBossUI } from './WorldBossUI';

/** The open maps on which bosses of one type live. It may be opened with a type, in a list. */
export class WorldBossMediator extends UIBase<InstanceType<typeof WorldBossUI>> {
  private _curSubtype: number | undefined;
  private _maps: readonly JiZhanBossMapInfo[] = [];

  override get mdrName() {
    return 'WorldBossMediator';
  }

  protected override initMdr() {
    const { list_1 } = (this._view = new WorldBossUI());
    list_1.renderHandler = (cell, index) => (cell.button_name.selected = index === list_1.selectedIndex);
    list_1.selectHandler = (index) => this.ask(index);
  }

  protected override registerN() {
    this.subscribe(EventEnum.WORLDBOSS_INFO, this.informed);
    this.subscribe(EventEnum.UPDATE_LV, this.showMaps);
    this.subscribe(EventEnum.WORLDBOSS_TYPE_INDEX, (type) => {
      // The player may have been quicker.
      if (this._view.list_1.selectedIndex < 0) this.selectType(type);
    });
  }

  protected override opened(params: unknown) {
    const { battleBoss, battleBossProxy } = Global.model;
    this._view.list_1.selectedIndex = -1;
    this._view.list_1.array = battleBoss.worldBossArr;
    const type = Number(firstOf(params));
    // A link may hand on the item that is looked for.
    if (battleBoss.battleBossSubTypeIndex(type) >= 0) this.selectType(type);
    else battleBossProxy.sendGetBossTypeIndex();
  }

  private selectType(subType: number) {
    const index = Math.max(Global.model.battleBoss.battleBossSubTypeIndex(subType), 0);
    this._view.list_1.scrollTo(index);
    this._view.list_1.selectedIndex = index;
  }

  private ask(index: number) {
    const { battleBoss, battleBossProxy } = Global.model;
    this._curSubtype = battleBoss.worldBossArr[index]?.bossType;
    if (this._curSubtype !== undefined) battleBossProxy.sendJiZhanBossInfo(this._curSubtype);
  }

  private informed({ bossSubType, info }: SC178_JiZhanBossInfo) {
    if (bossSubType !== this._curSubtype) return;
    this._maps = info;
    this.showMaps();
    this._view.list_2.scrollTo(0);
  }

  /** Those that the player may enter now stand first. */
  private showMaps() {
    this._view.list_2.array = orderMaps(this._maps);
  }
}
