import { EventEnum } from '../../core/EventEnum';
import { MessageManager } from '../../core/MessageManager';
import { Single, single } from '../../core/single';
import { timer } from '../../kit/time/Timer';
import { MarkedGround } from '../combat/targets/MarkedGround';
import { ComponentConst } from '../entity/ComponentConst';
import type { GameEntity } from '../entity/GameEntity';
import { goOn, isStillMeant, type Walk, walkOf } from '../path/interruptWalk';
import { MainCharStepAside, NEAR, runsIntoDanger, stand } from './nodes/danger';
import { livingPlayer } from './nodes/measures';

/** Milliseconds between two looks at the ground, and from the blow until he goes on. */
const LOOK = 100;
const PAUSE = 600;

/**
 * On an automatic walk no tree minds the ground. Who is led past a boss, or to him, waits beside what that marks, and
 * goes on when the blow has fallen.
 */
export class WaryWalk extends Single {
  static get instance(): WaryWalk {
    return single(WaryWalk);
  }

  private _walk: Walk | undefined;
  private _dangerAt = 0;

  constructor() {
    super();
    MessageManager.on(EventEnum.GROUND_MARKED, this, () => timer.loop(LOOK, this, this.look));
  }

  /** Where he stands now, no walk has ended. */
  get isWaiting(): boolean {
    return !!this._walk;
  }

  private look() {
    const player = livingPlayer();
    if (this._walk) this.wait(player, this._walk);
    else if (player && runsIntoDanger(player)) {
      this._walk = walkOf(player);
      if (this._walk) stand(player);
    }
    if (!this._walk && !MarkedGround.instance.isAnywhere) timer.clear(this, this.look);
  }

  private wait(player: GameEntity | undefined, walk: Walk) {
    if (player && isStillMeant(walk)) {
      if (MarkedGround.instance.near(player.positionComponent, NEAR)) {
        this._dangerAt = timer.currTimer;
        return void MainCharStepAside({ target: player, count: 1, time: 0 });
      }
      // Whom the blow has caught all the same flies, and lies there for a moment.
      const isHeld = player.getComponent(ComponentConst.BUFF)?.canMove === false;
      if (isHeld || timer.currTimer < this._dangerAt + PAUSE) return;
      this._walk = undefined;
      goOn(player, walk);
    } else this._walk = undefined;
  }
}
