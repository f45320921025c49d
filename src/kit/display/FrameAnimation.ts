import { loader, type Picture } from '../load/Loader';
import { timer } from '../time/Timer';
import { SheetNode } from './SheetNode';

const defaultInterval = 100;

/**
 * Plays the pictures of an atlas one after another. Events: "complete", after the last one of each run, and
 * "failed" when the atlas could not be loaded.
 */
export class FrameAnimation extends SheetNode {
  /** False for a single run. */
  loop = true;
  private _source = '';
  private _frames: string[] = [];
  private _interval = 0;
  private _atlasInterval = 0;
  private _index = 0;
  private _playing = true;
  private _shown: Picture | undefined;

  constructor() {
    super();
    this.on('display', this, this.schedule);
    this.on('undisplay', this, this.schedule);
  }

  /** Path of the animation's atlas, whose pictures play in their order: "res/atlas/effect/glow.atlas". */
  get source() {
    return this._source;
  }
  set source(value: string) {
    if (value === this._source) return;
    this._source = value;
    this._frames = [];
    this.schedule();
    if (!value) {
      this.skin = '';
      return;
    }
    loader.loadAtlas(value, this, (atlas) => {
      if (this._source !== value || this.destroyed) return;
      if (!atlas) {
        this.event('failed');
        return;
      }
      this._frames = Object.keys(atlas.frames);
      this._atlasInterval = atlas.interval ?? 0;
      this.index = 0;
      this.schedule();
      this.event('loaded');
    });
  }

  /** Milliseconds per picture; the atlas's own interval when 0. */
  get interval() {
    const interval = this._interval || this._atlasInterval;
    return interval < 30 ? defaultInterval : interval;
  }
  set interval(value: number) {
    this._interval = value;
    this.schedule();
  }

  get index() {
    return this._index;
  }
  set index(value: number) {
    this._index = value;
    this.skin = this._frames[value] ?? '';
  }

  play(from = 0, loop = this.loop) {
    this.loop = loop;
    this._playing = true;
    this.index = from;
    this.schedule();
  }

  stop() {
    this._playing = false;
    this.schedule();
  }

  /** Runs only while it is on the stage. */
  private schedule() {
    if (this._playing && this.onStage && this._frames.length > 1) timer.loop(this.interval, this, this.next);
    else timer.clear(this, this.next);
  }

  private next() {
    const last = this._index + 1 >= this._frames.length;
    if (last && !this.loop) this.stop();
    else this.index = last ? 0 : this._index + 1;
    if (last) this.event('complete');
  }

  /** The pictures of an animation are mostly of one size: then nothing around it has to be placed anew. */
  protected override pictureChanged() {
    const { picture, _shown: before } = this;
    this._shown = picture;
    if (picture && picture.width === before?.width && picture.height === before.height)
      this.showFrame(picture.states[0]);
    else super.pictureChanged();
  }

  protected draw() {
    if (!this.picture) return this.show([], () => {});
    this.showFrame(this.picture.states[0]).setSize(this.width || 1e-6, this.height || 1e-6);
  }

  protected override measureWidth() {
    return this.picture?.width ?? 0;
  }
  protected override measureHeight() {
    return this.picture?.height ?? 0;
  }
}
