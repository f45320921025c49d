/*
 * Announces a boss in a small notice on the HUD, with a button that takes the player to him. News
 * of a boss comes in through flushData: a living one is shown once the fight is over, any other
 * news closes the notice. It also closes by itself after three minutes, by its button, or once the
 * player sets out.
 */
import { Global } from '../../../core/Global';
import { box, button, image, label, view } from '../../../kit/display/layout';
import { CloseHandle } from '../../../ui/CloseHandle';
import { layers } from '../../../ui/layers';
import { LayoutManager } from '../../../ui/LayoutManager';
import { gap, text } from '../../../ui/theme';
import { Turns } from '../../../ui/Turns';
import { UIBase } from '../../../ui/UIBase';
import { mainButton } from '../../../ui/widgets/controls';
import { CountDownTimer } from '../../../ui/widgets/CountDownTimer';

const SECONDS_SHOWN = 3 * 60;
const PLACE = { x: -248, y: -280 };

const BossNoticeUI = view(
  'ui.tips.BossNoticeUI',
  box({ width: 250, height: 156, mouseEnabled: true }, [
    image({ skin: 'bigImage/Buff/bg.png', left: 0, right: 0, top: 0, bottom: 0 }),
    label({ name: 'lb_kind', ...text.caption, centerX: 0, y: gap.edge }),
    label({ name: 'lb_name', ...text.heading, centerX: 0, y: gap.edge + gap.line }),
    mainButton({ name: 'btn_go', label: '前 往', centerX: 0, bottom: gap.edge }),
    button({ name: 'btn_close', skin: 'Common/btn_close.png', right: -6, y: -6, width: 40, height: 40 }),
  ]),
);

type Params = [bossId: string, isAlive: boolean];

/** Tells that a boss has appeared, and leads to him. */
export abstract class BossNotice extends UIBase<InstanceType<typeof BossNoticeUI>, Params> {
  /**
   * A subclass sets this only after the constructor here has run, so it can be read in initMdr but
   * not in the constructor.
   */
  protected abstract readonly caption: string;
  private _closing!: CountDownTimer;
  private _transferId = '';

  constructor() {
    super(layers.layHudContainer);
  }

  /**
   * Missing params count like a boss who is not alive.
   */
  override flushData(params?: Params) {
    if (params?.[1]) this.show(params);
    else this.hide();
  }

  /**
   * The notice waits its turn here, and hide has to withdraw it, or it would still come up after
   * its boss is gone.
   */
  override show(params: Params) {
    Turns.afterFight(this, () => super.show(params));
  }

  /** Its boss may have fallen before it came up. */
  override hide() {
    Turns.forget(this);
    super.hide();
  }

  protected override initMdr() {
    const ui = (this._view = new BossNoticeUI());
    ui.lb_kind.text = this.caption;
    this._closing = new CountDownTimer(ui);
    new CloseHandle(this, ui.btn_close);
    ui.btn_go.on('click', this, this.go);
    LayoutManager.add(ui, 2, 2, PLACE.x, PLACE.y);
  }

  protected override opened([bossId]: Params) {
    // A boss that the scene's table doesn't know closes the notice before the countdown starts.
    const boss = Global.model.scene.monsterTemps[bossId];
    if (!boss) return this.hide();
    this._view.lb_name.text = boss.name;
    this._transferId = boss.montransfer_npc;
    this._closing.start(SECONDS_SHOWN, () => this.hide());
  }

  private go() {
    // Without a transfer id the button just closes the notice.
    if (this._transferId) Global.model.task.transferHandel(this._transferId);
    this.hide();
  }
}

export class NewRareBossMediator extends BossNotice {
  protected readonly caption = '稀有首领现身';
}

export class NewFieldBossMediator extends BossNotice {
  protected readonly caption = '野外首领现身';
}
