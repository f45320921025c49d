import { GlyphPage, pageSize } from './GlyphPage';

/** How a glyph looks apart from its colour, which is a tint. */
export interface FaceStyle {
  family: string;
  size: number;
  bold: boolean;
  italic: boolean;
  /** Line width of the outline, half of which shows outside the glyph; 0 for none. */
  stroke: number;
  strokeColor: string;
  /** Set only when the outline is not black: a tint would colour it too, so the fill is painted in. */
  fill: string;
}

export interface Glyph {
  /** The page it lies on; undefined for blanks. */
  readonly page: GlyphPage | undefined;
  /** Where its quad lies relative to the pen, in stage pixels. */
  readonly x: number;
  readonly y: number;
  readonly width: number;
  readonly height: number;
  readonly u0: number;
  readonly v0: number;
  readonly u1: number;
  readonly v1: number;
  readonly advance: number;
}

/** Free pixels between glyphs, so that filtering never reads a neighbour. */
const gap = 1;

/** All glyphs of one family, size, weight and outline. */
export class Face {
  /** Distance from the top of a line to its baseline, and the line's height. */
  readonly ascent: number;
  readonly lineHeight: number;
  private readonly _glyphs = new Map<string, Glyph>();
  private readonly _finer = new Map<number, Face>();
  private readonly _font: string;

  constructor(
    readonly style: FaceStyle,
    private readonly _atlas: GlyphAtlas,
    private readonly _zoom = 1,
  ) {
    this._font = `${style.italic ? 'italic ' : ''}${style.bold ? 'bold ' : ''}${style.size}px ${familyOf(style.family)}`;
    this.lineHeight = Math.ceil(style.size * 1.2);
    this.ascent = Math.round(this.lineHeight / 2 + style.size * 0.37);
  }

  glyph(char: string): Glyph {
    let glyph = this._glyphs.get(char);
    if (!glyph) this._glyphs.set(char, (glyph = this.draw(char)));
    return glyph;
  }

  /** The same face, painted finer for texts that stand enlarged. Its glyphs measure the same. */
  finer(zoom: number): Face {
    if (zoom === 1) return this;
    let face = this._finer.get(zoom);
    if (!face) this._finer.set(zoom, (face = new Face(this.style, this._atlas, zoom)));
    return face;
  }

  private draw(char: string): Glyph {
    const { _atlas: atlas, style } = this;
    const scale = atlas.density * this._zoom;
    const ruler = atlas.ruler;
    ruler.font = this._font;
    const metrics = ruler.measureText(char);
    const pad = style.stroke / 2 + gap;
    const left = Math.ceil((metrics.actualBoundingBoxLeft + pad) * scale);
    const top = Math.ceil((metrics.actualBoundingBoxAscent + pad) * scale);
    const width = left + Math.ceil((metrics.actualBoundingBoxRight + pad) * scale);
    const height = top + Math.ceil((metrics.actualBoundingBoxDescent + pad) * scale);
    const blank = char.trim() === '' || width > pageSize || height > pageSize;
    const spot = blank ? undefined : atlas.place(width, height);
    if (spot) {
      const { context } = spot.page;
      context.setTransform(scale, 0, 0, scale, spot.x + left, spot.y + top);
      context.font = this._font;
      if (style.stroke) {
        context.lineWidth = style.stroke;
        context.strokeStyle = style.strokeColor;
        context.strokeText(char, 0, 0);
      }
      context.fillStyle = style.fill;
      context.fillText(char, 0, 0);
    }
    const x = spot?.x ?? 0;
    const y = spot?.y ?? 0;
    return {
      page: spot?.page,
      x: -left / scale,
      y: -top / scale,
      width: width / scale,
      height: height / scale,
      u0: x / pageSize,
      v0: y / pageSize,
      u1: (x + width) / pageSize,
      v1: (y + height) / pageSize,
      advance: metrics.width,
    };
  }
}

export interface Paintable {
  paint(): void;
}

/**
 * Keeps every glyph that was ever shown in a few shared textures, so that a screen full of labels is one
 * draw call and a changed text costs no new picture. Texts are painted with the frame, however often they change.
 */
export class GlyphAtlas {
  /** Canvas pixels per stage pixel. */
  density = 1;
  /** Counts up when all glyphs must be drawn anew; texts compare it with the one they were built for. */
  version = 0;
  readonly ruler = document.createElement('canvas').getContext('2d')!;
  /** Texts on the stage, which are painted anew when the density changes. */
  private readonly _shown = new Set<Paintable>();
  /** Texts that changed since the last frame. */
  private readonly _changed = new Set<Paintable>();
  private _faces = new Map<string, Face>();
  private _latest: Face | undefined;
  private _pages: GlyphPage[] = [];
  private _solid: Glyph | undefined;

  face(style: FaceStyle): Face {
    // Mostly the same is asked for again, without a key being written for it.
    if (this._latest && isSame(this._latest.style, style)) return this._latest;
    const { family, size, bold, italic, stroke, strokeColor, fill } = style;
    const key = `${family}|${size}|${bold ? 1 : 0}${italic ? 1 : 0}|${stroke}|${strokeColor}|${fill}`;
    let face = this._faces.get(key);
    if (!face) this._faces.set(key, (face = new Face({ ...style }, this)));
    return (this._latest = face);
  }

  place(width: number, height: number) {
    for (let i = this._pages.length - 1; i >= 0; i--) {
      const spot = this._pages[i].place(width, height);
      if (spot) return this.take(this._pages[i], spot);
    }
    const page = new GlyphPage();
    this._pages.push(page);
    return this.take(page, page.place(width, height)!);
  }

  show(text: Paintable) {
    this._shown.add(text);
    this._changed.add(text);
  }

  hide(text: Paintable) {
    this._shown.delete(text);
    this._changed.delete(text);
  }

  changed(text: Paintable) {
    this._changed.add(text);
  }

  /** A white spot, for lines. */
  get solid(): Glyph {
    if (this._solid) return this._solid;
    const { page, x, y } = this.place(4, 4);
    page.context.setTransform(1, 0, 0, 1, 0, 0);
    page.context.fillStyle = '#ffffff';
    page.context.fillRect(x, y, 4, 4);
    const u = (x + 2) / pageSize;
    const v = (y + 2) / pageSize;
    return (this._solid = { page, x: 0, y: 0, width: 0, height: 0, u0: u, v0: v, u1: u, v1: v, advance: 0 });
  }

  /** Paints what changed and hands new glyphs to the graphics card; once per frame, before drawing. */
  update() {
    if (this._changed.size) {
      for (const text of this._changed) text.paint();
      this._changed.clear();
    }
    for (let i = 0; i < this._pages.length; i++) {
      const page = this._pages[i];
      if (!page.dirty) continue;
      page.dirty = false;
      page.texture.source.update();
    }
  }

  /** Starts afresh for another density of the canvas. Texts rebuild themselves by `version`. */
  setDensity(density: number) {
    if (density === this.density) return;
    this.density = density;
    this.version++;
    this._faces.clear();
    this._latest = undefined;
    this._solid = undefined;
    const old = this._pages;
    this._pages = [];
    for (const text of this._shown) text.paint();
    for (const page of old) page.texture.destroy(true);
  }

  private take(page: GlyphPage, spot: { x: number; y: number }) {
    page.dirty = true;
    return { page, x: spot.x, y: spot.y };
  }
}

function isSame(one: FaceStyle, other: FaceStyle) {
  return (
    one.size === other.size &&
    one.family === other.family &&
    one.bold === other.bold &&
    one.italic === other.italic &&
    one.stroke === other.stroke &&
    one.strokeColor === other.strokeColor &&
    one.fill === other.fill
  );
}

const fallback = '"Microsoft YaHei","PingFang SC","Noto Sans CJK SC","Source Han Sans SC",sans-serif';

function familyOf(family: string) {
  return family ? `"${family}",${fallback}` : fallback;
}

export const glyphs = new GlyphAtlas();
