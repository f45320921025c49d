import type { Node, PointerInput } from '../../kit/display/Node';
import { stage } from '../../kit/stage/Stage';

/**
 * Follows the finger that has pressed a knob, until it lets go or either of them leaves the stage. `move` gets its x in
 * the pixels of the knob's parent, wherever that stands at the moment.
 */
export class HorizontalDrag {
  private _finger: number | undefined;

  constructor(
    private readonly _knob: Node,
    private readonly _move: (x: number) => void,
    private readonly _end: () => void,
  ) {
    _knob.on('down', this, this.pressed);
    _knob.on('undisplay', this, this.stop);
  }

  private pressed({ finger }: PointerInput) {
    if (this._finger !== undefined) return;
    this._finger = finger;
    this.follow('on');
  }

  private moved({ finger, stageX, stageY }: PointerInput) {
    if (finger === this._finger) this._move(this._knob.parent!.globalToLocal(stageX, stageY).x);
  }

  private released({ finger }: PointerInput) {
    if (finger === this._finger) this.stop();
  }

  private stop() {
    if (this._finger === undefined) return;
    this._finger = undefined;
    this.follow('off');
    this._end();
  }

  private follow(how: 'on' | 'off') {
    stage[how]('move', this, this.moved);
    stage[how]('up', this, this.released);
    stage[how]('out', this, this.released);
  }
}
