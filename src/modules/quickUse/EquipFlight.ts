/*
 * Flies a cell from a source point into an equipment slot and, on landing, fills the slot and
 * plays an effect. There are two ways in: a window named by `targetAutoUseMdrName` opens and its
 * slot is polled for, or ONEQIUP_SHOWNEW comes while the piece's page is already shown. Both meet
 * in `fly`, whose tween leads to `onFlyCompleteHandler` and on to `end`. The state of a round
 * lives in the shared `autoUse` model, with `targetAutoUseComplete` as its gate: an opening window
 * lowers it and `end` raises it again.
 */
import { EventEnum } from '../../core/EventEnum';
import { Global } from '../../core/Global';
import { removeFrom } from '../../core/helpers/lists';
import { MessageManager } from '../../core/MessageManager';
import type { Point } from '../../kit/display/Node';
import { loader } from '../../kit/load/Loader';
import { stage } from '../../kit/stage/Stage';
import { timer } from '../../kit/time/Timer';
import { Tween } from '../../kit/time/Tween';
import { PropsView } from '../../ui/cells/PropsView';
import { PropsViewWithToBetter } from '../../ui/cells/PropsViewWithToBetter';
import { playCommonEffect } from '../../ui/effects/commonEffects';
import { gainPoint } from '../../ui/effects/gainPoint';
import { flight, getTargetPropViewByPos } from '../../ui/flightTargets';
import { layers } from '../../ui/layers';
import { UIBase } from '../../ui/UIBase';
import { UIEnum } from '../../ui/UIEnum';
import { UIManager } from '../../ui/UIManager';
import { anyWindow } from '../../ui/windows';

// Milliseconds
const RETRY = 10;
const FLIGHT = 200;
const BEFORE_SUIT_TIP = 300;

/**
 * Counted from 0: the slot is sought on tries 0 to 6. Try 6 is above 5 and drops the source, so
 * try 7 finds none and ends the round.
 */
const RETRIES = 5;
const ORDINARY = -1;
const LANDING = '11035';
/** From a cell's corner to where the pointer holds it, and to where the landing bursts. */
const GRIP = 25;
const MIDDLE = 28;

/** A piece that was put on flies into its slot, at once or when its window opens; a completed suit is announced. */
export class EquipFlight {
  /**
   * The listeners are not taken off again here, so a second instance would answer the same events
   * and fly a second cell.
   */
  constructor() {
    MessageManager.on(UIBase.SHOW, this, this.uiShowHandler);
    MessageManager.on(UIBase.HIDE, this, this.uiHideHandler);
    MessageManager.on(EventEnum.ONEQIUP_SHOWNEW, this, this.onEqiupHandler);
    MessageManager.on(EventEnum.SHOW_EQUIP_SUIT_TIP, this, () =>
      onShowSuitTip(Global.model.autoUse.addSuitIDS),
    );
  }

  private uiShowHandler(window: UIBase) {
    const { autoUse } = Global.model;
    if (!autoUse.targetAutoUseComplete || !isTarget(window)) return;
    autoUse.targetAutoUseComplete = false;
    // A hide that is still pending from the last round would otherwise end this one and destroy
    // its cell.
    timer.clear(this, this.onHideMdrHandler);
    timer.once(RETRY, this, this.onShowMdrHandler, [0]);
  }

  private uiHideHandler(window: UIBase) {
    if (!isTarget(window)) return;
    timer.clear(this, this.onShowMdrHandler);
    timer.once(RETRY, this, this.onHideMdrHandler);
  }

  /** With its window open. */
  private onEqiupHandler(id: string) {
    const { autoUse, props } = Global.model;
    const template = props.equipVos[id];
    if (!template) return;
    const page = autoUse.getEquipMdrNameByType(template.subType);
    const slot = UIManager.isShow(anyWindow(page)) && getTargetPropViewByPos(template.poss[0], page);
    if (!slot) return;
    // He is looking at what he wears at another rebirth level.
    if (slot instanceof PropsViewWithToBetter && slot.zsLv !== template.rct) return this.end();
    // Empty while the piece is in the air, or it would be seen twice; the landing fills the slot
    // again.
    slot.dataSource = undefined;
    this.fly(id, { x: stage.mouseX - GRIP, y: stage.mouseY - GRIP }, slot, template.poss[0]);
  }

  /** Its window has opened; the slot may take a few frames more. */
  private onShowMdrHandler(retry: number) {
    const { autoUse, props, user } = Global.model;
    // Just the first try may read the pointer, which moves on between tries. A source that is
    // already set is kept.
    if (!retry) autoUse.curSourcePos ??= user.isMobile ? gainPoint() : { x: stage.mouseX, y: stage.mouseY };
    const source = autoUse.curSourcePos;
    if (!source) return this.end();
    // Asked for ahead of the landing and not awaited, so a slow load does not hold up the flight.
    void loader.load([`${Global.uiEffectPath}${LANDING}.atlas`], { type: 'atlas' });
    const slot = getTargetPropViewByPos(autoUse.curEquipPos, autoUse.targetAutoUseMdrName ?? '');
    if (slot || retry > RETRIES) autoUse.curSourcePos = undefined;
    if (!slot) return timer.once(RETRY, this, this.onShowMdrHandler, [retry + 1]);
    // Until the landing the slot goes on showing the piece that is being replaced.
    slot.dataSource = props.equipVos[autoUse.oldEquipID];
    this.fly(autoUse.curEquipID, source, slot, autoUse.curEquipPos);
  }

  private fly(id: string, from: Point, slot: PropsView, position: number) {
    const { autoUse, props } = Global.model;
    flight.targetAutoUsePos = autoUse.curEquipPos;
    const cell = Object.assign(new PropsView(), { name: 'flyingPiece', hasName: false, canClick: false });
    cell.dataSource = props.equipVos[id];
    // Listed so that `onHideMdrHandler` can find and destroy the cell if the window closes in
    // mid-flight.
    autoUse.flyProps.push(layers.layTopContainer.addChild(cell.pos(from.x, from.y)));
    const { x, y } = slot.localToGlobal(0, 0);
    Tween.to(cell, { x, y }, FLIGHT, { onComplete: () => this.onFlyCompleteHandler(cell, slot, position) });
  }

  private onFlyCompleteHandler(cell: PropsView, slot: PropsView, position: number) {
    const { autoUse, props } = Global.model;
    const { template } = cell;
    flight.targetAutoUsePos = undefined;
    if (template) {
      const worn = Object.values(props.allEquips).map((pieces) => pieces?.[position]);
      // The worn record, from whichever container has it at this position, is preferred; the bare
      // template stands in when none has the same id.
      slot.dataSource = worn.find((piece) => piece?.id === template.id) ?? template;
      playCommonEffect(layers.layTopContainer, LANDING, cell.x + MIDDLE, cell.y + MIDDLE, { loop: false });
      autoUse.curEquipID = template.id;
    }
    // Taken off the list before it is destroyed, or a later hide would destroy the same cell
    // again.
    removeFrom(autoUse.flyProps, cell);
    cell.destroy();
    this.end();
  }

  /** A flight that is cut short must not keep the next piece from its own. */
  private onHideMdrHandler() {
    timer.clear(this, this.onShowMdrHandler);
    for (const cell of Global.model.autoUse.flyProps.splice(0)) {
      // A tween left running would still call its completion handler, with a destroyed cell.
      Tween.stopAll(cell);
      cell.destroy();
    }
    flight.targetAutoUsePos = undefined;
    this.end();
  }

  private end() {
    const { autoUse } = Global.model;
    // The suits follow from the two pieces, which are forgotten here.
    if (autoUse.curEquipType === ORDINARY)
      timer.once(BEFORE_SUIT_TIP, this, onShowSuitTip, [autoUse.addSuitIDS]);
    autoUse.oldEquipID = autoUse.curEquipID = '';
    autoUse.curSourcePos = undefined;
    // With no target left, a later hide of the same window no longer passes `isTarget`.
    autoUse.targetAutoUseMdrName = undefined;
    autoUse.targetAutoUseComplete = true;
  }
}

function isTarget({ mdrName }: UIBase): boolean {
  // The first test matters when no round is on: a window without a name would otherwise equal the
  // undefined target.
  return !!mdrName && mdrName === Global.model.autoUse.targetAutoUseMdrName;
}

function onShowSuitTip(suitIds: readonly (string | number)[] = []) {
  if (suitIds.length) UIManager.show(UIEnum.SUIT_ACTIVATE_TIP, { array: suitIds });
}
