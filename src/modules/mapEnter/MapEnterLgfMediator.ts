import { GameEnum } from '../../core/GameEnum';
import { Global } from '../../core/Global';
import { Lang } from '../../core/Lang';
import { SECOND } from '../../core/timeUnits';
import { Trace } from '../../core/Trace';
import { timer } from '../../kit/time/Timer';
import { Turns } from '../../ui/Turns';
import { UIBase } from '../../ui/UIBase';
import { UIManager } from '../../ui/UIManager';
import type { MoveToTarget } from '../../world/auto/AutoPlay';
import { isKeptFromDungeons } from '../../world/scene/isKeptFromDungeons';
import { MapLevelEnterTipUI } from './MapLevelEnterTipUI';
import type { TbMapEnterLgf } from './tables';

const NAME = 'MapEnterLgfMediator';
const TEXT_COUNT_DOWN = 3473;

/** A row's id; a link passes a list with that in front, and behind it the map, the tile and the monster to go on to. */
type Params = number | string | readonly unknown[];

function goalOf(params: Params): MoveToTarget | undefined {
  const [, targetMap, x, y, targetID] = typeof params === 'object' ? params.map(String) : [];
  const targetType = GameEnum.AUTO_MOVE_KILL;
  return targetMap
    ? { targetType, targetID, targetMap, x: Number(x), y: Number(y), transfer: false }
    : undefined;
}

/** Shows a map that the player is about to enter, and counts down to it. There is no way back: any tap enters. */
export class MapEnterLgfMediator extends UIBase<InstanceType<typeof MapLevelEnterTipUI>, Params> {
  private _entry!: TbMapEnterLgf;
  private _goal: MoveToTarget | undefined;
  private _seconds = 0;

  override get mdrName() {
    return NAME;
  }

  override show(params: Params) {
    const { tabBase, scene, autoPlay } = Global.model;
    const id = Number(typeof params === 'object' ? params[0] : params);
    const entry = tabBase.mapEnterLgfVos[id];
    if (!entry) Trace.warn(`进入地图表没有配置：${id}`);
    else if (entry.mapId === scene.currentMapID) autoPlay.startAutoFight();
    else if (!isKeptFromDungeons()) {
      const show = () => {
        // He may have gone there, or elsewhere, while it waited.
        if (entry.mapId === scene.currentMapID || isKeptFromDungeons()) return;
        this._entry = entry;
        super.show(params);
      };
      // A press in a window has its answer at once: nothing else asks for it there.
      if (UIManager.mainParts.isCovered || Turns.hasOwnWindow) show();
      else Turns.take(this, show, { isExpected: true });
    }
  }

  protected override initMdr() {
    const ui = (this._view = new MapLevelEnterTipUI());
    ui.name = NAME;
    ui.isShowEffect = false;
    this.mobileScaleShow(ui);
    ui.btn_enter.on('click', this, this.enterHandler);
  }

  protected override opened(params: Params) {
    this._goal = goalOf(params);
    const { titlePar, countDown } = this._entry;
    this._view.img_mapname.skin = `${Global.uiModulesPath}ToMap/name/${titlePar}.png`;
    this._view.img_bg.skin = `${Global.uiModulesPath}ToMap/image/${titlePar}.png`;
    Global.dialogHideHandler[NAME] = () => this.enterHandler();
    this.showSeconds(Math.max(countDown, 0));
    if (countDown > 0) timer.loop(SECOND, this, this.tick);
    else this.enterHandler();
  }

  override hide() {
    timer.clearAll(this);
    delete Global.dialogHideHandler[NAME];
    super.hide();
  }

  /** 0 has its second, too. */
  private tick() {
    if (this._seconds > 0) this.showSeconds(this._seconds - 1);
    else this.enterHandler();
  }

  private showSeconds(seconds: number) {
    this._seconds = seconds;
    this._view.lb_text.html = Lang.get(TEXT_COUNT_DOWN, seconds);
  }

  private enterHandler() {
    const { autoPlay, copyProxy } = Global.model;
    copyProxy.sendInCopyMap(this._entry.mapId);
    this.hide();
    if (!this._goal) return;
    // The entry has forgotten whatever he was at. This is for behind it.
    autoPlay.stopMove();
    autoPlay.lastTarget = this._goal;
  }
}
