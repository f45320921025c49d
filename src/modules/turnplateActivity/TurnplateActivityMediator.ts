/*
 * Runs the wheel that multiplies staked gold. `fill` draws the page from the model on each update
 * and picks the stage whose stake and multipliers count; `start` checks the conditions and asks
 * the player before the spin is requested. The server's answer starts `turn`, and `confirm`
 * reports that the result was shown. From then until the next `fill` a new spin is barred, since
 * the counts are still those from before.
 */
import { EventEnum } from '../../core/EventEnum';
import { GameEnum } from '../../core/GameEnum';
import { Global } from '../../core/Global';
import { checkIdEnoughByStr } from '../../core/helpers/requirements';
import { Ease } from '../../kit/time/Ease';
import { HongdianManager } from '../../ui/hongdian/HongdianManager';
import { UIBase } from '../../ui/UIBase';
import { UiModel } from '../../ui/UiModel';
import { AwaitedAnswer } from '../../ui/widgets/AwaitedAnswer';
import { Spin } from '../../ui/widgets/Spin';
import { FULL_TURN, sectorPlace, turnedTo } from '../../ui/widgets/wheel';
import { ResultTicker } from './ResultTicker';
import type { TbTurnplateActivity } from './tables';
import { SECTORS, Tip, TurnplateOpt } from './terms';
import { TurnplateActivityItemUI, TurnplateActivityUI } from './TurnplateActivityUI';

const RADIUS = 160;
const TURNS = 2;
const DURATION = 3000;
const DOT = { x: 94, y: 10 };

/**
 * The index counts from 0: of 8 sectors, index 2 would lie at a quarter turn.
 */
const wonAngle = () => (Global.model.turnplateActivity.turnplateIndex * FULL_TURN) / SECTORS;
/**
 * Answers a tip: a yes leads to the top-up, a no does nothing.
 */
const offerTopUp = (yes: boolean) => yes && Global.model.assist.toLink(GameEnum.LINK_ID_TOP_UP);

/** Top-ups earn spins, and each spin multiplies the gold that is staked on it. */
export class TurnplateActivityMediator extends UIBase<InstanceType<typeof TurnplateActivityUI>> {
  protected override _loadAssets = [`${UiModel.UI_PATH}TurnplateActivity.atlas`];
  private _sectors: InstanceType<typeof TurnplateActivityItemUI>[] = [];
  private _spin!: Spin;
  private _ticker!: ResultTicker;
  /** Of the next spin; after the last, of that one. */
  private _baseData: TbTurnplateActivity | undefined;
  /** From a spin's end until the new counts have come. */
  private readonly _counts = new AwaitedAnswer();

  override get mdrName() {
    return 'TurnplateActivityMediator';
  }

  protected override initMdr() {
    const ui = (this._view = new TurnplateActivityUI());
    const send = (type: number) =>
      Global.model.turnplateActivityProxy.sendTurnplateActivityOpt(ui.mcCheck.selected, type);
    this._sectors = Array.from({ length: SECTORS }, (_, i) =>
      ui.box_nums.addChild(
        Object.assign(
          new TurnplateActivityItemUI(),
          { name: `box_num${i + 1}` },
          sectorPlace(i, SECTORS, RADIUS),
        ),
      ),
    );
    this._ticker = new ResultTicker(ui.mcRadio);
    this._spin = new Spin(ui, {
      ask: () => send(TurnplateOpt.SPIN),
      move: (angle) => (ui.img_arrow.rotation = angle % FULL_TURN),
      confirm: () => {
        // The wait begins before the message goes out, so that its answer cannot come ahead of the
        // wait it ends.
        this._counts.begin();
        ui.img_arrow.rotation = wonAngle();
        send(TurnplateOpt.SHOWN);
      },
    });
    ui.box_turn.on('click', this, this.start);
  }

  protected override registerN() {
    this.subscribe(EventEnum.TURNPLATE_ACTIVITY_UPDATE, this.fill);
    this.subscribe(EventEnum.TURNPLATE_ACTIVITY_OPT, this.turn);
  }

  protected override opened() {
    // The index of an earlier visit is dropped, and the arrow starts at the first sector.
    Global.model.turnplateActivity.turnplateIndex = 0;
    this.inquire(() => Global.model.turnplateActivityProxy.sendTurnplateActivityInfo());
    this.fill();
  }

  private fill() {
    const { turnplateID, rechargeGold, leftCount, needRecharge, recordList } = Global.model.turnplateActivity;
    const stages = Global.model.tabBase.tbTurnplateActivityData;
    // `turnplateID` is the stage last spun: at 0 the next is stage 1, and after the last there is
    // none.
    const next: TbTurnplateActivity | undefined = stages[turnplateID + 1];
    const ui = this._view;
    ui.lb_num.text = rechargeGold;
    ui.fc_start.text = turnplateID;
    ui.lb_start.text = `剩余${leftCount}次`;
    const canSpin = leftCount > 0 && !!next && checkIdEnoughByStr(next.costType, next.costValue);
    HongdianManager.instance.setHongdian(ui.box_turn, canSpin, DOT.x, DOT.y);
    ui.lb_chargenum.text = needRecharge;
    ui.lb_investnum.text = next?.costValue ?? '';
    // Whoever can spin is told the stake, also when no further top-up is asked for.
    ui.box_invest.visible = !!next;
    ui.box_charge.visible = !!next && needRecharge > 0;
    // An update that arrives during a spin must not pull the arrow to its goal early.
    if (!this._spin.isBusy) ui.img_arrow.rotation = wonAngle();
    // When stage 5 was the last, 6 is missing and the wheel goes on showing the multipliers of 5.
    this._baseData = next ?? stages[turnplateID];
    this._sectors.forEach((sector, i) => {
      const multiplier = this._baseData?.lotteryList[i]?.[0];
      // A sector without a multiplier, or with 0, is hidden.
      sector.visible = !!multiplier;
      sector.fc_num.value = multiplier ?? '';
    });
    this._counts.end();
    this._ticker.show(recordList ?? []);
  }

  private start() {
    const { turnplateActivity, tips } = Global.model;
    const { turnplateID, leftCount, needRecharge } = turnplateActivity;
    const stage = this._baseData;
    if (!stage) return turnplateID > 0 && tips.showTip(Tip.ALL_SPUN);
    // Without the second check a press right after a spin would be judged by outdated counts.
    if (this._spin.isBusy || this._counts.isWaiting) return;
    // The checks go from what bars a spin altogether to what the player can mend: no spin and no
    // top-up that would earn one, a spin to be earned by topping up, too little for the stake.
    // Past them all, the spin is pressed only after a yes to the stake.
    if (!leftCount && needRecharge <= 0) tips.showTip(Tip.NO_SPIN);
    else if (!leftCount) tips.showTip(Tip.TOP_UP_MORE, offerTopUp, needRecharge);
    else if (!checkIdEnoughByStr(stage.costType, stage.costValue))
      tips.showTip(Tip.SHORT, offerTopUp, stage.costValue);
    else tips.showTip(Tip.STAKE, (yes) => yes && this._spin.press(), stage.costValue);
  }

  private turn() {
    const { img_arrow, mcCheck } = this._view;
    const from = img_arrow.rotation;
    // A ticked box lets the turn take no time; the same tick goes to the server with each request.
    const duration = mcCheck.selected ? 0 : DURATION;
    this._spin.turn({ from, to: turnedTo(from, wonAngle(), TURNS), duration, ease: Ease.cubicOut });
  }
}
