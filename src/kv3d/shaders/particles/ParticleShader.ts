import { Shader3D } from '../../gl/Shader3D';

/** Where things begin among the floats of "vcmat", which each draw has of its own. */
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

/** The vectors of "vcitem", which all effects share that draw the same item. */
export const Item = {
  /** The view has no perspective, so this direction is the same everywhere. */
  toEye: 0,
  /** Of a cloud: acceleration, life, and whether it loops. */
  motion: 1,
  /** In w: whether particles lie along their flight. */
  force: 2,
  scale: 3,
  scaleCtrl: 4,
  animCtrl: 5,
  uvCtrl: 6,
  /** Of a ribbon: the signs of u and v, whether they change places, and whether it turns to the viewer. */
  isUv: 7,
} as const;

export const itemVectors = Object.entries(Item);

export const ITEM_FLOATS = itemVectors.length * 4;

/**
 * How a kind of item places its vertices. The text runs in a program of the kind's own, and in the one that draws
 * all kinds together.
 */
export interface VertexText {
  /** In the order of their slots. */
  inputs: Readonly<Record<string, 'vec2' | 'vec3' | 'vec4'>>;
  /** Sets `gl_Position` and "v0", the place in the picture; "v1" and "v2" where the kind has them. */
  body: string;
  /** How many places `placeAt` has for it. */
  places?: number;
  /** It calls `getQDdata`, which moves a point with its bones. */
  skinned?: boolean;
}

/** What all of them may call. */
export const helpers = `
// Unlike normalize, it leaves no direction at all as it is.
vec3 unit(vec3 v) {
  return v / max(length(v), 0.000001);
}`;

/** What a material may read of a kind that has neither a ramp nor colours. */
export const defaults = 'v1 = vec2(0.0, 1.0);\n  v2 = vec4(1.0);';

const prelude = `
uniform mat4 vpMatrix3D;
uniform mat4 vcmat[${DRAW_FLOATS / 16}];
uniform vec4 vcitem[${itemVectors.length}];
#define modelMatrix vcmat[${Draw.model / 16}]
#define rotationMatrix vcmat[${Draw.rotation / 16}]
#define flightMatrix vcmat[${Draw.flight / 16}]
#define own flightMatrix[3]
${itemVectors.map(([name, index]) => `#define ${name} vcitem[${index}]`).join('\n')}
varying vec2 v0;
varying vec2 v1;
varying vec4 v2;
${helpers}`;

/** A class of programs for one kind of item. */
export interface ParticleShaderKind {
  readonly key: string;
  readonly text: VertexText;
  new (): ParticleShader;
}

/** A program for one kind of item. Its fragment text is the material's. */
export abstract class ParticleShader extends Shader3D {
  private get text() {
    return (this.constructor as ParticleShaderKind).text;
  }

  override binLocation() {
    return Object.fromEntries(Object.keys(this.text.inputs).map((name, slot) => [name, slot]));
  }

  /** Declares what the kind alone has. */
  protected get declarations() {
    const { places } = this.text;
    return places ? `uniform vec3 bindpos[${places}];\n#define placeAt(i) bindpos[i]` : '';
  }

  override getVertexShaderString() {
    const { inputs, body } = this.text;
    return `${prelude}
${Object.entries(inputs)
  .map(([name, type]) => `attribute ${type} ${name};`)
  .join('\n')}
${this.declarations}
void main() {
  ${defaults}
  ${body}
}`;
  }
}
