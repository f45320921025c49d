import { fractal2, noise2 } from '../noise';
import { clamp, mix, type Random, random } from '../random';
import { bake } from '../mesh/bake';
import { blend, Material, Mesh, type Point, type Rgb, rgb, shade, VERTEX } from '../mesh/Mesh';
import type { Sprite } from '../mesh/Sprite';
import { leaf } from '../props/trees';
import { FORESHORTEN } from '../view';

/** Pixels along each side of a cover; it continues into itself. */
export const COVER = 768;
const DEEP = COVER / FORESHORTEN;
/** How far over the edges things are repeated: as far as they shade each other. */
const MARGIN = 40;

/** Noise that continues over the cover's edges. */
function wrapped(x: number, y: number, period: number, seed: number) {
  // Two angles on a torus would need four dimensions; blending the far copies in is enough at this size.
  const u = x / COVER;
  const v = y / DEEP;
  const at = (i: number, j: number) =>
    fractal2((x - i * COVER) / period + seed, (y - j * DEEP) / period - seed, 3);
  const top = mix(at(0, 0), at(1, 0), u);
  const bottom = mix(at(0, 1), at(1, 1), u);
  return mix(top, bottom, v) / Math.hypot(mix(1, 0, u), u) / Math.hypot(1 - v, v);
}

/** The bare soil under everything, with its own small relief. */
function soil(mesh: Mesh, color: Rgb, relief: number, material: Material = Material.plain) {
  const cells = 220;
  const height = (x: number, y: number) => wrapped(x, y, 34, 3) * relief + wrapped(x, y, 9, 8) * relief * 0.4;
  const first = mesh.vertices.length / VERTEX;
  for (let j = 0; j <= cells; j++) {
    for (let i = 0; i <= cells; i++) {
      const x = (i / cells) * COVER;
      const y = (j / cells) * DEEP;
      const z = height(x, y);
      const nx = (height(x - 2, y) - height(x + 2, y)) / 4;
      const ny = (height(x, y - 2) - height(x, y + 2)) / 4;
      const tone = 1 + wrapped(x, y, 60, 5) * 0.35 + wrapped(x, y, 6, 1) * 0.25;
      mesh.vertex([x, y, z], [nx, ny, 1], x, y, shade(color, tone));
    }
  }
  for (let j = 0; j < cells; j++) {
    for (let i = 0; i < cells; i++) {
      const a = first + j * (cells + 1) + i;
      mesh.triangle(a, a + 1, a + cells + 2, material);
      mesh.triangle(a, a + cells + 2, a + cells + 1, material);
    }
  }
}

/** Repeats what lies near the edges on the other side. */
function wrap(mesh: Mesh) {
  const { vertices, triangles, materials } = mesh;
  const count = triangles.length / 3;
  for (const [dx, dy] of [
    [1, 0],
    [-1, 0],
    [0, 1],
    [0, -1],
    [1, 1],
    [1, -1],
    [-1, 1],
    [-1, -1],
  ]) {
    for (let t = 0; t < count; t++) {
      const at = triangles[t * 3] * VERTEX;
      const x = vertices[at] + dx * COVER;
      const y = vertices[at + 1] + dy * DEEP;
      if (x < -MARGIN || y < -MARGIN || x > COVER + MARGIN || y > DEEP + MARGIN) continue;
      const first = vertices.length / VERTEX;
      for (let k = 0; k < 3; k++) {
        const from = triangles[t * 3 + k] * VERTEX;
        vertices.push(vertices[from] + dx * COVER, vertices[from + 1] + dy * DEEP);
        for (let n = 2; n < VERTEX; n++) vertices.push(vertices[from + n]);
      }
      triangles.push(first, first + 1, first + 2);
      materials.push(materials[t]);
    }
  }
}

function cover(seed: number, body: (mesh: Mesh, next: Random) => void): Sprite {
  const mesh = new Mesh(random(seed));
  body(mesh, mesh.random);
  wrap(mesh);
  return bake(mesh, { left: 0, top: -COVER, width: COVER, height: COVER });
}

interface Blades {
  count: number;
  tall: number;
  dark: number;
  light: number;
  dry?: number;
  /** Share of the ground left bare by clumping. */
  bare?: number;
}

function blades(mesh: Mesh, next: Random, { count, tall, dark, light, dry, bare }: Blades) {
  const [low, high, straw] = [rgb(dark), rgb(light), rgb(dry ?? light)];
  for (let i = 0; i < count; i++) {
    const x = next() * COVER;
    const y = next() * DEEP;
    const tuft = wrapped(x, y, 26, 11);
    if (bare && tuft + 0.5 < bare * (0.6 + next() * 0.8)) continue;
    const size = tall * (0.55 + next() * 0.6 + tuft * 0.7);
    if (size < 2) continue;
    const angle = next() * Math.PI * 2;
    const bend = size * (0.25 + next() * 0.6);
    const [dx, dy] = [Math.cos(angle), Math.sin(angle)];
    const wide = 1 + next() * 0.75;
    const tone = clamp(0.5 + wrapped(x, y, 70, 2) * 0.6 + (next() - 0.5) * 0.7);
    const color = blend(blend(low, high, tone), straw, next() < 0.16 ? 0.55 : 0);
    const normal: Point = [dx * 0.35, dy * 0.35, 1];
    const first = mesh.vertex([x - wide, y, 0], normal, 0, 0, shade(color, 0.55));
    mesh.vertex([x + wide, y, 0], normal, 0, 0, shade(color, 0.55));
    mesh.vertex([x + dx * bend * 0.4 + wide * 0.7, y + dy * bend * 0.4, size * 0.62], normal, 0, 0, color);
    mesh.vertex([x + dx * bend, y + dy * bend, size], normal, 0, 0, shade(color, 1.25));
    mesh.triangle(first, first + 1, first + 2, Material.leaf);
    mesh.triangle(first, first + 2, first + 3, Material.leaf);
  }
}

/** A low stone with a rounded top. */
function pebble(mesh: Mesh, at: Point, size: number, color: Rgb) {
  const next = mesh.random;
  const sides = size > 9 ? 9 : 6;
  const turn = next() * 6;
  const long = 0.75 + next() * 0.5;
  const rings = [
    [1, 0],
    [0.93, 0.34],
    [0.62, 0.6],
    [0, 0.68],
  ];
  const first = mesh.vertices.length / VERTEX;
  const wobble = Array.from({ length: sides }, () => 0.82 + next() * 0.3);
  for (const [r, h] of rings) {
    for (let s = 0; s < sides; s++) {
      const angle = (s / sides) * Math.PI * 2;
      const [cx, cy] = [Math.cos(angle) * r * long * wobble[s], (Math.sin(angle) * r * wobble[s]) / long];
      const x = cx * Math.cos(turn) - cy * Math.sin(turn);
      const y = cx * Math.sin(turn) + cy * Math.cos(turn);
      mesh.vertex(
        [at[0] + x * size, at[1] + y * size, at[2] + h * size],
        [x, y, 0.25 + h * 1.3],
        x * size,
        y * size,
        color,
      );
    }
  }
  for (let ring = 0; ring < rings.length - 1; ring++) {
    for (let s = 0; s < sides; s++) {
      const a = first + ring * sides + s;
      const b = first + ring * sides + ((s + 1) % sides);
      mesh.triangle(a, b, b + sides, Material.stone);
      mesh.triangle(a, b + sides, a + sides, Material.stone);
    }
  }
}

function pebbles(mesh: Mesh, next: Random, count: number, small: number, large: number, colors: number[]) {
  const list = colors.map(rgb);
  for (let i = 0; i < count; i++) {
    const size = mix(small, large, Math.pow(next(), 3));
    const color = shade(list[Math.floor(next() * list.length)], 0.75 + next() * 0.5);
    pebble(mesh, [next() * COVER, next() * DEEP, -size * 0.18], size, color);
  }
}

function flowers(mesh: Mesh, next: Random, count: number, colors: number[], z: number) {
  for (let i = 0; i < count; i++) {
    const x = next() * COVER;
    const y = next() * DEEP;
    if (wrapped(x, y, 60, 19) < 0.12) continue;
    const color = rgb(colors[Math.floor(next() * colors.length)]);
    const size = 2.2 + next() * 1.6;
    for (let p = 0; p < 5; p++) {
      const angle = p * 1.2566 + next() * 0.4;
      const [dx, dy] = [Math.cos(angle) * size, Math.sin(angle) * size];
      const first = mesh.vertex([x, y, z], [0, 0, 1], 0, 0, shade(color, 0.8));
      mesh.vertex([x + dx - dy * 0.45, y + dy + dx * 0.45, z + 1.5], [0, 0, 1], 0, 0, color);
      mesh.vertex([x + dx + dy * 0.45, y + dy - dx * 0.45, z + 1.5], [0, 0, 1], 0, 0, color);
      mesh.triangle(first, first + 1, first + 2, Material.leaf);
    }
  }
}

function litter(mesh: Mesh, next: Random, count: number, colors: number[], size: number) {
  const list = colors.map(rgb);
  for (let i = 0; i < count; i++) {
    const color = shade(list[Math.floor(next() * list.length)], 0.7 + next() * 0.6);
    leaf(
      mesh,
      [next() * COVER, next() * DEEP, 0.5 + next() * 3],
      [0, 0, 1],
      size * (0.6 + next() * 0.7),
      color,
    );
  }
}

/** Every kind of ground, each a patch that continues into itself. */
export const covers = {
  meadow: () =>
    cover(11, (mesh, next) => {
      soil(mesh, rgb(0x39401c), 3);
      blades(mesh, next, { count: 62_000, tall: 11, dark: 0x3d5f1f, light: 0x86a83c, dry: 0xb8ae62 });
      flowers(mesh, next, 260, [0xf4efe0, 0xf2d35a, 0xc9a7e0], 11);
    }),
  turf: () =>
    cover(12, (mesh, next) => {
      soil(mesh, rgb(0x4c4526), 3);
      pebbles(mesh, next, 240, 1.5, 5, [0x9a9382, 0x7d7768]);
      blades(mesh, next, {
        count: 52_000,
        tall: 8,
        dark: 0x4a6526,
        light: 0x93a749,
        dry: 0xbfb06a,
        bare: 0.42,
      });
    }),
  earth: () =>
    cover(13, (mesh, next) => {
      soil(mesh, rgb(0x87704d), 5);
      pebbles(mesh, next, 1500, 1.1, 6.5, [0xa3947a, 0x8c7d66, 0xb4a68c]);
      blades(mesh, next, {
        count: 9000,
        tall: 6,
        dark: 0x5c6a2c,
        light: 0x9aa04e,
        dry: 0xbfb06a,
        bare: 0.85,
      });
      litter(mesh, next, 160, [0x7a5a30, 0x94703c], 6);
    }),
};
export type CoverName = keyof typeof covers;
