import { Global } from '../../../core/Global';
import { Lang } from '../../../core/Lang';
import { timer } from '../../../kit/time/Timer';
import { CloseHandle } from '../../../ui/CloseHandle';
import { layers } from '../../../ui/layers';
import { LayoutManager } from '../../../ui/LayoutManager';
import { Turns } from '../../../ui/Turns';
import { UIBase } from '../../../ui/UIBase';
import { HptipUI } from './HptipUI';

const TEXT_LOW_HEALTH = 3724;
const LINK_HEALER = 35;
/** Milliseconds for which it stays away once it has been closed, and from who is on his way to the healer. */
const QUIET = 3000;
const ON_THE_WAY = 30_000;

/** Warns of low health, and offers the way to the healer. The fight goes on around it. */
export class BloodInsufficientMediator extends UIBase<InstanceType<typeof HptipUI>, void> {
  /** False once his life has risen, also while it waits for its turn. */
  private _isDue = false;

  constructor() {
    super(layers.layHudContainer);
  }

  override get mdrName() {
    return 'BloodInsufficientMediator';
  }

  protected override initMdr() {
    const ui = (this._view = new HptipUI());
    ui.html_text.html = Lang.get(TEXT_LOW_HEALTH);
    new CloseHandle(this, ui.btn_close);
    new CloseHandle(this, ui.btn_cancel);
    ui.btn_sure.on('click', this, this.go);
    ui.btn_select.on('click', this, () => {
      timer.clear(this, this.allow);
      Global.model.tips.isshowHptips = !ui.btn_select.selected;
    });
    LayoutManager.center(ui);
  }

  protected override registerN() {
    this._view.btn_select.selected = false;
  }

  override show() {
    if (Global.model.user.death) return this.hide();
    this._isDue = true;
    Turns.take(this, () => this._isDue && super.show());
  }

  /** A ticked box has cleared the flag already, and then nothing sets it again. */
  override hide() {
    this._isDue = false;
    Turns.withdraw(this);
    super.hide();
    const { tips } = Global.model;
    if (!tips.isshowHptips) return;
    tips.isshowHptips = false;
    timer.once(QUIET, this, this.allow);
  }

  private allow() {
    Global.model.tips.isshowHptips = true;
  }

  private go() {
    Global.model.assist.toLink(LINK_HEALER);
    this.hide();
    if (!this._view.btn_select.selected) timer.once(ON_THE_WAY, this, this.allow);
  }
}
