import type { Area, Node } from '../kit/display/Node';
import { stage } from '../kit/stage/Stage';

/** 0 is the left or top edge, 1 the middle, 2 the right or bottom edge. */
export type Anchor = 0 | 1 | 2;

interface Place {
  horizontal: Anchor;
  vertical: Anchor;
  x: number;
  y: number;
  /** The stage's safe area when it was placed last. */
  area: Area | undefined;
}

/** Keeps views at their place on the stage while its size changes. */
export class LayoutManager {
  private static readonly _places = new WeakMap<Node, Place>();
  /** Those on the stage. */
  private static readonly _views = new Set<Node>();

  /**
   * Places a view at an anchor of the stage's safe area, moved by the offsets, now and whenever that changes. A child
   * named "mc_bg" gives the size that counts.
   */
  static add(view: Node, horizontal: Anchor = 0, vertical: Anchor = 0, x = 0, y = 0) {
    this._places.set(view, { horizontal, vertical, x, y, area: undefined });
    view.on('display', this, this.enter, [view]);
    view.on('undisplay', this, this.leave, [view]);
    if (view.onStage) this._views.add(view);
    this.place(view);
    stage.on('resize', this, this.onResize);
  }

  static center(view: Node, x = 0, y = 0) {
    this.add(view, 1, 1, x, y);
  }

  static remove(view: Node) {
    this._places.delete(view);
    this._views.delete(view);
    view.off('display', this, this.enter);
    view.off('undisplay', this, this.leave);
  }

  /** Places everything anew. */
  static onResize() {
    for (const view of this._views) this.place(view);
  }

  private static enter(view: Node) {
    this._views.add(view);
    const place = this._places.get(view);
    // What was moved since stays where it is, unless the stage changed while the view was away.
    if (place && place.area !== stage.safeArea) this.place(view);
  }

  private static leave(view: Node) {
    this._views.delete(view);
  }

  private static place(view: Node) {
    const place = this._places.get(view);
    if (!place) return;
    const area = (place.area = stage.safeArea);
    const { width, height } = view.getChildByName('mc_bg') ?? view;
    const at = (anchor: Anchor, space: number, size: number) => ((space - size) / 2) * anchor;
    const x = area.x + at(place.horizontal, area.width, width * view.scaleX);
    const y = area.y + at(place.vertical, area.height, height * view.scaleY);
    view.pos(
      Math.round(x + place.x + view.pivotX * view.scaleX),
      Math.round(y + place.y + view.pivotY * view.scaleY),
    );
  }
}
