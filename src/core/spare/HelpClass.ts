import type { Handler } from '../../kit/events/Handler';
import { TimeLine } from '../../kit/time/TimeLine';
import { Tween } from '../../kit/time/Tween';
import { Global } from '../Global';
import type { Place } from '../helpers/tiles';
import { Single, single } from '../single';

/** What moves: the position of somebody on the map. */
interface Mover {
  pixel_x: number;
  pixel_y: number;
  height: number;
}

export interface MoveOptions {
  complete?: Handler;
  completeArgs?: unknown[];
  update?: Handler;
  updateArgs?: unknown[];
  /** The camera stays where it is, which is the rule. */
  mapLocked?: boolean;
}

/** Moves somebody over the map; times are in milliseconds. */
export class HelpClass extends Single {
  static get single() {
    return single(HelpClass);
  }

  /** Straight to a point. */
  doPostionTween(target: Mover, end: Place, time: number, options: MoveOptions = {}) {
    const { complete, completeArgs } = options;
    Tween.to(target, { pixel_x: end.x, pixel_y: end.y }, time, {
      replace: true,
      onUpdate: () => moved(target, options),
      onComplete: () => complete?.runWith(completeArgs?.[0]),
    });
  }

  /**
   * To a point in as many steps as there are control points: it arrives with the first, and stays until the
   * time is over.
   */
  doCurveTween(
    target: Mover,
    controls: readonly Place[],
    end: Place,
    time: number,
    options: MoveOptions = {},
  ) {
    Tween.stopAll(target);
    const line = timeLine(() => moved(target, options), options);
    const goal = { pixel_x: end.x, pixel_y: end.y, height: 0 };
    controls.forEach((_, i) => line.label(`bezierPoints${i}`).to(target, goal, time / controls.length));
    line.play();
  }

  /** Up to a height and down again. */
  doHeightTween(target: Mover, peak: number, time: number, options: MoveOptions = {}) {
    const line = timeLine(() => options.update?.runWith(options.updateArgs), options);
    for (const height of [peak, 0]) line.label('0-h').to(target, { height }, time / 2);
    line.play();
  }
}

function timeLine(onLabel: () => void, { complete, completeArgs }: MoveOptions): TimeLine {
  const line = new TimeLine();
  line.onLabel = onLabel;
  line.onComplete = () => {
    line.destroy();
    complete?.runWith(completeArgs);
  };
  return line;
}

function moved({ pixel_x, pixel_y }: Mover, { mapLocked = true, update, updateArgs }: MoveOptions) {
  if (!mapLocked) Global.model.world.syncMap(pixel_x, pixel_y);
  update?.runWith(updateArgs);
}
