import { EventEnum } from '../../core/EventEnum';
import { Global } from '../../core/Global';
import { Lang } from '../../core/Lang';
import { CELEBRATED, PromptKind } from '../../core/quickUse';
import type { Node, PointerInput } from '../../kit/display/Node';
import { stage } from '../../kit/stage/Stage';
import { timer } from '../../kit/time/Timer';
import { layers } from '../../ui/layers';
import { LayoutManager } from '../../ui/LayoutManager';
import { Turns } from '../../ui/Turns';
import { UIBase } from '../../ui/UIBase';
import { UIManager } from '../../ui/UIManager';
import { CountDownTimer } from '../../ui/widgets/CountDownTimer';
import { AutoUsePropUI } from './AutoUsePropUI';
import type { AutoUseVo, PromptParams } from './AutoUseVo';
import {
  act,
  decline,
  isHeld,
  isOutdone,
  isSpent,
  isTaskGift,
  offerAgain,
  opensWindow,
  secondsOf,
} from './prompts';

const TEXT_SECONDS_LEFT = 3907;
/** The kind of item that teaches a skill. */
const SKILL_BOOK = 317;

/** The most that finds room there. */
const SCALE = 1.08;

// Milliseconds.
const PUT_ON_PAUSE = 1000;
const UNSEEN_PAUSE = 2000;
const CHECK_DELAY = 100;
const RETEST_DELAY = 500;

/** Shows the prompts of `AutoUsePropModel` one at a time, and closes behind the last. */
export class AutoUsePropModule extends UIBase<InstanceType<typeof AutoUsePropUI>, PromptParams> {
  override readonly isEarly = true;
  private _countDown!: CountDownTimer;
  /** A piece has just been put on, and stays to be seen. */
  private _isPlayEffect = false;
  /** Pieces that left with a stronger one for their slot: another slot may take them. */
  private readonly _nextArr: AutoUseVo[] = [];

  constructor() {
    super(layers.layTopContainer);
  }

  override get mdrName() {
    return 'AutoUsePropModule';
  }

  protected override initMdr() {
    const ui = (this._view = new AutoUsePropUI());
    this.mobileScaleShow(ui, SCALE);
    // Beside the buttons under the map box, and clear of the unfolded menu above and the bottom bar.
    LayoutManager.add(ui, 2, 1, -190, -54);
    ui.prop.hasName = false;
    // The second half of a double click would hit the next prompt, which the player has not seen.
    const onClick = (button: Node, run: () => void) =>
      button.on('click', this, (input?: PointerInput) => {
        if (!stage.pointer.isRepeated(input)) run();
      });
    onClick(ui.btn_use, () => this.useHandler());
    onClick(ui.but_close, () => this.onClose());
    this._countDown = new CountDownTimer(
      ui,
      (seconds) => (ui.lb_time.text = Lang.get(TEXT_SECONDS_LEFT, seconds || 1)),
    );
    this._countDown.waitsForPage = true;
    this._countDown.isHeld = () => !Global.isSocketConnect;
  }

  protected override registerN() {
    this.subscribe(EventEnum.BAG_CHANGE, this.onUpDateItem);
    this.subscribe(EventEnum.FASHION_INFO, this.onUpDateItem);
    this.subscribe(EventEnum.HANDBOOK_UP, () => timer.once(CHECK_DELAY, this, this.onUpDateItem));
    this.subscribe(EventEnum.EQUIP_CHANGE, this.onUpDateEquip);
    this.subscribe(EventEnum.GOLD_EQUIPMENT_UPDATE, this.onUpDateEquip);
    this.subscribe(EventEnum.SHOW_OR_HIDE_MAIN, this.makeWay);
    this.subscribe(EventEnum.SHOW_MDR, this.stepAside);
  }

  /** Queues a prompt. All that come in one frame are looked at together. */
  override show(params: PromptParams) {
    const { autoUse } = Global.model;
    autoUse.appendVo(...params);
    this.takeGifts();
    if (autoUse.curVo) this.showSoon();
  }

  /** What the main task has just given is used or put on at once, without taking the player's time. */
  private takeGifts() {
    const { autoUse } = Global.model;
    const waiting = autoUse.curAutoUseList.slice(this.isShow ? 1 : 0);
    for (const prompt of waiting) {
      if (secondsOf(prompt) === undefined || opensWindow(prompt) || !isTaskGift(prompt)) continue;
      this.serve(prompt);
    }
  }

  /** Without showing it. */
  private serve(prompt: AutoUseVo) {
    if (!isSpent(prompt) && !isOutdone(prompt)) act(prompt);
    this.onTryHide(true, prompt);
    if (this._nextArr.length) timer.once(RETEST_DELAY, this, this.onShowAgain);
  }

  /**
   * Nothing comes up beside a talk or another window, nor in a fight; there, what acts by itself does so without its
   * prompt, whatever stands before it and waits for a press.
   */
  private showSoon() {
    const hasWindow = UIManager.mainParts.isCovered || Turns.hasOwnWindow;
    if (this.isShow || !(mustWait() || hasWindow))
      UIManager.mainParts.whenUncovered(this, () => super.show());
    else timer.once(UNSEEN_PAUSE, this, this.serveUnseen);
  }

  private serveUnseen() {
    const { autoUse } = Global.model;
    autoUse.sort();
    if (!autoUse.curVo) return this.hide();
    const prompt = Turns.isFighting() && autoUse.curAutoUseList.find(actsAlone);
    if (prompt) this.serve(prompt);
    this.showSoon();
  }

  /** For a full window. The queue comes back when that has closed, and led to no other. */
  private makeWay() {
    if (!UIManager.mainParts.isCovered) return;
    this.hide();
    this.showSoon();
  }

  /** What acts by itself does so now, and need not come back. */
  private stepAside() {
    if (!mustWait()) return;
    const prompt = Global.model.autoUse.curVo;
    if (prompt && actsAlone(prompt)) this.useHandler();
    this.hide();
    this.showSoon();
  }

  protected override opened() {
    this._view.visible = false;
    timer.callLater(this, this.onShowItem);
    timer.loop(UNSEEN_PAUSE, this, this.stepAside);
  }

  override hide() {
    for (const pending of [this.onUpDateItem, this.onTryHide, this.stepAside]) timer.clear(this, pending);
    if (this._nextArr.length) timer.once(RETEST_DELAY, this, this.onShowAgain);
    super.hide();
  }

  // ---------------------------------------------------------------- what it shows

  private onShowItem() {
    if (!this.isShow) return;
    // It may have begun while this window was loading.
    if (mustWait()) return this.stepAside();
    const { autoUse } = Global.model;
    this._isPlayEffect = false;
    autoUse.sort();
    const prompt = autoUse.curVo;
    if (!prompt) return this.hide();
    if (isSpent(prompt)) return this.onTryHide(true);
    if (isOutdone(prompt)) return this.onTryHide();
    this.fill(prompt);
    const seconds = secondsOf(prompt);
    this._view.lb_times.visible = seconds !== undefined;
    if (seconds === undefined) this._countDown.stop();
    else this._countDown.start(seconds, () => this.useHandler());
  }

  private fill(prompt: AutoUseVo) {
    const { item, propVo, type } = prompt;
    const ui = this._view;
    const { together } = Global.model.autoUse;
    const isAlone = together.length < 2;
    ui.visible = true;
    ui.title.skin = titleOf(prompt);
    ui.btn_use.label = captionOf(prompt);
    ui.box.visible = isAlone;
    ui.prop.dataSource = item;
    ui.list_pieces.showItems(isAlone ? [] : together.map((one) => one.item));
    ui.lb_baoxiang.text = isAlone ? propVo.name : `${together.length}件更好的装备`;
    ui.lb_baoxiang.color = propVo.color;
    ui.img_halo.tint = parseInt(propVo.color.slice(1), 16);
    ui.box_fight.visible = type === PromptKind.BETTER;
    ui.fc_num.value = together.reduce((sum, { fight }) => sum + fight, 0);
  }

  private onUpDateItem() {
    const prompt = Global.model.autoUse.curVo;
    if (!prompt || this._isPlayEffect) return;
    if (isSpent(prompt)) this.onTryHide(true);
    else this.fill(prompt);
  }

  private onUpDateEquip() {
    const prompt = Global.model.autoUse.curVo;
    if (prompt && !this._isPlayEffect && isOutdone(prompt)) this.onTryHide();
  }

  // ---------------------------------------------------------------- what it does

  private useHandler() {
    if (this._isPlayEffect) return;
    const { autoUse } = Global.model;
    autoUse.sort();
    while (autoUse.curVo && !isHeld(autoUse.curVo)) autoUse.curAutoUseList.shift();
    const prompt = autoUse.curVo;
    if (!prompt) return this.hide();
    for (const other of autoUse.together.slice(1)) {
      this.wear(other);
      this.onTryHide(true, other);
    }
    if (!this.wear(prompt) || prompt.autoUseTip !== CELEBRATED) return this.onTryHide(true, prompt);
    this._isPlayEffect = true;
    autoUse.curSourcePos = this._view.prop.localToGlobal(0, 0);
    timer.once(PUT_ON_PAUSE, this, this.onTryHide, [true, prompt]);
  }

  /** Or does whatever else it offers. What he has read of here need not be shown off. */
  private wear(prompt: AutoUseVo): boolean {
    const isWorn = act(prompt);
    if (isWorn && prompt.autoUseTip !== CELEBRATED) Global.model.autoUse.seenPieces.add(prompt.propVo.id);
    return isWorn;
  }

  private onClose() {
    const { autoUse } = Global.model;
    for (const { item } of autoUse.together) autoUse.decline(item);
    for (const other of autoUse.together.slice(1)) this.onTryHide(false, other);
    this.onTryHide();
  }

  /** Dismisses a prompt, by default the one that shows, and goes on to the next. */
  private onTryHide(isUse = false, prompt = Global.model.autoUse.curVo) {
    const { autoUse } = Global.model;
    if (!prompt) return this.hide();
    const isFirst = prompt === autoUse.curVo;
    const rivals = autoUse.remove(prompt);
    if (isUse) this._nextArr.push(...rivals.filter(isHeld));
    else decline(prompt);
    if (isFirst) this.goOn();
  }

  /** One that was open when a fight began ends in it; the next waits like any other. */
  private goOn() {
    if (!this.isShow || !Turns.isFighting()) return this.onShowItem();
    this.hide();
    this.showSoon();
  }

  private onShowAgain() {
    let prompt = this._nextArr.shift();
    while (prompt && !offerAgain(prompt)) prompt = this._nextArr.shift();
  }
}

/** Somebody talks, another pop-up is there, or the player fights. */
const mustWait = () => Turns.isFighting() || Turns.isTaken;

/** Needs no press. But on a lost line nobody would hear of it: it waits. */
const actsAlone = (prompt: AutoUseVo) =>
  Global.isSocketConnect && secondsOf(prompt) !== undefined && !opensWindow(prompt);

function titleOf({ type, propVo }: AutoUseVo): string {
  if (type === PromptKind.BETTER) return 'GameMain/huodegenghaozhuangbei.png';
  return Number(propVo.subType) === SKILL_BOOK ? 'GameMain/jinnegxuexi.png' : 'GameMain/gongxihuode.png';
}

function captionOf({ type, item, posType, pos, propVo }: AutoUseVo): string {
  const { props } = Global.model;
  if (type === PromptKind.FASHION) return '激 活';
  if (type !== PromptKind.BETTER) return item.id === props.LV_SUIPIAN ? '合 成' : '使 用';
  const isTaken = props.getIsWear(posType - 1, pos, props.getEquipContainerType(propVo));
  return isTaken ? '替 换' : '穿 戴';
}
