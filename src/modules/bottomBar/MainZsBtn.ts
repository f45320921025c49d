/*
 * Shows one HUD button that opens the rebirth window, and works out afresh whether it is visible,
 * which icon it has and whether it glows. Two events and the click itself all lead to `update`,
 * which reads the models; the only state kept here is the flag for the first click. `update`
 * touches `_view`, so `initMdr` has to run before `registerN`.
 */
import { EventEnum } from '../../core/EventEnum';
import { GameEnum } from '../../core/GameEnum';
import { Global } from '../../core/Global';
import { box, view } from '../../kit/display/layout';
import { HongdianManager } from '../../ui/hongdian/HongdianManager';
import { layers } from '../../ui/layers';
import { iconButton } from '../../ui/main/IconButton';
import { isToStand } from '../../ui/main/isToStand';
import { systemIconUrl } from '../../ui/main/MainBtnBase';
import { mainPlaces, menuDot } from '../../ui/main/mainPlaces';
import { UIBase } from '../../ui/UIBase';
import { UIEnum } from '../../ui/UIEnum';
import { UIHelper } from '../../ui/UIHelper';
import { UIManager } from '../../ui/UIManager';

const MainZsBtnUI = view(
  'ui.main.MainOnPhone.MainZsBtnUI',
  box({ ...mainPlaces.rebirth }, [iconButton({ name: 'btn_zhuansheng' })]),
);

/** Around the icon's round face, above its word. */
const glow = { y: 31, dotX: menuDot.x, dotY: menuDot.y };

/** The button of rebirth. Before the first one it glows until it is clicked, and then while there is something to do. */
export class MainZsBtn extends UIBase<InstanceType<typeof MainZsBtnUI>> {
  /**
   * Lives only as long as this instance: a new one counts as not yet clicked.
   */
  private _isFirst = true;

  constructor() {
    super(layers.layHudContainer);
  }

  override get mdrName() {
    return 'MainZsBtn';
  }

  protected override initMdr() {
    this._view = new MainZsBtnUI();
    this._view.btn_zhuansheng.on('click', this, this.onOpenHandel);
  }

  protected override registerN() {
    this.subscribe(EventEnum.NOTICE_OPERATE, this.update);
    this.subscribe(EventEnum.SYS_OPEN_NO_PLAY, this.update);
    // The events tell only of later changes, so the first state is set here.
    this.update();
  }

  private onOpenHandel() {
    UIManager.show(UIEnum.ZhuanSheng);
    // Cleared before `update`, which would otherwise still take the button for unclicked and keep
    // the glow.
    this._isFirst = false;
    this.update();
  }

  /** Nothing is loaded or played while the system is closed. */
  private update() {
    const { systemPrem, tabBase, user } = Global.model;
    const button = this._view.btn_zhuansheng;
    const isOpen = systemPrem.checkSysOpen(GameEnum.ID_ZHUAN_SHENG);
    if (isOpen) button.skin = systemIconUrl(tabBase.tbSysOpenData[GameEnum.ID_ZHUAN_SHENG].icon);
    // Missing `userData` counts the same as a level of 0.
    const isUnknown = this._isFirst && !user.userData?.zhuanshengLv;
    const isLit = isUnknown || HongdianManager.instance.calls(UIEnum.ZhuanSheng);
    button.visible = isUnknown || isToStand(UIEnum.ZhuanSheng);
    UIHelper.showBtnEffect(button, isOpen && isLit, 'ZuoBianTeXiao', glow);
  }
}
