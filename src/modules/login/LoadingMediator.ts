import { EventEnum } from '../../core/EventEnum';
import { Global } from '../../core/Global';
import { dialogs } from '../../kit/display/DialogManager';
import { Shape } from '../../kit/display/Shape';
import { loader } from '../../kit/load/Loader';
import { stage } from '../../kit/stage/Stage';
import { timer } from '../../kit/time/Timer';
import { LoginLan } from '../../net/login/LoginLan';
import { layers } from '../../ui/layers';
import { UIBase } from '../../ui/UIBase';
import { UIProgressBar } from '../../ui/UIProgressBar';
import { coverStage } from './coverStage';
import { LoadingUI } from './LoadingUI';

const hints = [LoginLan.LOADING_TIP1, LoginLan.LOADING_TIP2, LoginLan.LOADING_TIP3, LoginLan.LOADING_TIP4];

const phases: Record<number, string> = {
  1: '加载游戏主程序...',
  2: '加载进度',
  3: '加载主界面资源...',
  4: '加载场景资源...',
};

/**
 * Covers the stage while the game loads, at the start and on the way to a new map. May be shown with a phase, as
 * `LOADING_TIP` names it later: that event misses a window whose code is still on its way.
 */
export class LoadingMediator extends UIBase<InstanceType<typeof LoadingUI>, number | undefined> {
  private tipStr = phases[2];
  /** The map behind it is being taken apart. */
  private readonly _ground = new Shape();
  private _bar!: UIProgressBar;

  constructor() {
    super(stage);
  }

  protected override initMdr() {
    const ui = (this._view = new LoadingUI());
    ui.zOrder = 2000;
    ui.addChildAt(this._ground, 0);
    // A box that tells of a failure may be faster than this window.
    if (dialogs.topmost) this.setOrder();
    this._bar = new UIProgressBar(ui.box_progress);
    ui.lb_text3.text = '1%';
    ui.lb_refresh.on('click', this, () => Global.reloadPage());
    // The large picture goes each time, and comes late behind all that the map needs.
    for (const picture of [ui.img_far, ui.mc_bg]) picture.on('loaded', this, this.fit);
    stage.on('resize', this, this.fit);
  }

  protected override registerN() {
    this.subscribe(EventEnum.LOAD_PROGRESS, this.updatePro);
    this.subscribe(EventEnum.LOADING_TIP, this.updateLoadingTip);
    this.subscribe(EventEnum.LOADING_ZORDER, this.setOrder);
  }

  protected override showView() {
    super.showView();
    this.fit();
    if (this._params) this.updateLoadingTip(this._params);
    this.updatePro(0);
    layers.layHudContainer.visible = false;
    this._view.img_load.rotation = 0;
    timer.frameLoop(1, this, this.spin);
    timer.loop(3000, this, this.showHint);
    this.showHint();
  }

  override hide() {
    timer.clearAll(this);
    const shown = this.isShow;
    super.hide();
    if (!shown) return;
    // As large as the screen, and the next map is far.
    loader.clear(this._view.mc_bg.skin);
    layers.layHudContainer.visible = true;
  }

  updatePro(progress: number) {
    this._bar.changeValue(progress);
    this._view.lb_text3.text = `${this.tipStr}${Math.floor(progress * 100)}%`;
  }

  /** The new text shows with the next progress. */
  updateLoadingTip(phase: number) {
    this.tipStr = phases[phase] ?? this.tipStr;
  }

  /** Makes room for dialogs above it. */
  setOrder() {
    this._view.zOrder = 999;
  }

  private spin() {
    this._view.img_load.rotation += 10;
  }

  private showHint() {
    this._view.lb_text1.text = hints[Math.round(Math.random() * 3)];
  }

  private fit() {
    const ui = this._view;
    ui.pos(Math.round((stage.width - ui.width) / 2), Math.round((stage.height - ui.height) / 2));
    this._ground.clear().rect(-ui.x, -ui.y, stage.width, stage.height, 0);
    for (const picture of [ui.img_far, ui.mc_bg]) coverStage(picture);
    ui.img_bottomBlack.width = stage.width + 4;
    ui.img_bottomBlack.x = Math.round((ui.box_bottom.width - ui.img_bottomBlack.width) / 2);
    const { y, height } = stage.safeArea;
    ui.box_bottom.y = y + height - ui.y - ui.box_bottom.height;
    ui.img_bottomBlack.height = stage.height - ui.y - ui.box_bottom.y - ui.img_bottomBlack.y;
  }
}
