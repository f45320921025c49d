const sides = ['top', 'right', 'bottom', 'left'] as const;

/** Page pixels that a notch, round corners or the home bar take at each edge. */
export type Insets = Readonly<Record<(typeof sides)[number], number>>;

/** Knows the edges of the screen that are no good for reading and pressing. Only a stylesheet is told of them. */
export class ScreenEdges {
  private readonly _probe = document.createElement('div');
  private _measured = '';

  constructor(changed: () => void) {
    const { _probe: probe } = this;
    probe.id = 'screenEdges';
    Object.assign(probe.style, { position: 'fixed', visibility: 'hidden', pointerEvents: 'none' });
    probe.style.padding = sides.map((side) => `env(safe-area-inset-${side}, 0px)`).join(' ');
    document.body.append(probe);
    const check = () => {
      if (getComputedStyle(probe).padding !== this._measured) changed();
    };
    new ResizeObserver(check).observe(probe, { box: 'border-box' });
    // Turned upside down, the page keeps its size, and the notch comes to the other side.
    globalThis.screen.orientation?.addEventListener('change', check);
  }

  /** As the stage sees them; `turned` while it lies a quarter turn. */
  measure(turned: boolean): Insets {
    const { padding, paddingTop, paddingRight, paddingBottom, paddingLeft } = getComputedStyle(this._probe);
    this._measured = padding;
    const [top, right, bottom, left] = [paddingTop, paddingRight, paddingBottom, paddingLeft].map(parseFloat);
    return turned ? { left: top, top: right, right: bottom, bottom: left } : { left, top, right, bottom };
  }
}
