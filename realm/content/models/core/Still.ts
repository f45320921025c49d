import { type Canvas, createCanvas } from '@napi-rs/canvas';
import { pack } from './Atlas';
import { bake, Light } from './Bake';
import { DepthMap } from './DepthMap';
import { shading, type Surface, surfaceOf } from './role';
import type { Shell } from './Shell';
import { add, clamp, cross, mix, normalize, sub, type Vec } from './vec';

export interface StillView {
  /** Pixels. */
  width: number;
  height: number;
  /** For a centimetre. */
  scale: number;
  /** Where the origin stands, from the left and top. */
  x: number;
  y: number;
  /** The side from which the moon lights the edges: 1 is the right. */
  moon?: 1 | -1;
  /** Side of the texture that is painted for it. */
  texture?: number;
}

/** Centimetres. */
const CAMERA = { distance: 900, height: 110 };
/** The light hangs above and beside the camera. */
const studio = new Light(normalize([-0.42, -0.62, 0.72]), [0, -1, 0]);
/** Moonlight comes from behind, and only on what looks aside. */
const MOON = { from: normalize([0.8, 0.5, 0.35]), strength: 1.1, colour: [1, 0.93, 0.78] } as const;

/**
 * A picture of shells as they stand, on nothing. It has `samples` dots for a pixel each way, and hard edges: whoever
 * draws it smaller smooths them.
 */
export function still(shells: Shell[], view: StillView, samples: number): Canvas {
  const { texture = 2048 } = view;
  const patches = pack(shells, texture);
  const surface = surfaceOf(patches, texture);
  const film = new Film(Math.round(view.width * samples), Math.round(view.height * samples), {
    pixels: bake(patches, shading(surface), texture, 0, studio),
    size: texture,
  });
  const corners = cornersOf(surface, view, samples);
  for (let i = 0; i < surface.indices.length; i += 3) {
    const [a, b, c] = surface.indices.slice(i, i + 3);
    film.fill(corners[a!]!, corners[b!]!, corners[c!]!);
  }
  return film.develop();
}

/** Where a point lies in the picture. */
export function project([x, y, z]: Vec, view: StillView) {
  const zoom = (view.scale * CAMERA.distance) / (y + CAMERA.distance);
  return { x: view.x + x * zoom, y: view.y - CAMERA.height * view.scale - (z - CAMERA.height) * zoom };
}

interface Corner {
  x: number;
  y: number;
  depth: number;
  /** In the texture. */
  u: number;
  v: number;
  moonlight: number;
}

function cornersOf(surface: Surface, view: StillView, samples: number): Corner[] {
  const normals = normalsOf(surface);
  const { moon = 1, texture = 2048 } = view;
  return surface.positions.map((point, i) => {
    const { x, y } = project(point, view);
    const [u, v] = surface.uvs[i]!;
    const [nx, ny, nz] = normals[i]!;
    const [mx, my, mz] = MOON.from;
    const facing = Math.max(nx * moon * mx + ny * my + nz * mz, 0);
    const moonlight = MOON.strength * facing * (1 - Math.abs(ny)) ** 3;
    return { x: x * samples, y: y * samples, depth: point[1], u: u * texture, v: v * texture, moonlight };
  });
}

function normalsOf({ positions, indices }: Surface): Vec[] {
  const normals = positions.map((): Vec => [0, 0, 0]);
  for (let i = 0; i < indices.length; i += 3) {
    const [a, b, c] = [indices[i]!, indices[i + 1]!, indices[i + 2]!];
    const normal = cross(sub(positions[c]!, positions[a]!), sub(positions[b]!, positions[a]!));
    for (const corner of [a, b, c]) normals[corner] = add(normals[corner]!, normal);
  }
  return normals.map(normalize);
}

interface Texture {
  pixels: Uint8ClampedArray;
  size: number;
}

/** Keeps of each dot what is nearest to the camera. */
class Film {
  private readonly _depth: DepthMap;
  private readonly _canvas: Canvas;
  private readonly _dots;

  constructor(
    width: number,
    height: number,
    private readonly _texture: Texture,
  ) {
    this._depth = new DepthMap(width, height);
    this._canvas = createCanvas(width, height);
    this._dots = this._canvas.getContext('2d').createImageData(width, height);
  }

  fill(a: Corner, b: Corner, c: Corner) {
    this._depth.add([a.x, a.y, -a.depth, b.x, b.y, -b.depth, c.x, c.y, -c.depth], (at, s, t) => {
      const r = 1 - s - t;
      const u = a.u * r + b.u * s + c.u * t;
      const v = a.v * r + b.v * s + c.v * t;
      this.expose(at * 4, u, v, a.moonlight * r + b.moonlight * s + c.moonlight * t);
    });
  }

  /** A dot of the texture, between its four nearest pixels, in the moonlight. */
  private expose(to: number, u: number, v: number, moonlight: number) {
    const { pixels, size } = this._texture;
    const [x, y] = [clamp(u - 0.5, 0, size - 2), clamp(v - 0.5, 0, size - 2)];
    const [i, j] = [Math.floor(x), Math.floor(y)];
    const { data } = this._dots;
    for (let k = 0; k < 3; k++) {
      const from = (j * size + i) * 4 + k;
      const above = mix(pixels[from]!, pixels[from + 4]!, x - i);
      const below = mix(pixels[from + size * 4]!, pixels[from + size * 4 + 4]!, x - i);
      const own = mix(above, below, y - j);
      data[to + k] = own + (40 + own) * moonlight * MOON.colour[k]!;
    }
    data[to + 3] = 255;
  }

  develop(): Canvas {
    this._canvas.getContext('2d').putImageData(this._dots, 0, 0);
    return this._canvas;
  }
}
