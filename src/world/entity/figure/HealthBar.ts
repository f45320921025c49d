import { Image } from '../../../kit/display/Image';
import { Node } from '../../../kit/display/Node';

/** Stage pixels. */
const LENGTH = 68;
const HEIGHT = 8;
/** Of the frame, on either side of the bar. */
const EDGE = 7;

/** How much life somebody has left, above his head. */
export class HealthBar extends Node {
  private readonly _fill = new Image();

  constructor(isPlayer: boolean) {
    super();
    const ground = new Image();
    ground.skin = 'bigImage/Common/xuetiaoditu.png';
    this._fill.skin = isPlayer ? 'bigImage/Common/xuetiao.png' : 'bigImage/Common/xuetiao02.png';
    this._fill.pos(EDGE, 1).height = HEIGHT - 2;
    this.addChildren(ground, this._fill).size(LENGTH + 2 * EDGE, HEIGHT);
  }

  /** From 0 to 1; never quite empty. */
  set share(share: number) {
    this._fill.width = Math.max(Math.round(LENGTH * share), 1);
  }
}
