import { EventEnum } from '../../core/EventEnum';
import { GameEnum } from '../../core/GameEnum';
import { Global } from '../../core/Global';
import { ConfigModel } from '../../core/helpers/ConfigModel';
import { MessageManager } from '../../core/MessageManager';
import { OpenType } from '../../core/tables/TbSysOpen';
import { timer } from '../../kit/time/Timer';
import { Tween } from '../../kit/time/Tween';
import { loadAtlases, loadCode } from '../../ui/loadAtlases';
import type { IconButton } from '../../ui/main/IconButton';
import { UIManager } from '../../ui/UIManager';
import { UiModel } from '../../ui/UiModel';
import { windows } from '../../ui/windows';
import type { MainBottomPhoneMediator } from '../bottomBar/MainBottomPhoneMediator';
import { SYS_OPEN } from './terms';

// Milliseconds
const FLIGHT = 500;
const PAUSE = 300;

const withPopup: readonly number[] = [OpenType.ICON, OpenType.AVATAR, OpenType.PET];

/** Announces the systems that open, one after another: a popup, then its icon flies to the new button. */
export class Openings {
  private readonly _actIngSysIds: number[] = [];
  private _isOpenIngTip = false;
  /** It waits unseen for the icon. */
  private _landing: IconButton | undefined;

  constructor() {
    MessageManager.on(EventEnum.SYS_OPEN_PLAY_FLY_ICON, this, this.onSysOpenPlayFlyIconHandler);
    MessageManager.on(EventEnum.SYS_OPEN_PLAY_COMPLETE, this, this.onSysOpenPlayComplete);
  }

  /** A system stays closed until its turn has come, and its popup has ended. */
  announce(systemIds: readonly number[]) {
    this._actIngSysIds.push(...systemIds);
    if (systemIds.length && !this._isOpenIngTip) this.onSysOpenPlayNext();
  }

  private onSysOpenPlayNext() {
    const { systemPrem, taskProxy } = Global.model;
    const id = this._actIngSysIds.shift();
    this._isOpenIngTip = id !== undefined;
    systemPrem.curActSysID = id ?? 0;
    if (id !== undefined) return void this.playEffectActive(id);
    // The main task may have waited for one of them.
    taskProxy.tryAgain();
  }

  private async playEffectActive(id: number) {
    const { petProxy, systemPrem } = Global.model;
    const openType = systemPrem.curBaseData?.openType ?? OpenType.SILENT;
    const isWanted = withPopup.includes(openType) && !Global.isRest;
    if (isWanted && (await loadPopups()) && !Global.hideUI) {
      UIManager.show(SYS_OPEN);
      ConfigModel.playGameSound('opt_13');
      return;
    }
    systemPrem.setSysOpen(id);
    tellOpened(id);
    // The popup would have called it at its end.
    if (openType === OpenType.PET) petProxy.sendPetOut();
    this.onSysOpenPlayNext();
  }

  private onSysOpenPlayFlyIconHandler(id: number) {
    const { mainMenu, systemPrem, tabBase } = Global.model;
    const row = tabBase.tbMainMenuData[tabBase.tbSysOpenData[id]?.mainID];
    if (!row) return this.onSysOpenPlayComplete();
    systemPrem.curSysGroupID = row.groupID || row.id;
    MessageManager.event(EventEnum.SYS_OPEN_NO_PLAY, id);
    const { flyIcon } = systemPrem;
    const isOnBar = row.posType === GameEnum.POS_TYPE_BOTTOM;
    const button = isOnBar
      ? bottomBar()?.buttonOf(row.id)
      : mainMenu.menuBtnObj[row.posType]?.[systemPrem.curSysGroupID];
    if (!button || !flyIcon) return this.onSysOpenPlayComplete();
    // A button of the bar may be that of many.
    if (row.id === id && !isOnBar) {
      this._landing = button;
      button.alpha = 0;
    }
    // A folded menu shows only its arrow.
    const isFolded = row.posType === GameEnum.POS_TYPE_TOP && !mainMenu.isShowMainMenu;
    const { image } = (isFolded && mainMenu.menuBtnObj[row.posType]?.[GameEnum.ID_ARROW]) || button;
    const { x, y } = image.localToGlobal(0, 0);
    const scales = { scaleX: image.width / flyIcon.width, scaleY: image.height / flyIcon.height };
    Tween.to(flyIcon, { x, y, ...scales }, FLIGHT, { onComplete: () => this.onSysOpenPlayComplete() });
  }

  private onSysOpenPlayComplete() {
    const { mainMenu, systemPrem, tabBase } = Global.model;
    const { curActSysID: id, curBaseData, flyIcon } = systemPrem;
    const place = tabBase.tbMainMenuData[systemPrem.curSysGroupID]?.posType;
    flyIcon?.destroy();
    if (this._landing?.destroyed === false) this._landing.alpha = 1;
    systemPrem.flyIcon = this._landing = undefined;
    systemPrem.curSysGroupID = 0;
    if (flyIcon && curBaseData?.uishow && place && place !== GameEnum.POS_TYPE_BOTTOM)
      mainMenu.mainMenuLink(id);
    if (id) tellOpened(id);
    timer.once(PAUSE, this, this.onSysOpenPlayNext);
  }
}

const bottomBar = () => UiModel.allMdr.MainBottomPhoneMediator as MainBottomPhoneMediator | undefined;

function tellOpened(id: number) {
  MessageManager.event(EventEnum.SYS_OPEN_NO_PLAY, id);
  MessageManager.event(EventEnum.SYS_OPENED, id);
}

/** Beforehand, because a window that fails to load tells nobody, and all later openings would wait for it. */
async function loadPopups(): Promise<boolean> {
  const load = windows.get(SYS_OPEN);
  if (!load) return false;
  const atlas = loadAtlases([`${UiModel.UI_PATH}SysOpen.atlas`]);
  const [type, hasAtlas = true] = await Promise.all([loadCode(load, 'the popups of openings'), atlas]);
  return !!type && hasAtlas;
}
