import type { Context3D, Vertices } from '../../gl/Context3D';

/** As many as 16-bit indices address; the last of these would begin a new strip. */
export const MAX_QUADS = 2 ** 14 - 1;

/** Corners of quads, written anew in each frame: the number of a vertex, and that of a record. */
export class QuadStream implements Vertices {
  count = 0;
  indexType = 0;
  private _corners = new Uint32Array(MAX_QUADS * 4);
  private _vertexArray: WebGLVertexArrayObject | null = null;
  private _buffer: WebGLBuffer | null = null;
  private _generation = 0;

  /** In corners. */
  get room() {
    return this._corners.length - this.count;
  }

  push(vertices: Uint16Array, record: number) {
    const { _corners: corners, count } = this;
    const high = record << 16;
    for (let i = 0; i < vertices.length; i++) corners[count + i] = high | vertices[i]!;
    this.count = count + vertices.length;
  }

  vertexArray(context: Context3D) {
    if (this._generation !== context.generation) this.make(context);
    return this._vertexArray;
  }

  private make(context: Context3D) {
    const gl = context.renderContext;
    this._generation = context.generation;
    this._vertexArray = context.vertexArrays.create();
    context.vertexArrays.bind(this._vertexArray);
    this._buffer = gl.createBuffer();
    gl.bindBuffer(gl.ARRAY_BUFFER, this._buffer);
    gl.enableVertexAttribArray(0);
    gl.vertexAttribPointer(0, 2, gl.UNSIGNED_SHORT, false, 4, 0);
    const indices = Uint16Array.from({ length: MAX_QUADS * 6 }, (_, i) => {
      return Math.floor(i / 6) * 4 + [0, 1, 2, 0, 2, 3][i % 6]!;
    });
    this.indexType = gl.UNSIGNED_SHORT;
    gl.bindBuffer(gl.ELEMENT_ARRAY_BUFFER, gl.createBuffer());
    gl.bufferData(gl.ELEMENT_ARRAY_BUFFER, indices, gl.STATIC_DRAW);
  }

  /** Sends the corners and forgets them. */
  send(context: Context3D) {
    const gl = context.renderContext;
    context.bindVertices(this);
    gl.bindBuffer(gl.ARRAY_BUFFER, this._buffer);
    // A new buffer each time: the old one may still be drawn from.
    gl.bufferData(gl.ARRAY_BUFFER, this._corners, gl.STREAM_DRAW, 0, this.count);
    this.count = 0;
  }
}

/** Triangles as quads of their corners, so that all meshes are drawn by the same indices. A lone one stays a triangle. */
export function quadsOf(triangles: readonly number[]) {
  const quads: number[] = [];
  for (let i = 0; i + 2 < triangles.length;) {
    const [first, second] = [triangles.slice(i, i + 3), triangles.slice(i + 3, i + 6)] as [
      Triangle,
      Triangle,
    ];
    const quad = second.length === 3 ? join(first, second) : null;
    quads.push(...(quad ?? [...first, first[2]]));
    i += quad ? 6 : 3;
  }
  return Uint16Array.from(quads);
}

type Triangle = [number, number, number];

/** The quad a, b, c, d is drawn as a, b, c and a, c, d; both triangles keep their direction. */
function join(first: Triangle, second: Triangle) {
  for (let i = 0; i < 3; i++) {
    const [a, b, c] = turned(first, i);
    for (let j = 0; j < 3; j++) {
      const [from, to, d] = turned(second, j);
      if (from === a && to === c) return [a, b, c, d];
    }
  }
  return null;
}

const turned = (corners: Triangle, by: number) => [0, 1, 2].map((i) => corners[(i + by) % 3]!) as Triangle;
