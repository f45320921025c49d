import { GameEnum } from '../../../core/GameEnum';
import { Global } from '../../../core/Global';
import { ConfigModel } from '../../../core/helpers/ConfigModel';
import type { TbSysOpen } from '../../../core/tables/TbSysOpen';
import type { Dialog } from '../../../kit/display/Dialog';
import { timer } from '../../../kit/time/Timer';
import { UIBase } from '../../../ui/UIBase';
import { UIManager } from '../../../ui/UIManager';
import { SYS_OPEN } from '../terms';

/**
 * What the three popups share. However one goes (by its time, a click beside it, or a hide from elsewhere), its system
 * is open afterwards, and `ended` has run exactly once.
 */
export abstract class SysOpenPopup<V extends Dialog> extends UIBase<V> {
  /** Nothing once the end has run. */
  private _systemId: number | undefined;

  /** Milliseconds after which it ends by itself; else it waits for a click. */
  protected get delay(): number {
    return parseInt(Global.model.user.getGameSetVo('SysOpenDelay')?.value ?? '', 10);
  }

  /** It only tells, and passes. */
  protected readonly isBrief: boolean = false;

  protected abstract fill(row: TbSysOpen | undefined): void;

  protected abstract ended(systemId: number): void;

  /** What is brief, or comes in a fight, leaves the player his sight and his hands, and goes only by itself. */
  protected override addToParent() {
    const isFighting = Global.model.autoPlay.myState === GameEnum.AUTO_FIGHT;
    const isModal = (this._view.isModal = !((isFighting || this.isBrief) && this.delay > 0));
    this._view.mouseEnabled = isModal;
    const hint = this._view.getChildByName('hint');
    if (hint) hint.visible = isModal;
    super.addToParent();
  }

  protected override opened() {
    const { curActSysID, curBaseData } = Global.model.systemPrem;
    this._systemId = curActSysID;
    this.fill(curBaseData);
    if (this.delay > 0) timer.once(this.delay, this, this.hide);
    ConfigModel.playGameSound('opt_13');
  }

  override hide() {
    const systemId = this._systemId;
    this._systemId = undefined;
    timer.clearAll(this);
    super.hide();
    if (systemId === undefined) return;
    UIManager.hide(SYS_OPEN);
    Global.model.systemPrem.setSysOpen(systemId);
    this.ended(systemId);
  }
}

/** A row's `icon` is one name, or two joined by "|": the icon and a picture of the system's name. */
export function iconsOf(row: TbSysOpen | undefined): { icon: string; name: string } {
  const [icon = '', name = ''] = (row?.icon ?? '')
    .split('|')
    .map((file) => file && `${Global.sysIcon}${file}.png`);
  return { icon, name };
}
