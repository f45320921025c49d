import { Image } from '../../kit/display/Image';
import { loader, type Picture } from '../../kit/load/Loader';
import { GamePath } from '../map/GamePath';
import { MapConst } from '../map/MapConst';

/** A picture of the ground. Its memory goes with it. */
export class RpgTile extends Image {
  /** Until its picture is there, or is known to be missing. */
  isLoading = true;
  private readonly _url: string;
  /** Held from the start: one that is beside the view would lose its memory, and come onto the stage as a black hole. */
  private _held: Picture | undefined;

  constructor(resourceName: string, column: number, row: number) {
    super();
    this.mouseEnabled = false;
    this.pos(column * MapConst.CHUNK_SIZE, row * MapConst.CHUNK_SIZE);
    this._url = GamePath.getGroundPath(resourceName, row, column);
  }

  /**
   * Asking again changes the place in the queue; 0 comes first. A picture that could not be had leaves a gap until then, and
   * is tried anew.
   */
  load(priority: number, done: () => void) {
    if (this.skin) return;
    this.isLoading = true;
    void loader.load(this._url, { type: 'image', priority }).then((picture) => {
      this.isLoading = false;
      if (!picture || this.destroyed || this.skin) return;
      loader.hold((this._held = picture));
      this.skin = this._url;
      done();
    });
  }

  dispose() {
    this.destroy();
    if (this._held) loader.release(this._held);
    loader.cancel(this._url);
    loader.clear(this._url);
  }
}
