/*
 * Moves texts leftwards through a strip by one pixel a frame. Up to four entries exist at a time;
 * one that has left on the left is destroyed, and the next step appends another behind the last.
 * The loop ends when the strip leaves the stage or the records run out.
 */
import type { StringIntKeyValue } from '#proto/base';
import { Lang } from '../../core/Lang';
import { build, richText } from '../../kit/display/layout';
import type { Node } from '../../kit/display/Node';
import type { RichText } from '../../kit/display/RichText';
import { timer } from '../../kit/time/Timer';
import { text } from '../../ui/theme';

const TEXT_RESULT = 3351;
const ENTRIES = 4;
const GAP = 20;

/** Runs the latest results through a strip, round and round, until that leaves the stage. */
export class ResultTicker {
  private readonly _entries: RichText[] = [];
  private _records: readonly StringIntKeyValue[] = [];
  private _next = 0;

  constructor(private readonly _strip: Node) {
    _strip.on('undisplay', this, this.stop);
  }

  show(records: readonly StringIntKeyValue[]) {
    // A running strip takes the new records for its next entries; those already on their way stay,
    // and no second loop is started.
    this._records = records;
    if (this._entries.length || !records.length || !this._strip.onStage) return;
    timer.frameLoop(1, this, this.step);
    this.step();
  }

  private step() {
    const { _entries: entries } = this;
    while (entries.length < ENTRIES && this._records.length) this.append();
    if (!entries.length) return this.stop();
    for (const entry of entries) entry.x--;
    if (entries[0].x < -entries[0].width) entries.shift()?.destroy();
  }

  private append() {
    const last = this._entries.at(-1);
    // This also covers a new list shorter than the one before. A single record simply follows
    // itself.
    if (this._next >= this._records.length) this._next = 0;
    const { key, value } = this._records[this._next++];
    const html = Lang.getSafe(TEXT_RESULT, key, value);
    // Behind an entry at 100 that is 80 wide, the next starts at 200.
    const x = last ? last.x + last.width + GAP : 0;
    this._entries.push(
      this._strip.addChild(build(richText({ ...text.caption, wordWrap: false, html, x, y: 10 }))),
    );
  }

  private stop() {
    timer.clear(this, this.step);
    for (const entry of this._entries.splice(0)) entry.destroy();
    this._next = 0;
  }
}
