import { Label, type LabelProps } from '../../kit/display/Label';
import { control } from '../../kit/display/layout';
import { timer } from '../../kit/time/Timer';
import { color, fontSize } from '../theme';

/** Gives the text for this second; an empty one for none. */
export type TimeSource = () => string;

const TICK = 1000;

/**
 * The time under a button. Unlike `CountDown` it asks its source anew every second, and goes on off the stage: a
 * source may have to take its button away. Whoever drops the label calls `stop`.
 */
export class TickingLabel extends Label {
  /** After each reading. */
  onTick: (() => void) | undefined;
  private _source: TimeSource | undefined;

  constructor() {
    super();
    this.fontSize = fontSize.small;
    this.color = color.enough;
    this.bold = true;
    this.align = 'center';
    this.stroke = 2;
    this.strokeColor = color.outline;
  }

  /** Reads at once, and then every second. */
  follow(source: TimeSource) {
    this._source = source;
    timer.loop(TICK, this, this.tick);
    this.tick();
  }

  stop() {
    this._source = undefined;
    timer.clear(this, this.tick);
    this.text = '';
  }

  private tick() {
    const source = this._source;
    const text = source?.() ?? '';
    // The source may have stopped it.
    if (this._source !== source) return;
    this.text = text;
    this.onTick?.();
  }
}

export const tickingLabel = control<TickingLabel, LabelProps>(TickingLabel);
