import type { Place } from '../../../../core/helpers/tiles';
import { timer } from '../../../../kit/time/Timer';
import type { GameEntity } from '../../../entity/GameEntity';
import type { SkillDisplayActionVO } from '../../skills/SkillDisplayActionVO';
import type { SkillVO } from '../../skills/SkillVO';
import { SkillDisplayUtils } from '../SkillDisplayUtils';

/** Frames that an action lasts which is done at once. */
const SHORT = 5;

/** The cast that a display shows. */
export interface DisplayContext {
  readonly skill: SkillVO;
  readonly caster: GameEntity;
  readonly targets: readonly GameEntity[];
  /** The start point and the target point, in map pixels. */
  readonly sp: Place;
  readonly tp: Place;
  /** Its results wait under this id. */
  readonly realId?: string;
}

export interface ActionListener {
  /** With the variant that it has chosen. */
  onActionStart(action: SkillDisplayActionBase, variant: number): void;
  onActionFinish(action: SkillDisplayActionBase): void;
}

/** One entry of a timeline while it plays. It reports its end once. */
export abstract class SkillDisplayActionBase {
  listener: ActionListener | undefined;
  /** The one that began after it; only the display sets it. */
  next: SkillDisplayActionBase | undefined;
  /** None left: it ends by itself. */
  private _framesLeft = 0;

  constructor(
    readonly model: SkillDisplayActionVO,
    protected readonly cast: DisplayContext,
  ) {}

  abstract begin(): void;

  /** Once a frame, while it plays. */
  run() {
    if (this._framesLeft && !--this._framesLeft) this.finish();
  }

  /** It ends before its time; `destory` follows. */
  breakDisplay() {}

  /** Its own clean-up. Also runs for an entry that never began. */
  protected destory() {}

  /** Those whom its first parameters name. */
  protected choose(): readonly GameEntity[] {
    return SkillDisplayUtils.getActionEntityList(this.model.pars, this.cast.caster, this.cast.targets);
  }

  protected delayFinish() {
    this._framesLeft = SHORT;
  }

  protected finish() {
    this.listener?.onActionFinish(this);
  }

  /** The display ends before this entry began. */
  finallyClear() {
    this.doDestory();
  }

  doDestory() {
    this.destory();
    timer.clearAll(this);
    this.listener = undefined;
  }
}

/** An action that is done at once. */
export abstract class ShortAction extends SkillDisplayActionBase {
  protected abstract act(): void;

  begin() {
    // First: what it does may end the display, which then cancels this.
    this.delayFinish();
    this.act();
  }
}
