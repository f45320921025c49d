import { DATA_WIDTH } from '../../gl/DataTexture';
import { Shader3D } from '../../gl/Shader3D';
import type { Material } from '../../res/Material';
import { MaterialAnimShader } from '../MaterialAnimShader';
import { ballText, followText } from './Display3DBallShader';
import { boneText } from './Display3DBoneShader';
import { facetText } from './Display3DFacetShader';
import { trailText } from './Display3DFollowLocusShader';
import { locusText } from './Display3DLocusShader';
import { defaults, Draw, helpers, Item, type VertexText } from './ParticleShader';

// All kinds of items in one program for each material: items that follow each other in the order of drawing share
// a draw call, and a fight compiles nothing. What differs is read out of two tables of vectors.

/** The kinds by their number in the items' table. */
export const batchedKinds: readonly VertexText[] = [
  facetText,
  ballText,
  followText,
  locusText,
  trailText,
  boneText,
];

/** Pictures that a draw call can choose from. With the two tables they leave one of 16 units free. */
export const PICTURES = 13;
/** Vectors of a material's constants that fit into a record. */
export const MAX_CONSTANTS = 2;
/** The samples of a colour ramp. */
export const RAMP = 64;

/** Where things begin in a display's record, in vectors. */
export const Record = {
  /** The item's place in its table, the picture's number, and the two factors of its `Blending`. */
  head: 0,
  draw: 1,
  constants: 13,
  toEye: 15,
  /** Places of followers and trails. */
  places: 16,
} as const;

/** Where things begin in an item's entry, in vectors. */
export const Entry = {
  /** The kind, the vectors of a vertex, and where the ramp begins; 0 without one. */
  head: 0,
  constants: 1,
  vertices: 1 + Object.keys(Item).length,
} as const;

/** How a batch brings about a mode of `setBlendParticleFactors`. */
export interface Blending {
  /** The mode that it sets. */
  mode: number;
  /** Whether the program multiplies the colour by its alpha, and whether that covers what is behind. */
  byAlpha: number;
  covers: number;
}

/** All that adds to what is behind or covers it needs only one state of the GL. */
const shared: Readonly<Record<number, Blending>> = {
  [-1]: { mode: 0, byAlpha: 1, covers: 1 },
  1: { mode: 0, byAlpha: 0, covers: 0 },
  4: { mode: 0, byAlpha: 1, covers: 0 },
};

export const blendingOf = (mode: number): Blending => shared[mode] ?? { mode, byAlpha: 0, covers: 1 };

const swizzle = { vec2: '.xy', vec3: '.xyz', vec4: '' };

/** What the functions for bones read, too. */
const SHARED = ['boneID', 'boneWeight'];

/** Reads what the text names, once: not every compiler sees that it is the same each time. */
function kindText({ inputs, body }: VertexText, kind: number) {
  const attributes = Object.entries(inputs).map(([name, type], slot) => {
    const declared = SHARED.includes(name) ? name : `${type} ${name}`;
    return `${declared} = texel(items, vertex + ${slot})${swizzle[type]};`;
  });
  const constants = Object.entries(Item)
    .filter(([name]) => name !== 'toEye' && new RegExp(`\\b${name}\\b`).test(body))
    .map(([name, index]) => `vec4 ${name} = texel(items, item + ${Entry.constants + index});`);
  return `
void kind${kind}(int vertex) {
  ${[...attributes, ...constants].join('\n  ')}
  ${body}
}`;
}

const bones = `
vec4 turnOf(float bone) {
  return texel(items, int(own.x) + 2 * int(bone));
}
vec3 shiftOf(float bone) {
  return texel(items, int(own.x) + 2 * int(bone) + 1).xyz;
}`;

const vertex = `#version 300 es
precision highp float;
precision highp int;
in vec2 entry;
uniform mat4 vpMatrix3D;
uniform highp sampler2D items;
uniform highp sampler2D records;
out vec2 v0;
out vec2 v1;
out vec4 v2;
out vec4 itemRamp;
flat out vec4 fc0;
flat out vec4 fc1;
flat out vec3 itemLook;
int item;
int record;
vec4 own;
vec4 texel(highp sampler2D table, int i) {
  return texelFetch(table, ivec2(i & ${DATA_WIDTH - 1}, i / ${DATA_WIDTH}), 0);
}
vec4 recordAt(int i) {
  return texel(records, record + i);
}
mat4 matrixAt(int i) {
  return mat4(recordAt(i), recordAt(i + 1), recordAt(i + 2), recordAt(i + 3));
}
// It moves nothing.
mat4 turnAt(int i) {
  return mat4(recordAt(i), recordAt(i + 1), recordAt(i + 2), vec4(0.0, 0.0, 0.0, 1.0));
}
#define modelMatrix matrixAt(${Record.draw + Draw.model / 4})
#define rotationMatrix turnAt(${Record.draw + Draw.rotation / 4})
#define flightMatrix turnAt(${Record.draw + Draw.flight / 4})
#define toEye recordAt(${Record.toEye})
#define placeAt(i) recordAt(${Record.places} + i).xyz
${helpers}
vec4 rampAt(int start, float along) {
  float at = clamp(along * ${RAMP}.0 - 0.5, 0.0, ${RAMP - 1}.0);
  int i = start + int(at);
  return mix(texel(items, i), texel(items, min(i + 1, start + ${RAMP - 1})), fract(at));
}
// Bones lie behind the vertices.
${SHARED.map((name) => `vec4 ${name};`).join('\n')}
${MaterialAnimShader.getMd5M44Str(bones)}
${batchedKinds.map(kindText).join('\n')}
void main() {
  record = int(entry.y) * ${Record.places};
  vec4 head = recordAt(${Record.head});
  item = int(head.x);
  own = recordAt(${Record.draw + Draw.own / 4});
  vec4 about = texel(items, item);
  int vertex = item + ${Entry.vertices} + int(entry.x) * int(about.y);
  ${defaults}
  switch (int(about.x)) {
    ${batchedKinds.map((_, kind) => `case ${kind}: kind${kind}(vertex); break;`).join('\n    ')}
  }
  itemRamp = about.z > 0.0 ? rampAt(item + int(about.z), v1.x) : vec4(1.0);
  fc0 = recordAt(${Record.constants});
  fc1 = recordAt(${Record.constants + 1});
  itemLook = head.yzw;
}`;

/** Finds a picture by its number in few steps; whoever reads one must not pay for all. */
function choose(from: number, to: number): string {
  if (to - from === 1) return `return texture(picture${from}, uv);`;
  const middle = Math.ceil((from + to) / 2);
  return `if (itemLook.x < ${middle}.0) { ${choose(from, middle)} } else { ${choose(middle, to)} }`;
}

export const pictureNames = Array.from({ length: PICTURES }, (_, i) => `picture${i}`);

/**
 * A material's fragment text, with picture, ramp and constants taken from where the batch has them; nothing for a
 * text that asks for more than that.
 */
function fragment(text: string, picture: number, ramp: number) {
  const shade = text
    .replace(new RegExp(`uniform\\s+sampler2D\\s+fs(${picture}|${ramp})\\s*;`, 'g'), '')
    .replace(new RegExp(`texture2D\\s*\\(\\s*fs${picture}\\s*,`, 'g'), 'pictureAt(')
    .replace(new RegExp(`texture2D\\s*\\(\\s*fs${ramp}\\s*,\\s*v1\\s*\\)`, 'g'), 'itemRamp')
    .replace(/uniform\s+vec4\s+fc\s*\[\s*\d+\s*\]\s*;/, '')
    .replace(/\bfc\s*\[\s*([01])\s*\]/g, 'fc$1')
    .replace(/\bgl_FragColor\b/g, 'shaded')
    .replace(/\bvoid\s+main\b/, 'void shade');
  if (/\buniform\b|\btexture2D|\bfs\d|\bfc\b|#|\bgl_/.test(shade)) return null;
  return `#version 300 es
precision mediump float;
#define varying in
${pictureNames.map((name) => `uniform sampler2D ${name};`).join('\n')}
flat in highp vec3 itemLook;
flat in vec4 fc0;
flat in vec4 fc1;
in vec4 itemRamp;
out vec4 colour3D;
vec4 shaded;
vec4 pictureAt(vec2 uv) {
  ${choose(0, PICTURES)}
}
${shade}
void main() {
  shade();
  vec4 c = clamp(shaded, 0.0, 1.0);
  colour3D = vec4(c.rgb * mix(1.0, c.a, itemLook.y), c.a * itemLook.z);
}`;
}

/** The samplers of a material that has at most one picture and one ramp; -1 for one that it doesn't have. */
function samplers({ texList }: Material) {
  const ids = [false, true].map((isRamp) =>
    texList.filter(({ isParticleColor }) => isParticleColor === isRamp).map(({ id }) => id),
  );
  return ids.some(({ length }) => length > 1) ? null : ids.map(([id = -1]) => id);
}

/** Draws items of all kinds that have one material. */
export class BatchShader extends Shader3D {
  static readonly key = 'BatchShader';

  /** What the program of a material is made with; nothing for a material that can't be drawn so. */
  static options(material: Material) {
    const ids = samplers(material);
    const fits = ids && material.fcNum <= MAX_CONSTANTS && fragment(material.shaderStr, ids[0]!, ids[1]!);
    return fits ? ids : null;
  }

  override binLocation() {
    return { entry: 0 };
  }

  override getVertexShaderString() {
    return vertex;
  }

  /** The text is still the material's. */
  override encode() {
    const [picture, ramp] = this.paramAry as readonly number[];
    this.fragment = fragment(this.fragment, picture!, ramp!) ?? '';
    super.encode();
  }
}
