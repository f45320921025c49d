import {
  pictureMaterial,
  type MaterialConstant,
  type MaterialFile,
} from '../../../src/kv3d/files/MaterialFile';
import { EFFECT_FOLDER } from './effectUrl';

/** The names by which an item fills a material. */
export const Param = { picture: 'main', ramp: 'ramp', tint: 'tint' } as const;

/**
 * The item's animated constant and its ramp: over each particle's life, or along a ribbon. What a kind of item doesn't
 * have is white, so that nearly all share one text, and with it a program and their draw calls.
 */
const colour = 'texture2D(fs1, v1) * fc[0]';

const sources = {
  plain: `${colour} * vec4(v2.rgb, 1.0) * v2.a`,
  /** Clouds whose particles have their own colours. */
  confetti: `${colour} * vec4(v2.rgb, 1.0) * v2.a`,
  /** Faded and cut off behind the front. */
  ribbon: `${colour} * v2.w * step(0.0, v2.x)`,
};

/** What the blend mode expects, in the two numbers that the text reads: see `fc[1]`. */
const outputs = {
  light: { x: 0, y: 0 },
  /** For the modes that multiply by alpha themselves. */
  paint: { x: 1, y: 0 },
  /** For multiplying: white where nothing is. */
  shade: { x: 0, y: 1 },
};

export const blends = {
  /** Light that adds up to white. */
  add: { alphaMode: 1, output: 'light' },
  /** Softer light that keeps its colour on bright ground. */
  screen: { alphaMode: 3, output: 'light' },
  /** Covers what is behind: smoke, things, and a strong colour under a light. */
  cover: { alphaMode: 0, output: 'paint' },
  /** Stains and darkens what is behind. */
  stain: { alphaMode: 2, output: 'shade' },
  /** Adds, but never more than its alpha: thin light such as rain. */
  sheen: { alphaMode: 4, output: 'paint' },
} as const;

export interface EffectMaterial {
  source: keyof typeof sources;
  output: keyof typeof outputs;
}

export const materialUrl = ({ source, output }: EffectMaterial) =>
  `${EFFECT_FOLDER}material/${source}_${output}_byte.txt`;

export function materialFile({ source, output }: EffectMaterial): MaterialFile {
  const file = pictureMaterial(`precision mediump float;
uniform sampler2D fs0;
uniform sampler2D fs1;
uniform vec4 fc[2];
varying vec2 v0;
varying vec2 v1;
varying vec4 v2;
void main() {
  vec3 picture = texture2D(fs0, v0).rgb;
  vec4 colour = ${sources[source]};
  vec3 light = colour.rgb * picture.r + colour.a * picture.g;
  float cover = colour.a * picture.b;
  light = light / mix(1.0, max(cover, 0.004), fc[1].x) + (1.0 - cover) * fc[1].y;
  gl_FragColor = vec4(light, mix(cover, 1.0, fc[1].y));
}`);
  const [picture] = file.texList;
  const rampSlot = { ...picture, id: 1, paramName: Param.ramp, isMain: false, isParticleColor: true };
  return {
    ...file,
    writeZbuffer: false,
    hasVertexColor: source === 'confetti',
    texList: [picture, rampSlot],
    fcNum: 2,
    constList: [
      constant(0, { x: 1, y: 1, z: 1, w: 1 }, Param.tint),
      constant(1, { ...outputs[output], z: 0, w: 0 }),
    ],
  };
}

/** A vector that items can animate if it has a name. */
const constant = (id: number, value: MaterialConstant['value'], name = ''): MaterialConstant => ({
  id,
  value,
  paramName0: name,
  param0Type: name ? 4 : 0,
  param0Index: 0,
  paramName1: '',
  param1Type: 0,
  param1Index: 0,
  paramName2: '',
  param2Type: 0,
  param2Index: 0,
  paramName3: '',
  param3Type: 0,
  param3Index: 0,
});
