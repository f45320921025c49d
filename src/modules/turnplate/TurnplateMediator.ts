/*
 * Runs the wheel on which the points of top-ups are spent. A press goes through `Spin` to the
 * server; its answer raises `TURNPLATE_OPEN`, which starts the turn towards the prize named in the
 * model. `confirm` then asks for the counts again and has the prize handed out, and the
 * `TURNPLATE_INFO` that follows redraws the page. The prize is thus known before the wheel moves,
 * and the turn merely shows it.
 */
import type { ItemInfo } from '#proto/item';
import { EventEnum } from '../../core/EventEnum';
import { GameEnum } from '../../core/GameEnum';
import { Global } from '../../core/Global';
import { readRewards } from '../../core/helpers/goods';
import { goodsInfo } from '../../core/helpers/itemInfo';
import type { Image } from '../../kit/display/Image';
import { build, image } from '../../kit/display/layout';
import { WheelPrize } from '../../ui/cells/WheelPrize';
import { HongdianManager } from '../../ui/hongdian/HongdianManager';
import { UIBase } from '../../ui/UIBase';
import { Spin } from '../../ui/widgets/Spin';
import { FULL_TURN, sectorPlace, turnedTo } from '../../ui/widgets/wheel';
import { TurnplateType } from './terms';
import { TurnplateUI } from './TurnplateUI';

const RADIUS = 178;
const TURNS = 2;
const DURATION = 900;
const TOP_UP_CUE = 'CommBtnEffect03';

interface Sector {
  prize: ItemInfo;
  cell: WheelPrize;
  /** Lies on it once it is won. */
  shade: Image;
}

/** The wheel of top-ups: each of its prizes is won once. */
export class TurnplateMediator extends UIBase<InstanceType<typeof TurnplateUI>> {
  private _sectors: Sector[] = [];
  private _spin!: Spin;

  override get mdrName() {
    return 'TurnplateMediator';
  }

  protected override initMdr() {
    const { assist, turnplateProxy } = Global.model;
    const ui = (this._view = new TurnplateUI());
    this._spin = new Spin(ui, {
      ask: () => turnplateProxy.turnplateOpen(),
      move: (angle) => this.pointAt(angle),
      confirm() {
        turnplateProxy.getTurnplateInfo();
        turnplateProxy.turnplateComplete();
      },
    });
    ui.btn_turn.on('click', this, this.rqstForTurn);
    ui.btn_topup.on('click', this, () => assist.toLink(GameEnum.LINK_ID_TOP_UP));
    this.initView();
  }

  private initView() {
    // The circle is divided by `maxNum`, not by the length of the award list, so the two settings
    // must agree; a longer list would lay its last prizes over the first.
    const { tabBase, turnplate } = Global.model;
    const { awardTypes, parameter } = tabBase.tbTurnplateConfigData[TurnplateType.CONFIG.AWARDS];
    this._sectors = readRewards(awardTypes, parameter).map((goods, i) => {
      const cell = Object.assign(new WheelPrize(), { scale: 1.2 }, sectorPlace(i, turnplate.maxNum, RADIUS));
      const shade = build(
        image({ skin: 'Turnplate/Select.png', anchorX: 0.5, anchorY: 1, rotation: this.angleOf(i) }),
      );
      this._view.box_props.addChild(cell);
      this._view.box_won.addChild(shade);
      return { prize: goodsInfo(goods), cell, shade };
    });
  }

  protected override registerN() {
    this.subscribe(EventEnum.TURNPLATE_INFO, this.updateView);
    this.subscribe(EventEnum.TURNPLATE_OPEN, this.startTurn);
  }

  protected override opened() {
    this.pointAt(0);
    this.updateView();
    // The page is first drawn from what the model holds; the answer to this request draws it anew.
    Global.model.turnplateProxy.getTurnplateInfo();
  }

  private updateView() {
    const { turnplate, user } = Global.model;
    const ui = this._view;
    ui.lb_remaind_num.text = turnplate.spinsLeft;
    // Past the last row of the table the cost would come out negative, as 0 less the sum so far.
    // With no spin left the label therefore keeps its text.
    if (turnplate.spinsLeft) ui.lb_consume_integral.text = turnplate.getNeedIntegral();
    ui.lb_diamond.text = user.userData?.allRecharge ?? 0;
    for (const { prize, cell, shade } of this._sectors) {
      // Prizes are matched by id alone, so sectors that share an id would be shaded together.
      shade.visible = turnplate.receivedIds.includes(prize.id);
      cell.show(prize, shade.visible);
    }
    HongdianManager.instance.setHongdian(ui.btn_turn, turnplate.canGetAward(), 94, 10);
    this.updateTopup();
  }

  private updateTopup() {
    const { turnplate } = Global.model;
    const { btn_topup: button, lb_remaind_integral: points } = this._view;
    points.text = turnplate.getRemaindIntegral();
    // The button is highlighted while a top-up would help: spins are left, but the points do not
    // reach for the next.
    if (turnplate.spinsLeft && !turnplate.canGetAward())
      this.playEffect(button, TOP_UP_CUE, button.width / 2, button.height / 2, { scaleX: 1.15 });
    else this.removeEffect(TOP_UP_CUE, 0, button);
  }

  private rqstForTurn() {
    const { props, turnplate } = Global.model;
    // The order matters: during a turn the press ends at the first check, before `canGetAward` can
    // show a tip. A free cell in the bag is asked for before the spin is requested.
    if (!this._spin.isBusy && turnplate.canGetAward(true) && props.checkBagCellNum(1)) this._spin.press();
  }

  private startTurn() {
    const ui = this._view;
    const won = this._sectors.findIndex(({ prize }) => prize.id === Global.model.turnplate.curReceivedId);
    const from = ui.img_point.rotation;
    // The dot stays away during the turn; `updateView` decides on it again when the new counts
    // arrive.
    HongdianManager.instance.removeHongdian(ui.btn_turn);
    this.updateTopup();
    this._spin.turn({ from, to: turnedTo(from, this.angleOf(won), TURNS), duration: DURATION });
  }

  private angleOf(sector: number) {
    // With 8 sectors, sector 2 lies at a quarter of a full turn. Prizes, shades and the end of a
    // spin depend on the same count.
    return (sector * FULL_TURN) / Global.model.turnplate.maxNum;
  }

  private pointAt(angle: number) {
    // A turn runs past the full circle: 2.25 turns are stored as a quarter, so the next spin
    // starts from a small angle.
    this._view.img_turn.rotation = this._view.img_point.rotation = angle % FULL_TURN;
  }
}
