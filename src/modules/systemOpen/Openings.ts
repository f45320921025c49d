import { EventEnum } from '../../core/EventEnum';
import { GameEnum } from '../../core/GameEnum';
import { Global } from '../../core/Global';
import { removeFrom } from '../../core/helpers/lists';
import { MessageManager } from '../../core/MessageManager';
import type { TbMainMenu } from '../../core/tables/TbMainMenu';
import { OpenType, type TbSysOpen } from '../../core/tables/TbSysOpen';
import type { Image } from '../../kit/display/Image';
import { timer } from '../../kit/time/Timer';
import { Tween } from '../../kit/time/Tween';
import { loadAtlases, loadCode } from '../../ui/loadAtlases';
import { UIManager } from '../../ui/UIManager';
import { UiModel } from '../../ui/UiModel';
import { windows } from '../../ui/windows';
import type { MainBottomPhoneMediator } from '../bottomBar/MainBottomPhoneMediator';
import { SYS_OPEN } from './terms';

// Milliseconds
const FLIGHT = 500;
const PAUSE = 300;

const withPopup: readonly number[] = [OpenType.ICON, OpenType.AVATAR, OpenType.PET];

/** Announces the systems that open: a popup for those that wait together, then each icon flies to its new button. */
export class Openings {
  private readonly _actIngSysIds: number[] = [];
  private _isOpenIngTip = false;
  /** The icons of those that the last popup has told of besides its own. */
  private readonly _beside = new Map<number, Image>();

  constructor() {
    MessageManager.on(EventEnum.SYS_OPEN_PLAY_FLY_ICON, this, this.onSysOpenPlayFlyIconHandler);
    MessageManager.on(EventEnum.SYS_OPEN_PLAY_COMPLETE, this, this.onSysOpenPlayComplete);
    MessageManager.on(EventEnum.UPDATE_STAGE_DISPLAY, this, this.openUnseen);
  }

  /** A system stays closed until its turn has come, and its popup has ended; only a press leads there before. */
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
    const { systemPrem } = Global.model;
    const isWanted = withPopup.includes(openTypeNow()) && !Global.isRest;
    const hasPopup = isWanted && (await loadPopups());
    // Meanwhile the player may have gone away.
    if (systemPrem.curActSysID !== id) return;
    if (!hasPopup || Global.hideUI) return this.openSilently(id);
    UIManager.show(SYS_OPEN);
  }

  private openSilently(id: number) {
    Global.model.systemPrem.setSysOpen(id);
    tellOpened(id);
    this.onSysOpenPlayNext();
  }

  /** Its popup may wait for the end of a fight. Once the player is away, that can last for hours, and all others wait for it. */
  private openUnseen() {
    const id = this.waitingForPopup;
    if (Global.isRest && id) this.openSilently(id);
  }

  private get waitingForPopup(): number {
    const isWaiting = this._isOpenIngTip && !UIManager.isShow(SYS_OPEN);
    return isWaiting ? Global.model.systemPrem.curActSysID : 0;
  }

  /**
   * A press has led there before its turn: it opens with that, and what he has used already is not announced later. A tab
   * leads into its window, which is what the announcement would have told of.
   */
  openNow(id: number) {
    const window = Global.model.tabBase.tbSysOpenData[id]?.mainID;
    if (window && window !== id) this.openNow(window);
    if (id === this.waitingForPopup) return this.openSilently(id);
    if (!removeFrom(this._actIngSysIds, id)) return;
    Global.model.systemPrem.setSysOpen(id);
    tellOpened(id);
  }

  private onSysOpenPlayFlyIconHandler(id: number) {
    const { systemPrem } = Global.model;
    const row = menuRowOf(id);
    const others = [...this._beside];
    this._beside.clear();
    // Each new button moves others, so all come before the first icon takes aim.
    for (const one of [id, ...others.map(([other]) => other)])
      if (menuRowOf(one)) MessageManager.event(EventEnum.SYS_OPEN_NO_PLAY, one);
    for (const [other, icon] of others) {
      fly(other, icon, () => {
        icon.destroy();
        tellOpened(other);
      });
    }
    if (!row || !systemPrem.flyIcon) return this.onSysOpenPlayComplete();
    systemPrem.curSysGroupID = row.groupID || row.id;
    fly(id, systemPrem.flyIcon, () => this.onSysOpenPlayComplete());
  }

  private onSysOpenPlayComplete() {
    const { mainMenu, systemPrem, tabBase } = Global.model;
    const { curActSysID: id, curBaseData, flyIcon } = systemPrem;
    const place = tabBase.tbMainMenuData[systemPrem.curSysGroupID]?.posType;
    flyIcon?.destroy();
    systemPrem.flyIcon = undefined;
    systemPrem.curSysGroupID = 0;
    if (flyIcon && curBaseData?.uishow && place && place !== GameEnum.POS_TYPE_BOTTOM)
      mainMenu.mainMenuLink(id);
    if (id) tellOpened(id);
    timer.once(PAUSE, this, this.onSysOpenPlayNext);
  }

  /** Takes those out of the queue that need no popup of their own: that of the first may tell of them, too. */
  takeAlong(most: number): TbSysOpen[] {
    const { tabBase } = Global.model;
    const rows = this._actIngSysIds
      .map((id): TbSysOpen | undefined => tabBase.tbSysOpenData[id])
      .filter((row) => row?.openType === OpenType.ICON && !row.uishow)
      .slice(0, most) as TbSysOpen[];
    for (const { id } of rows) removeFrom(this._actIngSysIds, id);
    return rows;
  }

  /** Opens one that was taken along. Its icon sets out with that of the first. */
  openBeside(id: number, icon: Image) {
    Global.model.systemPrem.setSysOpen(id);
    this._beside.set(id, icon);
  }
}

/** To the button that leads to the system now. */
function fly(id: number, icon: Image, onEnd: () => void) {
  const { mainMenu } = Global.model;
  const row = menuRowOf(id);
  if (!row) return onEnd();
  const { groupID, posType } = row;
  const buttons = mainMenu.menuBtnObj[posType];
  const isOnBar = posType === GameEnum.POS_TYPE_BOTTOM;
  const button = isOnBar ? bottomBar()?.buttonOf(row.id) : buttons?.[groupID || row.id];
  if (!button) return onEnd();
  // Its own waits unseen for it. A button of the bar may be that of many.
  const landing = row.id === id && !isOnBar ? button : undefined;
  if (landing) landing.alpha = 0;
  const { image } = button;
  const { x, y } = image.localToGlobal(0, 0);
  const scales = { scaleX: image.width / icon.width, scaleY: image.height / icon.height };
  const onComplete = () => {
    if (landing?.destroyed === false) landing.alpha = 1;
    onEnd();
  };
  Tween.to(icon, { x, y, ...scales }, FLIGHT, { onComplete });
}

const openTypeNow = () => Global.model.systemPrem.curBaseData?.openType ?? OpenType.SILENT;

function menuRowOf(id: number): TbMainMenu | undefined {
  const { tabBase } = Global.model;
  return tabBase.tbMainMenuData[tabBase.tbSysOpenData[id]?.mainID];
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
