/*
 * Carries one trap from the server's message to its removal. `start` looks up the kind, then
 * `resetModel` clears what was there, and `init` blocks the tiles and starts the display, at once,
 * after a delay or after an opening effect. `death` only marks the trap, lets the display die and
 * asks for the entity's removal; `destroy` then clears up and may lift the block.
 */
import type { TrapData } from '#proto/common';
import { Global } from '../../../core/Global';
import { Trace } from '../../../core/Trace';
import { timer } from '../../../kit/time/Timer';
import { Component } from '../../entity/Component';
import { GameMapUtils } from '../../map/GameMapUtils';
import { MapModel } from '../../map/MapModel';
import { EFFECT_FOLDER, SkillDisplayUtils } from '../display/SkillDisplayUtils';
import type { SkillEffect } from '../display/SkillEffect';
import { ADD_BLOCK, DEL_BLOCK } from './TRAP_CONFIG';
import { TrapConfigManager } from './TrapConfigManager';
import { type TrapDisplay, trapDisplayOf } from './trapDisplays';
import type { TrapVO } from './TrapVO';

/** What a skill has left on the ground: it shows, and may block routes, until the server takes it away. */
export class TrapComponent extends Component {
  /** Names its block. */
  readonly navId = `Trap_${this.entityKey}`;
  private _model: TrapVO | undefined;
  private _isDead = false;
  private _addEffect: SkillEffect | undefined;
  private _display: TrapDisplay | undefined;

  get delayDeathRemove(): number {
    return this._model?.delayDeathRemove ?? 0;
  }

  /** Starts it as the server has told. One that lies already goes on; it may bar the player now, or no longer. */
  start(data: TrapData) {
    // A repeated message for a living trap renews only its data and its block, so the display
    // doesn't begin again. A dead one starts afresh, and an unknown kind clears what was shown.
    const model = TrapConfigManager.getTrapModelByObject(data);
    if (model && this._model && !this._isDead) return this.onTrapAdd((this._model = model));
    this.resetModel(model);
    this.init();
  }

  resetModel(model: TrapVO | undefined) {
    this.unshowClothes(true);
    // A removal still pending from an earlier death would take away the trap that starts now.
    timer.clear(this.entity, this.entity.remove);
    this._isDead = false;
    this._model = model;
  }

  init() {
    if (!this._model) return;
    this.onTrapAdd(this._model);
    this.showClothes(this._model);
  }

  private onTrapAdd({ initMagicPro, lists, passable }: TrapVO) {
    if (initMagicPro !== ADD_BLOCK) return;
    const { tile_x: x, tile_y: y } = this.entity.positionComponent;
    // `navId` stays the same, so a later message with `passable` set opens the tiles that an
    // earlier one closed.
    const walls = GameMapUtils.getCoordinates(GameMapUtils.getPointsByLayer({ x, y }, lists.ring));
    MapModel.instance.dynamicBlockArea.setSolidsByDynamicBlock(this.navId, !passable, walls);
  }

  private showClothes(model: TrapVO) {
    const { onAddEffect, delayTime } = model;
    const place = this.entity.getCurrent2DPoint();
    // With a delay of 500, the opening effect and the wait start together, and the main display
    // comes after 500 milliseconds. Without a delay it comes when the opening effect ends, or at
    // once if there is none.
    const waits = delayTime > 0;
    this._display = trapDisplayOf(model, place);
    if (onAddEffect) {
      const then = waits ? undefined : () => this.showEffect();
      this._addEffect = SkillDisplayUtils.addSceneEffectById(EFFECT_FOLDER + onAddEffect, place, then);
    }
    if (waits) timer.once(delayTime, this, this.showEffect);
    else if (!onAddEffect) this.showEffect();
  }

  /**
   * `death` stops neither the delay nor the opening effect, so this can still be called for a dead
   * trap.
   */
  private showEffect() {
    if (this._isDead) Trace.log('陷阱被移除');
    else this._display?.show(this.getTopEffectId());
  }

  /** Those who are not on its owner's side may see another effect. */
  getTopEffectId(): string {
    const { topEffect = '', enemyTopEffect, ownerId } = this._model ?? {};
    const { entityMgr, user } = Global.model;
    const trap = this.entity.dataInfo;
    // Empty group and team ids are no match, or all who have none would be on one side.
    const isOurs =
      ownerId === entityMgr.mainCharKey ||
      (!!trap?.group && trap.group === user.data.commonData.group) ||
      (!!trap?.teamId && trap.teamId === user.data.teamId);
    return enemyTopEffect && !isOurs ? enemyTopEffect : topEffect;
  }

  /** The server has taken it away. */
  death() {
    if (this._isDead) return;
    this._isDead = true;
    this._display?.die();
    this.entity.removedelay(Math.max(this.delayDeathRemove, 0));
  }

  /**
   * Forgets both after removing them, so a second call does nothing.
   */
  private unshowClothes(isSilent: boolean) {
    timer.clear(this, this.showEffect);
    this._addEffect?.remove();
    this._display?.remove(isSilent);
    this._addEffect = this._display = undefined;
  }

  override destroy() {
    // One that goes without dying may play its closing effect; a dead one goes silently.
    this.unshowClothes(this._isDead);
    Trace.log('陷阱destroy');
    if (this._model?.finishMagicPro === DEL_BLOCK) {
      MapModel.instance.dynamicBlockArea.setSolidsByDynamicBlock(this.navId, false);
    }
  }
}
