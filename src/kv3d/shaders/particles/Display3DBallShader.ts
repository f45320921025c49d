import { MAX_FOLLOWERS } from '../../files/EffectFile';
import { ParticleShader, type VertexText } from './ParticleShader';

/**
 * The own value is the time in frames. What a cloud doesn't use has constants that change nothing. The material gets
 * "v1", the place in the colour ramp, and "v2", the particle's random colour.
 */
const cloudText = (follows: boolean): VertexText => ({
  inputs: {
    vPosition: 'vec4',
    texcoord: 'vec3',
    basePos: 'vec4',
    speed: 'vec3',
    rotation: 'vec2',
    color: 'vec4',
  },
  places: follows ? MAX_FOLLOWERS : 0,
  body: `float life = motion.y;
  float age = own.x - basePos.w;
  if (motion.z > 0.0 && age >= 0.0) age = mod(age, life);
  // One that is not born yet or dead shrinks to a point outside the view.
  gl_Position = vec4(2.0, 2.0, 2.0, 1.0);
  if (age < 0.0 || age >= life) return;
  vec4 p = vPosition;
  float grown = max(age - scale.w, 0.0);
  float more = scale.x * grown + sin(scale.y * grown) * scale.z;
  more = more > scaleCtrl.z ? scaleCtrl.z : max(more, scaleCtrl.w);
  p.xy *= 1.0 + scaleCtrl.xy * more;
  float angle = rotation.x + rotation.y * age;
  p.xy = p.xy * cos(angle) + vec2(p.y, -p.x) * sin(angle);
  vec3 push = unit(speed) * motion.x + force.xyz;
  if (force.w > 0.0) {
    // The quad's width lies along the flight, and its height across it, as the viewer sees it.
    vec3 along = unit((flightMatrix * vec4(speed + push * 2.0 * age, 0.0)).xyz);
    p.xyz = along * p.x + unit(cross(along, toEye.xyz)) * p.y;
  }
  p = rotationMatrix * p;
  p.xyz += basePos.xyz + speed * age + push * age * age;
  p = modelMatrix * p;
  ${follows ? 'p.xyz += placeAt(int(texcoord.z));' : ''}
  gl_Position = vpMatrix3D * p;
  // The offsets grow beyond 1, so the picture must repeat. Half a cell keeps the division off the row's edge.
  float cell = floor(age / animCtrl.z);
  v0 = texcoord.xy + vec2(cell, floor((cell + 0.5) / animCtrl.x)) / animCtrl.xy + uvCtrl.xy * age;
  v1 = vec2(age / life, 1.0);
  v2 = color;`,
});

export const ballText = cloudText(false);
export const followText = cloudText(true);

/** Draws clouds. */
export class Display3DBallShader extends ParticleShader {
  static readonly key: string = 'Display3D_Ball_Shader';

  static readonly text: VertexText = ballText;
}

/** The same, with each particle at its own place. */
export class Display3DFollowShader extends ParticleShader {
  static readonly key = 'Display3D_Follow_Shader';

  static readonly text = followText;
}
