/*
 * Plays the show that follows a passed trial and then hands over to the rewards. `opened` takes
 * the current trial from the model and starts a chain in which the end of one effect, or a pause,
 * starts the next, up to a fade that ends in `hide`. The trial kept in between marks a running
 * show and decides whether `hide` opens the rewards.
 */
import { EventEnum } from '../../core/EventEnum';
import { GameEnum } from '../../core/GameEnum';
import { Global } from '../../core/Global';
import { ViewTools } from '../../core/helpers/ViewTools';
import { box, dialog } from '../../kit/display/layout';
import type { Node } from '../../kit/display/Node';
import { Ease } from '../../kit/time/Ease';
import { timer } from '../../kit/time/Timer';
import { Tween } from '../../kit/time/Tween';
import { AppModule } from '../../ui/AppModule';
import { CommonEffect } from '../../ui/effects/CommonEffect';
import { UIBase } from '../../ui/UIBase';
import type { TbTrialCopy } from './TbTrialCopy';
import { TrialCopySuccessMediator } from './TrialCopySuccessMediator';

// Milliseconds.
const BEFORE_BURST = 700;
const FADE = 200;

/** Above the middle of the stage, where the player stands. */
const spot = { x: 200, y: 130 } as const;

export const SPassUI = dialog(
  'ui.modules.OfficialCopyTrack.SPassUI',
  box({ width: 400, height: 520 }, [
    box({ name: 'box_effect2', ...spot }),
    box({ name: 'box_effect1', ...spot }),
    box({ name: 'box_effect3', ...spot }),
  ]),
);

/** The grade comes down, shines and bursts; then the rewards show. */
export class TrialCopySPassMediator extends UIBase<InstanceType<typeof SPassUI>> {
  /**
   * Set from the start of the show until `hide`; a second `opened` in that time finds it and
   * leaves the running effects alone.
   */
  private _trial: TbTrialCopy | undefined;
  private readonly _playing: CommonEffect[] = [];

  override get mdrName() {
    return 'TrialCopySPassMediator';
  }

  protected override initMdr() {
    this._view = new SPassUI();
    this._view.isShowEffect = false;
  }

  protected override registerN() {
    ViewTools.setShieldDialogOnSide(this._view, true);
    // On another map the rewards' window would lead out of the wrong dungeon.
    this.subscribe(EventEnum.SWITCH_MAP, () => {
      // This has to go before `hide`, which opens the rewards for whatever trial it still finds
      // here.
      this._trial = undefined;
      this.hide();
    });
  }

  protected override opened() {
    if (this._trial) return;
    const ui = this._view;
    const trial = (this._trial = Global.model.trialCopy.getCurTrial());
    if (!trial) return this.hide();
    const grade = trial.passCondition === GameEnum.TRIAL_CONDITION_S ? 'S' : 'A';
    const fade = () => Tween.to(ui, { alpha: 0 }, FADE, { ease: Ease.circIn, onComplete: () => this.hide() });
    this.play(ui.box_effect1, `11029_${grade}`, () => {
      this.play(ui.box_effect2, '11032_1');
      // The burst waits 700 ms from the end of the grade's effect, not from the end of the shine,
      // which started at the same moment.
      timer.once(BEFORE_BURST, this, () => this.play(ui.box_effect3, String(trial.baoDian), fade));
    });
  }

  private play(holder: Node, name: string, onComplete?: () => void) {
    const effect = holder.addChild(CommonEffect.create());
    this._playing.push(effect);
    effect.createAni(`${Global.uiEffectPath}VIP/${name}`, { loop: false, onComplete });
  }

  override hide() {
    // Taken out before the field is emptied, since the rewards are opened last, after this window
    // has been cleared away.
    const { _trial: trial, _view: ui } = this;
    this._trial = undefined;
    timer.clearAll(this);
    for (const effect of this._playing.splice(0)) effect.recovery();
    super.hide();
    if (!ui) return;
    Tween.stopAll(ui);
    // The fade ends at 0, so without this the view would stay invisible when shown again.
    ui.alpha = 1;
    ViewTools.setShieldDialogOnSide(ui, false);
    if (trial) AppModule.getInstance().showView(TrialCopySuccessMediator, trial);
  }
}
