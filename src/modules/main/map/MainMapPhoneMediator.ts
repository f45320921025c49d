/*
 * Keeps the map corner of the HUD up to date and opens windows from its buttons. Opening fills in
 * both the text and the buttons; from then on messages drive them, moves and completed maps going
 * to the text, system openings and notices to the buttons. The last tile and map id are
 * remembered, so that a call without a change costs only a comparison.
 */
import { EventEnum } from '../../../core/EventEnum';
import { GameEnum } from '../../../core/GameEnum';
import { Global } from '../../../core/Global';
import { MessageManager } from '../../../core/MessageManager';
import { HongdianManager } from '../../../ui/hongdian/HongdianManager';
import { layers } from '../../../ui/layers';
import { isToStand } from '../../../ui/main/isToStand';
import { UIBase } from '../../../ui/UIBase';
import { UIEnum } from '../../../ui/UIEnum';
import { UIHelper } from '../../../ui/UIHelper';
import { UIManager } from '../../../ui/UIManager';
import { fitText } from '../../../ui/widgets/fitText';
import { MapModel } from '../../../world/map/MapModel';
import { MainMapUI } from './MainMapUI';

/** The corner with the map's name and the player's tile, and the buttons below it. */
export class MainMapPhoneMediator extends UIBase<InstanceType<typeof MainMapUI>> {
  /**
   * NaN equals nothing, itself included, so the first onMove gets past its comparison and writes
   * the text.
   */
  private _prevPosX = NaN;
  private _prevPosY = NaN;
  private _prevMapId = '';

  constructor() {
    super(layers.layHudContainer);
  }

  override get mdrName() {
    return 'MainMapPhoneMediator';
  }

  protected override initMdr() {
    const ui = (this._view = new MainMapUI());
    ui.img_map.on('click', this, () => UIManager.show(UIEnum.LITTLE_MAP));
    ui.btn_set.on('click', this, () => UIManager.show(UIEnum.SET));
    ui.btn_rank.on('click', this, () => Global.model.mainMenu.mainMenuLink(GameEnum.ID_RANK));
    ui.btn_friend.on('click', this, () => openSystem(GameEnum.ID_FRIEND, UIEnum.FRIEND));
    ui.btn_goldRecovery.on('click', this, () => openSystem(GameEnum.ID_GOLD_RECOVERY, UIEnum.GOLD_RECOVERY));
    MessageManager.on(EventEnum.MY_POS_CHANGE, this, this.onMove);
    MessageManager.on(EventEnum.MAP_COMPLETED, this, this.onMove);
    MessageManager.on(EventEnum.SYS_OPEN_NO_PLAY, this, this.showButtons);
    MessageManager.on(EventEnum.NOTICE_OPERATE, this, this.showButtons);
  }

  protected override opened() {
    this.onMove();
    this.showButtons();
  }

  /** It runs in every frame of a walk, and writes only what has changed. */
  private onMove() {
    const { entityMgr, scene, user } = Global.model;
    // Without a main character the tile comes from the login data, whose point is read only in
    // that case.
    const position = entityMgr.getMainChar()?.positionComponent;
    const atLogin = user.data.commonData;
    const x = position?.tile_x ?? atLogin.point!.x;
    const y = position?.tile_y ?? atLogin.point!.y;
    // With `||` an empty map id falls back to the one from login too, which `??` would let
    // through.
    const mapId = MapModel.instance.mapID || atLogin.mapId;
    if (x === this._prevPosX && y === this._prevPosY && mapId === this._prevMapId) return;
    const { label_name, lb_pos } = this._view;
    // A plain step changes only the coordinates. The name is fitted again on another map, or at
    // the next step while the label is still empty, as when mapCfgClient had no entry.
    if (mapId !== this._prevMapId || !label_name.text)
      fitText(label_name, scene.mapCfgClient[mapId]?.name ?? '');
    this._prevPosX = x;
    this._prevPosY = y;
    this._prevMapId = mapId;
    lb_pos.text = `(${x},${y})`;
  }

  private showButtons() {
    const { btn_friend, btn_goldRecovery: gold, btn_rank, btn_set } = this._view;
    const isGoldOpen = Global.model.systemPrem.checkSysOpen(GameEnum.ID_GOLD_RECOVERY);
    btn_set.visible = Global.model.mainMenu.isShowMainMenu;
    btn_rank.visible = isToStand(UIEnum.PEAKRANK);
    btn_friend.visible = isToStand(UIEnum.FRIEND);
    gold.visible = isGoldOpen && isToStand(UIEnum.GOLD_RECOVERY);
    // A closed system is not asked for notices, so its hidden button gets no effect either.
    const hasGold = isGoldOpen && HongdianManager.instance.calls(UIEnum.GOLD_RECOVERY);
    UIHelper.showBtnEffectWithoutRedDot(gold, hasGold, 'RecoveryEffect');
  }
}

function openSystem(systemId: number, window: typeof UIEnum.FRIEND | typeof UIEnum.GOLD_RECOVERY) {
  if (Global.model.systemPrem.checkSysOpen(systemId, true)) UIManager.show(window);
}
