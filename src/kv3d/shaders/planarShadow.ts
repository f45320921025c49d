import { Scene_data } from '../base/Scene_data';
import { Shader3D } from '../gl/Shader3D';
import { Matrix3D } from '../math/Matrix3D';
import type { Vector3D } from '../math/Vector3D';
import { MaterialAnimShader } from './MaterialAnimShader';
import { placeOf } from './members';

/** Slides a point along its ray of light until it meets the ground, just above height 0. */
const projection = `
uniform mat4 uMProjCameraMatrix;
uniform vec3 uLightLocation;
vec4 onGround(vec4 p) {
  mat4 caster = place();
  vec3 light = uLightLocation + vec3(caster[3].x, 0.0, caster[3].z);
  vec3 ray = (caster * vec4(p.xyz / p.w, 1.0)).xyz - light;
  vec3 ground = light + ray * ((0.1 - light.y) / ray.y);
  return uMProjCameraMatrix * vec4(ground, 1.0);
}`;

const halfBlack = `
precision mediump float;
void main() {
  gl_FragColor = vec4(0.0, 0.0, 0.0, 0.5);
}`;

/** From whoever casts a shadow to the light. */
const lightPos = new Float32Array([-800, -400, 140]);
const lightPosArray = new Float32Array(3);

let still: PlanarShadowShader | undefined;
let skinned: AnimPlanarShadowShader | undefined;

/** The shadow of a static mesh on the ground. */
export class PlanarShadowShader extends Shader3D {
  override name = 'PlanarShadowShader';

  static getInst() {
    if (!still) {
      still = new PlanarShadowShader();
      still.encode();
    }
    return still;
  }

  /** The light keeps its offset from every caster, so that equal figures cast equal shadows. */
  static setLightPos({ x, y, z }: Vector3D) {
    lightPos.set([x, y, z]);
  }

  /**
   * Where the light stands for a caster; the array is used again by the next call. It is as high for a
   * rider as for the mount, or their shadows would fall apart.
   */
  static getLightPosArry({ m }: Matrix3D) {
    lightPosArray[0] = m[12]! + lightPos[0]!;
    lightPosArray[1] = lightPos[1]!;
    lightPosArray[2] = m[14]! + lightPos[2]!;
    return lightPosArray;
  }

  override binLocation() {
    return { v3Position: 0 };
  }

  override getVertexShaderString() {
    return `attribute vec3 v3Position;
${placeOf('uMMatrix')}
${projection}
void main() {
  gl_Position = onGround(vec4(v3Position, 1.0));
}`;
  }

  override getFragmentShaderString() {
    return halfBlack;
  }
}

/** The same for a skinned mesh. */
export class AnimPlanarShadowShader extends MaterialAnimShader {
  override name = 'AnimPlanarShadowShader';

  static getInst() {
    if (!skinned) {
      skinned = new AnimPlanarShadowShader();
      skinned.encode();
    }
    return skinned;
  }

  override getVertexShaderString() {
    return `${MaterialAnimShader.skin('uMMatrix')}
${projection}
void main() {
  gl_Position = onGround(getQDdata(pos.xyz));
}`;
  }

  override getFragmentShaderString() {
    return halfBlack;
  }
}

const origin = new Matrix3D();

/** Makes a shadow program current; false while it can't draw yet. */
export function useShadowShader(shader: Shader3D) {
  const context = Scene_data.context3D;
  if (!context.setProgram(shader.program)) return false;
  context.setVcMatrix4fv(shader, 'uMProjCameraMatrix', Scene_data.vpMatrix.m);
  // As it stands for a caster at the origin: the program moves it along with each.
  context.setVc3fv(shader, 'uLightLocation', PlanarShadowShader.getLightPosArry(origin));
  return true;
}
