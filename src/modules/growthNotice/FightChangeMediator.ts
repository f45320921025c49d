/*
 * Tells a change of combat power and sees that the main screen's number is told in the end. opened
 * measures the change against prePower, shows it, and fades it out after a second. hide then
 * either sends UPDATE_POWER directly or lets sparks fly to the number, whose arrival sends it.
 * Other code may hide the notice early, and the number is still told.
 */
import { EventEnum } from '../../core/EventEnum';
import { Global } from '../../core/Global';
import { MessageManager } from '../../core/MessageManager';
import type { Node } from '../../kit/display/Node';
import { Tween } from '../../kit/time/Tween';
import { FlyUtils } from '../../ui/effects/FlyUtils';
import { layers } from '../../ui/layers';
import { LayoutManager } from '../../ui/LayoutManager';
import { mainPlaces } from '../../ui/main/mainPlaces';
import { UIBase } from '../../ui/UIBase';
import { UIManager } from '../../ui/UIManager';
import { UiModel } from '../../ui/UiModel';
import { FightChangeUI } from './FightChangeUI';

const EFFECT = '10009';
const SPARKS = 30;
/** Of its own size, beside the hero. */
const BESIDE = 0.8;
/** Stage pixels between its middle and the top, where a window has its title. */
const OVER_TITLE = 56;
// Milliseconds
const STAY = 1000;
const FADE = 500;

const tellPower = () => MessageManager.event(EventEnum.UPDATE_POWER);

/** By how much the combat power has changed. A gain then flies into the main screen's number, which waits for it. */
export class FightChangeMediator extends UIBase<InstanceType<typeof FightChangeUI>> {
  private _dPower = 0;

  constructor() {
    super(layers.layTopContainer);
  }

  override get mdrName() {
    return 'FightChangeMediator';
  }

  protected override initMdr() {
    this._view = new FightChangeUI();
    this._view.fc_1.on('resize', this, this.centre);
  }

  protected override opened() {
    const { growthNotices, user } = Global.model;
    const { _view: ui } = this;
    const { power } = user.userData!;
    this._dPower = power - growthNotices.prePower;
    if (!this._dPower) return this.hide();
    // Moved on at once, so the next notice counts from here: 1000 to 1200 shows +200, and a fall
    // to 1150 then shows -50, whose sign comes with the number.
    growthNotices.prePower = power;
    ui.fc_1.value = `${this._dPower > 0 ? '+' : ''}${this._dPower}`;
    this.playEffect(ui.box_effect, EFFECT, 0, 0, { loop: false });
    // It would cover what has just been raised in a window, or what he is told.
    const isOverTitle = UIManager.isOccupied || UiModel.isSpokenTo;
    ui.scale = isOverTitle ? 1 : BESIDE;
    // The offset is for the top edge: with a height of 188 it is 56 - 94 = -38, which brings the
    // middle to 56.
    if (isOverTitle) LayoutManager.add(ui, 1, 0, 0, OVER_TITLE - ui.height / 2);
    else {
      const { left, bottom, width, height } = mainPlaces.power;
      // Centres the scaled notice on the power's place. It may be the larger of the two: 399.2
      // wide over a place of 300 gives x = -49.6.
      const [x, y] = [(width - ui.width * BESIDE) / 2, (height - ui.height * BESIDE) / 2];
      LayoutManager.add(ui, 0, 2, left + x, -bottom - y);
    }
    ui.alpha = 1;
    // A further change while it shows replaces this fade, so the stay begins anew.
    Tween.to(ui, { alpha: 0 }, FADE, { delay: STAY, replace: true, onComplete: () => this.hide() });
  }

  private centre() {
    const { boxFight, fc_1: digits, width } = this._view;
    // The box ends with its digits, and the rest of the width is shared by both sides: a box 239
    // wide in 499 stands at 130.
    boxFight.width = digits.x - digits.spaceX + digits.width * digits.scaleX;
    boxFight.x = (width - boxFight.width) / 2;
  }

  override hide() {
    // Sparks need a gain, a main screen that isn't covered and a number to fly to. A notice that
    // isn't showing tells nothing when it is hidden.
    if (this.isShow) {
      Tween.stopAll(this._view);
      const number = this._dPower > 0 && !UIManager.mainParts.isCovered && powerNumber();
      if (number) this.flyTo(number);
      else tellPower();
    }
    super.hide();
  }

  private flyTo(number: Node) {
    FlyUtils.flyImg({
      from: this._view.boxFight.localToGlobal(0, 0),
      to: number.localToGlobal(number.width / 2, 0),
      skin: 'Common/guangxiaohong.png',
      count: SPARKS,
      scaled: true,
      onArrive: tellPower,
    });
  }
}

/**
 * Undefined while the main panel or its number doesn't exist; the power is then told without
 * sparks.
 */
function powerNumber(): Node | undefined {
  const panel: (Node & { fc_combatnum?: Node }) | undefined =
    UiModel.allMdr.MainPlayerPhoneMediator?.getView();
  return panel?.fc_combatnum;
}
