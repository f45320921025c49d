import { CanvasSource, extensions, ExtensionType, type GlTexture, Texture } from 'pixi.js';

export const pageSize = 1024;

const UPLOADER = 'glyphPage';

interface Shelf {
  readonly y: number;
  readonly height: number;
  /** How far it is filled, and how much of that the graphics card has. */
  x: number;
  sent: number;
}

/** One texture that glyphs of all faces share, filled shelf by shelf. */
export class GlyphPage {
  readonly canvas = document.createElement('canvas');
  readonly context: CanvasRenderingContext2D;
  readonly texture: Texture;
  dirty = false;
  private readonly _shelves: Shelf[] = [];
  private _bottom = 0;

  constructor() {
    this.canvas.width = this.canvas.height = pageSize;
    this.context = this.canvas.getContext('2d', { willReadFrequently: true })!;
    this.context.textBaseline = 'alphabetic';
    this.context.lineJoin = 'round';
    this.texture = new Texture({ source: new PageSource(this) });
  }

  /** Finds room for a glyph; undefined when the page is full. */
  place(width: number, height: number): { x: number; y: number } | undefined {
    let shelf = this._shelves.find(
      (one) => one.height >= height && one.height <= height * 1.3 && one.x + width <= pageSize,
    );
    if (!shelf) {
      if (this._bottom + height > pageSize) return undefined;
      shelf = { y: this._bottom, height, x: 0, sent: 0 };
      this._shelves.push(shelf);
      this._bottom += height;
    }
    const x = shelf.x;
    shelf.x += width;
    return { x, y: shelf.y };
  }

  /** Into the bound texture: what it doesn't have yet. A whole page takes longer than a frame. */
  upload(gl: WebGL2RenderingContext, texture: GlTexture) {
    const { target, internalFormat, format, type } = texture;
    const isNew = texture.width !== pageSize;
    if (isNew) gl.texImage2D(target, 0, internalFormat, pageSize, pageSize, 0, format, type, null);
    texture.width = texture.height = pageSize;
    for (const shelf of this._shelves) {
      const { x, y, height } = shelf;
      const sent = isNew ? 0 : shelf.sent;
      shelf.sent = x;
      if (sent === x) continue;
      gl.texSubImage2D(
        target,
        0,
        sent,
        y,
        format,
        type,
        this.context.getImageData(sent, y, x - sent, height),
      );
    }
  }
}

/** Has PixiJS leave the uploads to the page. */
class PageSource extends CanvasSource {
  override uploadMethodId = UPLOADER;

  constructor(readonly page: GlyphPage) {
    super({ resource: page.canvas });
  }
}

extensions.add({
  extension: { type: ExtensionType.TextureUploaderWebGL, name: UPLOADER },
  upload: ({ page }: PageSource, texture: GlTexture, gl: WebGL2RenderingContext) => page.upload(gl, texture),
});
