import { pictureMaterial, type MaterialFile } from '../../../src/kv3d/files/MaterialFile';
import { EFFECT_FOLDER } from './effectUrl';

/** The names by which an item fills a material. */
export const Param = { picture: 'main', ramp: 'ramp', tint: 'tint' } as const;

/** Where the colour comes from; all are multiplied by their alpha. Each kind of item feeds only some varyings. */
const sources = {
  /** An animated constant: cards, models, trails and skinned meshes. */
  plain: { ramp: false, tint: true, v2: false, colour: 'fc[0]' },
  /** The ramp, over each particle's life. */
  cloud: { ramp: true, tint: false, v2: false, colour: 'texture2D(fs1, v1)' },
  /** The same, times each particle's own colour. */
  confetti: { ramp: true, tint: false, v2: true, colour: 'texture2D(fs1, v1) * vec4(v2.rgb, 1.0) * v2.a' },
  /** The ramp along the ribbon and the constant over time, faded and cut off behind the front. */
  ribbon: { ramp: true, tint: true, v2: true, colour: 'texture2D(fs1, v1) * fc[0] * v2.w * step(0.0, v2.x)' },
};

/** What the blend mode expects. */
const outputs = {
  light: 'vec4(light, cover)',
  /** For the modes that multiply by alpha themselves. */
  paint: 'vec4(light / max(cover, 0.004), cover)',
  /** For multiplying: white where nothing is. */
  shade: 'vec4(light + 1.0 - cover, 1.0)',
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
  const { ramp, tint, v2, colour } = sources[source];
  const lines = [
    'precision mediump float;',
    'uniform sampler2D fs0;',
    'varying vec2 v0;',
    ramp && 'uniform sampler2D fs1;\nvarying vec2 v1;',
    tint && 'uniform vec4 fc[1];',
    v2 && 'varying vec4 v2;',
    'void main() {',
    '  vec3 picture = texture2D(fs0, v0).rgb;',
    `  vec4 colour = ${colour};`,
    '  vec3 light = colour.rgb * picture.r + colour.a * picture.g;',
    '  float cover = colour.a * picture.b;',
    `  gl_FragColor = ${outputs[output]};`,
    '}',
  ];
  const file = pictureMaterial(lines.filter(Boolean).join('\n'));
  const [picture] = file.texList;
  const rampSlot = { ...picture, id: 1, paramName: Param.ramp, isMain: false, isParticleColor: true };
  return {
    ...file,
    writeZbuffer: false,
    hasVertexColor: source === 'confetti',
    texList: ramp ? [picture, rampSlot] : [picture],
    fcNum: tint ? 1 : 0,
    constList: tint ? [tintConstant] : [],
  };
}

const tintConstant = {
  id: 0,
  value: { x: 1, y: 1, z: 1, w: 1 },
  paramName0: Param.tint,
  param0Type: 4,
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
};
