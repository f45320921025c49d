/*
 * Moves one content node behind a clipped rectangle by the values of two scroll bars. Nodes added
 * to the panel go into that content node, which is itself a direct child of the panel, as the bars
 * are. A resize of the content or the panel sets the ranges of the bars anew, and a changed bar
 * value shifts the content and fires "scroll".
 */
import { Node, type NodeProps } from './Node';
import { ScrollBar } from './ScrollBar';

export interface PanelProps extends NodeProps {
  /** "vertical" when absent. */
  scroll?: 'vertical' | 'horizontal' | 'both';
  /** Skin of the upright bar; without one it is not seen and still scrolls by drag. */
  vScrollBarSkin?: string;
  elastic?: number;
}

/** Shows a part of what it holds and scrolls the rest. Its children live in `content`. */
export class Panel extends Node {
  readonly content: Node;
  readonly vScrollBar = new ScrollBar(this, false);
  readonly hScrollBar = new ScrollBar(this, true);
  private _scroll: 'vertical' | 'horizontal' | 'both' = 'vertical';

  constructor() {
    super();
    this.clip = true;
    // Goes past the override below, which would add to `content` before it is set. The bars follow
    // later, so they lie above the content and are hit first.
    this.content = super.addChildAt(new Node(), 0);
    for (const bar of [this.vScrollBar, this.hScrollBar]) {
      super.addChildAt(bar, this.children.length);
      bar.on('change', this, this.place);
      // Its thickness is known once its picture is there.
      bar.on('resize', this, this.placeBars);
    }
    // Matches the initial "vertical", for which the setter of `scroll` has not run.
    this.hScrollBar.touchScrollEnable = this.hScrollBar.mouseWheelEnable = false;
    this.content.on('resize', this, this.measure);
  }

  get scroll() {
    return this._scroll;
  }
  set scroll(value: 'vertical' | 'horizontal' | 'both') {
    this._scroll = value;
    const { vScrollBar, hScrollBar } = this;
    vScrollBar.touchScrollEnable = vScrollBar.mouseWheelEnable = value !== 'horizontal';
    hScrollBar.touchScrollEnable = value !== 'vertical';
    // With "both", the wheel is left to the upright bar, while dragging works both ways.
    hScrollBar.mouseWheelEnable = value === 'horizontal';
    this.measure();
  }

  get vScrollBarSkin() {
    return this.vScrollBar.skin;
  }
  set vScrollBarSkin(value: string) {
    this.vScrollBar.skin = value;
    this.placeBars();
  }

  get elastic() {
    return this.vScrollBar.elasticDistance;
  }
  set elastic(value: number) {
    this.vScrollBar.elasticDistance = this.hScrollBar.elasticDistance = value;
  }

  /** Measures the content anew. Needed only after children moved, hid or showed without changing their sizes. */
  measure() {
    const { width, height, content } = this;
    this.vScrollBar.setRange(this._scroll === 'horizontal' ? 0 : content.height, height);
    this.hScrollBar.setRange(this._scroll === 'vertical' ? 0 : content.width, width);
    this.place();
  }

  scrollTo(x = 0, y = 0) {
    // An axis left out goes to 0: `scrollTo(40)` also returns to the top.
    this.hScrollBar.value = x;
    this.vScrollBar.value = y;
  }

  override get catchesPointer() {
    return this.mouseEnabled ?? (this.vScrollBar.max > 0 || this.hScrollBar.max > 0);
  }

  override addChildAt<T extends Node>(child: T, index: number): T {
    return this.content.addChildAt(child, index);
  }
  override addChild<T extends Node>(child: T): T {
    return this.addChildAt(child, this.content.children.length);
  }
  override removeChild<T extends Node>(child: T): T {
    // The content and the bars detach through here too when they are destroyed; `content` would
    // ignore them, as it is not their parent.
    return child.parent === this ? super.removeChild(child) : this.content.removeChild(child);
  }
  override removeChildren(from?: number, to?: number) {
    this.content.removeChildren(from, to);
  }
  override getChildByName(name: string) {
    return this.content.getChildByName(name);
  }

  protected override sizeChanged() {
    super.sizeChanged();
    this.placeBars();
    this.measure();
  }

  private placeBars() {
    const { vScrollBar, hScrollBar, width, height } = this;
    vScrollBar.height = height;
    vScrollBar.x = width - vScrollBar.width;
    hScrollBar.width = width;
    hScrollBar.y = height - hScrollBar.height;
  }

  private place() {
    const { content } = this;
    const [x, y] = [-Math.round(this.hScrollBar.value), -Math.round(this.vScrollBar.value)];
    // Values of 119.6 and 120.4 both put the content at -120, so moving between them fires no
    // "scroll".
    if (x === content.x && y === content.y) return;
    content.pos(x, y);
    this.event('scroll');
  }
}
