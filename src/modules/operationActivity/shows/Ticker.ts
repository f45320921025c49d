import { build, richText } from '../../../kit/display/layout';
import type { Node } from '../../../kit/display/Node';
import type { RichText } from '../../../kit/display/RichText';
import { timer } from '../../../kit/time/Timer';
import { text } from '../../../ui/theme';

const LINES = 6;
const LINE_GAP = 10;
const PIXELS_PER_FRAME = 0.5;

/** Rich texts that rise through a box, over and over. It stops when the box leaves the stage. */
export class Ticker {
  private _texts: readonly string[] = [];
  private _next = 0;
  private readonly _lines: RichText[] = [];

  constructor(private readonly _box: Node) {
    _box.on('undisplay', this, this.clear);
  }

  /** Lines that are under way go on; new texts are read from the place where it stands. */
  show(texts: readonly string[]) {
    this._texts = texts;
    if (!texts.length) return this.clear();
    if (this._lines.length) return;
    for (let i = 0; i < LINES; i++)
      this.append(
        this._box.addChild(build(richText({ ...text.body, width: this._box.width, wordWrap: true }))),
      );
    timer.frameLoop(1, this, this.step);
  }

  private append(line: RichText) {
    const last = this._lines.at(-1);
    if (this._next >= this._texts.length) this._next = 0;
    line.html = this._texts[this._next++];
    line.y = last ? last.y + last.height + LINE_GAP : 0;
    this._lines.push(line);
  }

  private step() {
    for (const line of this._lines) line.y -= PIXELS_PER_FRAME;
    const [first] = this._lines;
    if (first.y >= -first.height) return;
    this._lines.shift();
    this.append(first);
  }

  private clear() {
    timer.clear(this, this.step);
    for (const line of this._lines.splice(0)) line.destroy();
    this._next = 0;
  }
}
