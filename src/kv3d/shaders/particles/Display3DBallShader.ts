import { MAX_FOLLOWERS } from '../../files/EffectFile';
import { ParticleShader, prelude, when } from './ParticleShader';

export const UvType = { STILL: 0, SHEET: 1, SCROLL: 2 } as const;

const size = `
  float grown = max(age - scale.w, 0.0);
  float more = scale.x * grown + sin(scale.y * grown) * scale.z;
  more = more > scaleCtrl.z ? scaleCtrl.z : max(more, scaleCtrl.w);
  p.xy *= 1.0 + scaleCtrl.xy * more;`;

const spin = `
  float angle = rotation.x + rotation.y * age;
  p.xy = p.xy * cos(angle) + vec2(p.y, -p.x) * sin(angle);`;

/** The quad's width lies along the flight, and its height across it, as the viewer sees it. */
const stretch = `
  vec3 along = unit((flightMatrix * vec4(speed + push * 2.0 * age, 0.0)).xyz);
  p.xyz = along * p.x + unit(cross(along, toEye.xyz)) * p.y;`;

const pictures = {
  [UvType.STILL]: 'v0 = texcoord.xy;',
  // The offsets grow beyond 1, so the picture must repeat. Half a cell keeps the division off the row's edge.
  [UvType.SHEET]: `float cell = floor(age / animCtrl.z);
  v0 = texcoord.xy + vec2(cell, floor((cell + 0.5) / animCtrl.x)) / animCtrl.xy;`,
  [UvType.SCROLL]: 'v0 = texcoord.xy + uvCtrl.xy * age;',
};

/**
 * Draws clouds; what a cloud doesn't use is not in its program. Its own value is the time in frames.
 * The material gets "v1", the place in the colour ramp, and "v2", the particle's random colour.
 */
export class Display3DBallShader extends ParticleShader {
  static readonly key: string = 'Display3D_Ball_Shader';

  protected readonly follows: boolean = false;

  override binLocation() {
    return { vPosition: 0, texcoord: 1, basePos: 2, speed: 3, rotation: 4, color: 5 };
  }

  override getVertexShaderString() {
    const [hasParticle, hasRandomClolr, isMul, needRotation, needScale, needAddSpeed, uvType] = this.paramAry;
    return `${prelude}
attribute vec4 vPosition;
attribute vec3 texcoord;
attribute vec4 basePos;
attribute vec3 speed;
${when(needRotation, 'attribute vec2 rotation;')}
${when(hasRandomClolr, 'attribute vec4 color;\nvarying vec4 v2;')}
${when(hasParticle, 'varying vec2 v1;')}
${when(this.follows, `uniform vec3 bindpos[${MAX_FOLLOWERS}];`)}
void main() {
  float life = motion.y;
  float age = own.x - basePos.w;
  if (motion.z > 0.0 && age >= 0.0) age = mod(age, life);
  vec4 p = vPosition;
  ${when(needScale, size)}
  ${when(needRotation, spin)}
  vec3 push = ${needAddSpeed ? 'unit(speed) * motion.x + force.xyz' : 'vec3(0.0)'};
  ${when(isMul, stretch)}
  p = rotationMatrix * p;
  p.xyz += basePos.xyz + speed * age + push * age * age;
  p = modelMatrix * p;
  ${when(this.follows, 'p.xyz += bindpos[int(texcoord.z)];')}
  // One that is not born yet or dead shrinks to a point outside the view.
  gl_Position = age >= 0.0 && age < life ? vpMatrix3D * p : vec4(2.0, 2.0, 2.0, 1.0);
  ${Object.values(pictures)[Number(uvType)]}
  ${when(hasRandomClolr, 'v2 = color;')}
  ${when(hasParticle, 'v1 = vec2(age / life, 1.0);')}
}`;
  }
}

/** The same, with each particle at the place that "bindpos" holds for it. */
export class Display3DFollowShader extends Display3DBallShader {
  static override readonly key = 'Display3D_Follow_Shader';

  protected override readonly follows = true;
}
