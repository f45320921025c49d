import { type Canvas, createCanvas } from '@napi-rs/canvas';
import { encodeMaterial, pictureMaterial } from '../../../../src/kv3d/files/MaterialFile';
import { encodeRole, MAX_BONES, SKIN_STRIDE } from '../../../../src/kv3d/files/RoleFile';
import { fileSection, imageSection, SectionTag } from '../../../../src/kv3d/files/sections';
import { HALF_SIZE } from '../../../../src/kv3d/res/UnitFunction';
import { effectUrl } from '../../particles/effectUrl';
import { encode } from '../../pictures/encode';
import type { ModelEntry } from '../catalogue';
import { pack, type Patch } from './Atlas';
import { bake } from './Bake';
import { clipFile } from './Clip';
import type { Figure } from './Figure';
import { mirrored, otherSide } from './Shell';
import type { Skeleton } from './Skeleton';
import type { Vec } from './vec';

export interface OutputFile {
  /** Below the engine's root, assets/. */
  path: string;
  data: Uint8Array;
}

/** Characters share one of two materials and bring their own texture, so two programs draw them all. */
export const figureMaterial = 'role/material/figure_byte.txt';
export const spiritMaterial = 'role/material/spirit_byte.txt';

export interface Surface {
  positions: Vec[];
  uvs: [number, number][];
  /** The shell behind each vertex, and whether it is the mirrored one. */
  owners: { patch: Patch; mirror: boolean }[];
  indices: number[];
}

export function surfaceOf(patches: Patch[], size: number): Surface {
  const surface: Surface = { positions: [], uvs: [], owners: [], indices: [] };
  for (const patch of patches) {
    for (const mirror of patch.shell.mirror ? [false, true] : [false]) {
      addShell(surface, patch, mirror, size);
    }
  }
  return surface;
}

function addShell(surface: Surface, patch: Patch, mirror: boolean, size: number) {
  const { positions, uvs, owners, indices } = surface;
  const { us, vs } = patch.shell;
  const first = positions.length;
  for (const v of vs) {
    for (const u of us) {
      const point = patch.shell.at(u, v);
      positions.push(mirror ? mirrored(point) : point);
      uvs.push([(patch.x + u * patch.pixelWidth) / size, (patch.y + v * patch.pixelHeight) / size]);
      owners.push({ patch, mirror });
    }
  }
  const corner = (i: number, j: number) => first + j * us.length + i;
  const triangle = (a: number, b: number, c: number) => {
    // Quads at a pole have lost a side.
    const same = (p: number, q: number) =>
      positions[p]!.every((x, k) => Math.abs(x - positions[q]![k]!) < 1e-3);
    if (same(a, b) || same(b, c) || same(c, a)) return;
    indices.push(...(mirror ? [a, c, b] : [a, b, c]));
  };
  for (let j = 0; j < vs.length - 1; j++) {
    for (let i = 0; i < us.length - 1; i++) {
      triangle(corner(i, j), corner(i, j + 1), corner(i + 1, j));
      triangle(corner(i + 1, j), corner(i, j + 1), corner(i + 1, j + 1));
    }
  }
}

/** The corners of all triangles that cast shade. */
export function shading({ positions, owners, indices }: Surface) {
  const solid = indices.filter((_, i) => !owners[indices[i - (i % 3)]!]!.patch.shell.airy);
  const corners = new Float32Array(solid.length * 3);
  solid.forEach((index, i) => corners.set(positions[index]!, i * 3));
  return corners;
}

function skin(surface: Surface, skeleton: Skeleton) {
  const vertices = new Float32Array(surface.positions.length * SKIN_STRIDE);
  surface.positions.forEach((point, i) => {
    const { patch, mirror } = surface.owners[i]!;
    const { bones, stiff, centred } = patch.shell;
    const place: Vec = centred ? [0, point[1], point[2]] : point;
    const shares = skeleton.weigh(place, mirror ? bones.map(otherSide) : bones, stiff);
    vertices.set([...point, ...surface.uvs[i]!], i * SKIN_STRIDE);
    shares.forEach(({ index, weight }, k) => {
      vertices[i * SKIN_STRIDE + 5 + k] = index;
      vertices[i * SKIN_STRIDE + 9 + k] = weight;
    });
  });
  return vertices;
}

/** What the tables and the skinning program rely on. */
function check({ id, actions }: ModelEntry, { clips, skeleton }: Figure) {
  const missing = actions.filter((action) => !clips[action]);
  if (missing.length) throw new Error(`${id} can't ${missing.join(', ')}`);
  if (skeleton.bones.length > MAX_BONES) throw new Error(`${id} has ${skeleton.bones.length} bones`);
}

/** Seen from above at 45 degrees, heights and lengths look this much shorter. */
const FORESHORTEN = 0.7;
/** Map pixels between a figure and its name. */
const NAME_GAP = 8;

/** Map pixels from the feet to the name. A long beast reaches highest on the screen when it faces away. */
function nameHeight({ kind, height }: ModelEntry, { positions }: Surface): number {
  const reach =
    kind === 'monster' ? positions.reduce((top, [, y, z]) => Math.max(top, z + Math.abs(y)), height) : height;
  return reach * FORESHORTEN + NAME_GAP;
}

/** On the map nobody is so large that a finer texture would be seen: windows fetch the whole one. */
const MAP_TEXTURE = 512;

/** Turns a figure into its role file and its texture. */
export async function roleFiles(entry: ModelEntry, figure: Figure): Promise<OutputFile[]> {
  const { id, height, width, texture = 512, textureUrl, effect } = entry;
  const { skeleton, seeThrough } = figure;
  check(entry, figure);
  const roleUrl = `role/${id}_base.txt`;
  const patches = pack(figure.shells, texture);
  const surface = surfaceOf(patches, texture);
  const name = `${id}.webp`;
  const image = `role/texture/${name}`;
  const half = texture > MAP_TEXTURE ? `role/texture/${HALF_SIZE}${name}` : undefined;
  const pixels = canvasOf(bake(patches, shading(surface), texture), texture);

  const identityPose = [0, 0, 0];
  const role = encodeRole({
    version: 37,
    roleUrl,
    light: {
      ambientLightColor: { x: 1, y: 1, z: 1 },
      ambientLightIntensity: 0.5,
      sunLigthColor: { x: 1, y: 1, z: 1 },
      sunLigthIntensity: 0.5,
      nrmDircet: { x: 0, y: 1, z: 0 },
    },
    skin: {
      fileScale: 1,
      tittleHeight: nameHeight(entry, surface),
      hitBox: { x: width, y: height },
      meshes: [
        {
          bindPosAry: Float32Array.from(skeleton.bones.flatMap(({ head }) => [...identityPose, ...head])),
          geometry: {
            vertices: skin(surface, skeleton),
            indices: Uint16Array.from(surface.indices),
            boneNewIDAry: Uint16Array.from(skeleton.bones, (_, i) => i),
          },
          materialUrl: seeThrough ? spiritMaterial : figureMaterial,
          materialParamData: [{ name: 'main', type: 0, url: half ?? image }],
          // Without a socket it stands where its owner does.
          particleAry: effect ? [{ url: effectUrl(effect), socketName: '' }] : [],
        },
      ],
      sharedBindPoses: null,
      sockets: figure.sockets.map(({ name, bone, offset, rotation = [0, 0, 0] }) => ({
        name,
        boneName: bone,
        index: skeleton.indexOf(bone),
        x: offset[0],
        y: offset[1],
        z: offset[2],
        rotationX: rotation[0],
        rotationY: rotation[1],
        rotationZ: rotation[2],
      })),
    },
    actions: Object.entries(figure.clips).map(([name, clip]) => ({
      name,
      clip: clipFile(skeleton, name, clip, height),
    })),
    images: imageSection(),
    materials: fileSection(SectionTag.MATERIAL_TYPE),
    particles: fileSection(SectionTag.PARTICLE_TYPE),
  });
  const files: OutputFile[] = [{ path: roleUrl, data: role }];
  for (const path of [image, textureUrl]) if (path) files.push({ path, data: await encode(pixels, path) });
  if (half) files.push({ path: half, data: await encode(halved(pixels), half) });
  return files;
}

export const picture = (pixels: Uint8ClampedArray, size: number, path: string) =>
  encode(canvasOf(pixels, size), path);

function canvasOf(pixels: Uint8ClampedArray, size: number): Canvas {
  const canvas = createCanvas(size, size);
  const context = canvas.getContext('2d');
  const data = context.createImageData(size, size);
  data.data.set(pixels);
  context.putImageData(data, 0, 0);
  return canvas;
}

/** Each pixel is the mean of four. */
function halved(whole: Canvas): Canvas {
  const size = whole.width / 2;
  const canvas = createCanvas(size, size);
  canvas.getContext('2d').drawImage(whole, 0, 0, size, size);
  return canvas;
}

/** A material out of what its shader does with the picture's colour `c`. */
const material = (output: string, url?: string) =>
  encodeMaterial(
    pictureMaterial(
      `
#ifdef GL_FRAGMENT_PRECISION_HIGH
precision highp float;
#else
precision mediump float;
#endif
uniform sampler2D fs0;
varying vec2 v0;
void main() {
  vec4 c = texture2D(fs0, v0);
  ${output}
}`,
      { url, wrap: 1 },
    ),
  );

const opaque = 'gl_FragColor = vec4(c.rgb, 1.0);';
/** Half light, half veil: what shines through adds to the ground behind it. */
const ghostly = 'if (c.a < 0.02) discard;\n  gl_FragColor = vec4(c.rgb * c.a, c.a * c.a);';

/** A thing's own material, with its texture inside it. */
export const propMaterial = (url: string) => material(opaque, url);

/** The materials that all figures share. */
export const sharedMaterials = (): OutputFile[] => [
  { path: figureMaterial, data: material(opaque) },
  { path: spiritMaterial, data: material(ghostly) },
];
