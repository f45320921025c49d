/*
 * Turns placed glyphs into textured, tinted quads. From `begin` on, `add` and `addRect` write
 * eight numbers per quad into the batch of its page and colour, and `end` expands the batches in
 * use into mesh geometry. Batches and meshes outlive a round and are written over by the next, so
 * what was added shows up only with `end`, which also hides meshes that are no longer needed.
 */
import { Container, Mesh, MeshGeometry } from 'pixi.js';
import { type Glyph, glyphs } from './GlyphAtlas';
import type { GlyphPage } from './GlyphPage';

/** Two triangles per quad, shared by every text: a text takes as much of the front as it has glyphs. */
let indices = new Uint32Array(0);

/**
 * Grows to twice the need, so a first text of 10 quads makes room for 512. Views handed out
 * earlier keep the old array, whose numbers are the same as far as it goes.
 */
function indicesOf(quads: number) {
  if (indices.length < quads * 6) {
    const grown = new Uint32Array(Math.max(quads, 256) * 6 * 2);
    // `quad` counts corners, four to a quad: the second quad gets 4, 5, 6 and 4, 6, 7.
    for (let quad = 0, i = 0; i < grown.length; quad += 4) {
      grown[i++] = quad;
      grown[i++] = quad + 1;
      grown[i++] = quad + 2;
      grown[i++] = quad;
      grown[i++] = quad + 2;
      grown[i++] = quad + 3;
    }
    indices = grown;
  }
  // A view, not a copy: writing into it would change other texts.
  return indices.subarray(0, quads * 6);
}

/** The glyphs of one colour on one page. */
interface Batch {
  page: GlyphPage;
  color: number;
  /** Eight numbers for each. Written over from the front: an emptied list would give its memory away. */
  quads: number[];
  /**
   * How many of the numbers count, a multiple of eight; what lies behind them is left from earlier
   * rounds.
   */
  length: number;
}

/** Draws glyphs as quads, one mesh per page and colour. Use: `begin`, `add` for each glyph, `end`. */
export class TextMesh extends Container {
  private _batches: Batch[] = [];
  private _used = 0;
  private readonly _meshes: Mesh<MeshGeometry>[] = [];

  begin() {
    this._used = 0;
  }

  add(glyph: Glyph, penX: number, penY: number, color: number) {
    if (!glyph.page) return;
    const x = penX + glyph.x;
    const y = penY + glyph.y;
    const { width, height, u0, v0, u1, v1 } = glyph;
    put(this.batchOf(glyph.page, color), x, y, x + width, y + height, u0, v0, u1, v1);
  }

  /** A filled rectangle, for underlines. */
  addRect(x: number, y: number, width: number, height: number, color: number) {
    // Both corners get the middle of the white spot, so the whole rectangle samples one point and
    // the tint alone colours it.
    const { page, u0: u, v0: v } = glyphs.solid;
    if (page) put(this.batchOf(page, color), x, y, x + width, y + height, u, v, u, v);
  }

  end() {
    for (let i = 0; i < this._used; i++) this.fill(this.meshAt(i), this._batches[i]);
    for (let i = this._used; i < this._meshes.length; i++) this._meshes[i].visible = false;
  }

  /**
   * Looks from the newest back, as neighbouring glyphs often share a batch. Meshes therefore draw
   * in the order their batches began, not in the order of `add`.
   */
  private batchOf(page: GlyphPage, color: number) {
    for (let i = this._used - 1; i >= 0; i--) {
      const batch = this._batches[i];
      if (batch.page === page && batch.color === color) return batch;
    }
    const batch = (this._batches[this._used] ??= { page, color, quads: [], length: 0 });
    this._used++;
    batch.page = page;
    batch.color = color;
    batch.length = 0;
    return batch;
  }

  private meshAt(index: number) {
    let mesh = this._meshes[index];
    if (!mesh) {
      // Empty arrays differ in length from those of a filled batch, so the first `fill` sets all
      // three.
      const geometry = new MeshGeometry({
        positions: new Float32Array(0),
        uvs: new Float32Array(0),
        indices: new Uint32Array(0),
      });
      // Left to itself, PixiJS batches only small meshes; this lets long texts share draw calls
      // too.
      geometry.batchMode = 'batch';
      mesh = new Mesh({ geometry, roundPixels: true });
      this._meshes.push(mesh);
      this.addChild(mesh);
    }
    return mesh;
  }

  private fill(mesh: Mesh<MeshGeometry>, { page, color, quads, length }: Batch) {
    const count = length / 8;
    const { geometry } = mesh;
    // With as many quads as before, the arrays are written in place, which PixiJS must be told by
    // `update`, and the indices still fit. Another count needs new arrays of exactly that length.
    const same = geometry.positions.length === count * 8;
    const positions = same ? geometry.positions : new Float32Array(count * 8);
    const uvs = same ? geometry.uvs : new Float32Array(count * 8);
    for (let i = 0; i < length; i += 8) {
      // One offset serves both sides: a quad takes eight numbers in the batch, and four corners of
      // two coordinates take eight in each array.
      corners(positions, i, quads[i], quads[i + 1], quads[i + 2], quads[i + 3]);
      corners(uvs, i, quads[i + 4], quads[i + 5], quads[i + 6], quads[i + 7]);
    }
    if (same) {
      geometry.getBuffer('aPosition').update();
      geometry.getBuffer('aUV').update();
    } else {
      geometry.positions = positions;
      geometry.uvs = uvs;
      geometry.indices = indicesOf(count);
    }
    mesh.texture = page.texture;
    mesh.tint = color;
    mesh.visible = true;
  }
}

function put(
  batch: Batch,
  x0: number,
  y0: number,
  x1: number,
  y1: number,
  u0: number,
  v0: number,
  u1: number,
  v1: number,
) {
  const { quads } = batch;
  let at = batch.length;
  quads[at++] = x0;
  quads[at++] = y0;
  quads[at++] = x1;
  quads[at++] = y1;
  quads[at++] = u0;
  quads[at++] = v0;
  quads[at++] = u1;
  quads[at++] = v1;
  batch.length = at;
}

/**
 * Goes round from the top left by way of the top right, the order that `indicesOf` counts on.
 */
function corners(out: Float32Array, at: number, x0: number, y0: number, x1: number, y1: number) {
  out[at] = x0;
  out[at + 1] = y0;
  out[at + 2] = x1;
  out[at + 3] = y0;
  out[at + 4] = x1;
  out[at + 5] = y1;
  out[at + 6] = x0;
  out[at + 7] = y1;
}
