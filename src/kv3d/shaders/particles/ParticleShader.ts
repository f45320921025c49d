import { Shader3D } from '../../gl/Shader3D';

/** Where things begin among the floats of "vcmat", which is sent for each draw. */
export const Draw = {
  model: 0,
  /** Turns a card, or each quad of a cloud. */
  rotation: 16,
  /** Three columns that turn a particle's flight into the world. */
  flight: 32,
  /** Four floats that each kind uses in its own way; they share a matrix with `flight` and are written after it. */
  own: 44,
} as const;

export const DRAW_FLOATS = 48;

/** The vectors of "vcitem", which is sent once for all effects that draw the same item. */
export const Item = {
  /** The view has no perspective, so this direction is the same everywhere. */
  toEye: 0,
  /** Of a cloud: acceleration, life, and whether it loops. */
  motion: 1,
  force: 2,
  scale: 3,
  scaleCtrl: 4,
  animCtrl: 5,
  uvCtrl: 6,
  /** Of a ribbon: the signs of u and v, and whether they change places. */
  isUv: 7,
} as const;

const itemVectors = Object.entries(Item);

export const ITEM_FLOATS = itemVectors.length * 4;

/** What every vertex program of an effect begins with. */
export const prelude = `
uniform mat4 vpMatrix3D;
uniform mat4 vcmat[${DRAW_FLOATS / 16}];
uniform vec4 vcitem[${itemVectors.length}];
#define modelMatrix vcmat[${Draw.model / 16}]
#define rotationMatrix vcmat[${Draw.rotation / 16}]
#define flightMatrix vcmat[${Draw.flight / 16}]
#define own flightMatrix[3]
${itemVectors.map(([name, index]) => `#define ${name} vcitem[${index}]`).join('\n')}
varying vec2 v0;
// Unlike normalize, it leaves no direction at all as it is.
vec3 unit(vec3 v) {
  return v / max(length(v), 0.000001);
}`;

export const when = (wanted: unknown, text: string) => (wanted ? text : '');

/** A program for effects. Its fragment text is the material's, and reads "v0" as the place in the picture. */
export abstract class ParticleShader extends Shader3D {
  override binLocation(): Record<string, number> {
    return { v3Position: 0, v2TexCoord: 1 };
  }
}
