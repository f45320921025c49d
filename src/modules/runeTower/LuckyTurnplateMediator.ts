import { EventEnum } from '../../core/EventEnum';
import { Global } from '../../core/Global';
import { WheelPrize } from '../../ui/cells/WheelPrize';
import { CloseHandle } from '../../ui/CloseHandle';
import { UIBase } from '../../ui/UIBase';
import { UiModel } from '../../ui/UiModel';
import { AwaitedAnswer } from '../../ui/widgets/AwaitedAnswer';
import { Spin } from '../../ui/widgets/Spin';
import { FULL_TURN, sectorPlace, turnedTo } from '../../ui/widgets/wheel';
import { LuckyTrunplateUI } from './LuckyTrunplateUI';
import { TIP_NO_DRAW_LEFT, WHEEL_SECTORS } from './tables';

const RADIUS = 186;
const TURNS = 5;
const DURATION = 900;

/** The tower's wheel: each prize of a pool is won once, and then the next pool comes. */
export class LuckyTurnplateMediator extends UIBase<InstanceType<typeof LuckyTrunplateUI>> {
  protected override _loadAssets = [`${UiModel.UI_PATH}LuckyTurnplate.atlas`];
  private _cells: WheelPrize[] = [];
  private _spin!: Spin;
  /** The pool on the wheel. One that the last draw has emptied stays, with its prize under the arrow, until he goes on. */
  private _pool = 0;
  /** All pools are drawn empty. */
  private _isUsedUp = false;
  /** The draws left are not known until the confirmation is answered. */
  private readonly _confirmation = new AwaitedAnswer();

  override get mdrName() {
    return 'LuckyTurnplateMediator';
  }

  protected override initMdr() {
    const { runeTower, runeTowerProxy } = Global.model;
    const ui = (this._view = new LuckyTrunplateUI());
    this.mobileScaleShow(ui);
    this._cells = Array.from({ length: WHEEL_SECTORS }, (_, i) =>
      ui.box_icons.addChild(
        Object.assign(new WheelPrize(), { name: `box_icon${i + 1}` }, sectorPlace(i, WHEEL_SECTORS, RADIUS)),
      ),
    );
    this._spin = new Spin(ui, {
      ask: () => runeTowerProxy.draw(),
      move: (angle) => (ui.img_arrow.rotation = angle % FULL_TURN),
      confirm: () => {
        this._confirmation.begin();
        runeTowerProxy.confirmDraw(runeTower.drawIndex);
      },
    });
    ui.btn_start.on('click', this, this.draw);
    new CloseHandle(this, ui.btn_close);
  }

  protected override registerN() {
    this.subscribe(EventEnum.TIANGUAN_DRAW, this.turn);
    this.subscribe(EventEnum.TIANGUAN_DRAW_INFO, this.fill);
    // The tower's page has asked for it, and may still be waiting.
    this.subscribe(EventEnum.TIANGUAN_INFO, this.fill);
  }

  protected override opened() {
    this._view.img_arrow.rotation = 0;
    this._pool = 0;
    this.fill();
  }

  private fill() {
    const { runereward: pools, lotteryPond, idlist, rewardcount } = Global.model.runeTower;
    const isUsedUp = (this._isUsedUp = lotteryPond > 0 && !pools[lotteryPond]);
    this._pool ||= isUsedUp ? lotteryPond - 1 : lotteryPond;
    const prizes = pools[this._pool]?.rewardValue ?? [];
    const isEmptied = this._pool < lotteryPond;
    this._confirmation.end();
    this._cells.forEach((cell, i) => cell.show(prizes[i], isEmptied || idlist.includes(i + 1)));
    this._view.img_tips.skin = `bigImage/LuckyTurnplate/LuckDrawInfo${isUsedUp ? '02' : ''}.png`;
    this._view.lb_num.text = `剩余${rewardcount}次`;
  }

  private draw() {
    const { runeTower, tips } = Global.model;
    if (this._spin.isBusy || this._confirmation.isWaiting) return;
    if (runeTower.rewardcount) {
      this._pool = 0;
      this.fill();
      this._spin.press();
    } else if (this._isUsedUp) tips.showCommonTip('所有奖池均已抽完');
    else tips.showTip(TIP_NO_DRAW_LEFT);
  }

  private turn() {
    const from = this._view.img_arrow.rotation;
    const angle = ((Global.model.runeTower.drawIndex - 1) * FULL_TURN) / WHEEL_SECTORS;
    this._spin.turn({ from, to: turnedTo(from, angle, TURNS), duration: DURATION });
  }
}
