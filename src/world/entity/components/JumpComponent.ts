import { Global } from '../../../core/Global';
import type { Place } from '../../../core/helpers/tiles';
import { CompleteState } from '../../../kv3d/display/Display3dMovie';
import { Component } from '../Component';
import { ComponentConst } from '../ComponentConst';
import { PosMoveProxy } from '../PosMoveProxy';
import type { JumpStep } from '../states/jumpScript';

/** How high a leap of one stretch lifts the figure, as a share of its length. */
const ARC = 0.45;

interface Flight {
  readonly steps: readonly JumpStep[];
  readonly onLand: () => void;
  /** A script of several stretches draws its own curve. */
  readonly arc: number;
  /** The running step: its number, where it began, and its milliseconds. */
  index: number;
  from: Place;
  duration: number;
  time: number;
}

/**
 * The entity's way through the air. It goes on whatever state the entity is put into meanwhile: nobody may be left
 * hanging over a cliff.
 */
export class JumpComponent extends Component {
  /** Where the next jump lands. */
  targetTileX = 0;
  targetTileY = 0;
  private _flight: Flight | undefined;

  /** Takes the place of a flight that is under way. */
  fly(steps: readonly JumpStep[], onLand: () => void) {
    const arc = steps.filter(({ isTakeOff }) => !isTakeOff).length === 1 ? ARC : 0;
    const from = this.entity.getCurrent2DPoint();
    this._flight = { steps, onLand, arc, index: 0, from, duration: 0, time: 0 };
    this.entity.getComponent(ComponentConst.STATE, true).isJumping = true;
    this.showGrounded(false);
    this.begin(this._flight);
  }

  /** Ends a flight without a landing, because the entity is about to be put elsewhere. What waited for it is dropped. */
  abort() {
    if (!this._flight) return;
    this._flight = undefined;
    this.showGrounded(true);
    const state = this.entity.getComponent(ComponentConst.STATE, true);
    state.jumpEndFunc = [];
    state.isJumping = false;
    Global.model.systems.findPathSystem.stopEntityMove(this.entity);
  }

  override step() {
    const flight = this._flight;
    if (!flight) return;
    flight.time += Global.model.systems.elapsed;
    // A slow frame may pass several steps.
    while (this._flight === flight) {
      const isOver = flight.time >= flight.duration;
      this.place(flight, isOver ? 1 : flight.time / flight.duration);
      if (!isOver) return;
      flight.time -= flight.duration;
      flight.index++;
      this.begin(flight);
    }
  }

  private begin(flight: Flight) {
    const { entity } = this;
    const step = flight.steps[flight.index];
    if (!step) {
      this._flight = undefined;
      this.showGrounded(true);
      flight.onLand();
      return;
    }
    const motion = entity.getComponent(ComponentConst.MOTION, true);
    motion.playAnimation(step.motion, step.isTakeOff ? CompleteState.HOLD : CompleteState.LOOP);
    flight.duration = step.duration ?? motion.getAnimationTotalDuration(step.motion);
    flight.from = entity.getCurrent2DPoint();
    entity.positionComponent.faceTo(step.through);
  }

  private place({ steps, index, from, arc }: Flight, share: number) {
    const { entity } = this;
    const { through, isTakeOff } = steps[index];
    const { world, systems } = Global.model;
    if (!isTakeOff) {
      const position = entity.positionComponent;
      const dx = through.x - from.x;
      const dy = through.y - from.y;
      position.moveTo(from.x + dx * share, from.y + dy * share);
      entity.renderComponent.char.py = arc * Math.sqrt(dx * dx + dy * dy) * 4 * share * (1 - share);
      if (entity.isCameraObj) world.onPlayerMoveint(position.x, position.y);
      PosMoveProxy.instance.checkBlock(entity);
    }
    systems.areaTriggerSystem.checkClientChangeTriggerArea(entity);
  }

  /** Name and shadow stay away while it is in the air. */
  private showGrounded(isGrounded: boolean) {
    const { entity } = this;
    const { char } = entity.renderComponent;
    char.py = 0;
    const head = entity.getComponent(ComponentConst.HEAD);
    if (head) head.showEffect = isGrounded;
    head?.updatePos();
    const shadow = entity.getComponent(ComponentConst.SHADOW);
    if (shadow) shadow.isShowShadow = isGrounded && char.visible;
    // Others may have neither yet: their soft spot comes with the model.
    else char.enableAnimPlaranShadow = isGrounded && entity.isMain;
    shadow?.updatePos();
  }
}
