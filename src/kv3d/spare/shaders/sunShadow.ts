/*
 * Draws sun shadows in two passes. The first program renders depth as seen from the sun into a
 * picture; the second draws the mesh for the viewer and compares its own depth from the sun with
 * that picture, bound as fs1. The picture must therefore be drawn first, and with a sun matrix
 * that agrees with shadowViewMatx3D.
 */
import { Shader3D } from '../../gl/Shader3D';

/** Writes how far a mesh is from the sun. */
export class BaseShadowShader extends Shader3D {
  static readonly key = 'BaseShadowShader';

  override binLocation() {
    return { v3Position: 0 };
  }

  override getVertexShaderString() {
    return `
attribute vec3 v3Position;
uniform mat4 vpMatrix3D;
uniform mat4 posMatrix3D;
void main() {
  gl_Position = vpMatrix3D * posMatrix3D * vec4(v3Position, 1.0);
}`;
  }

  /**
   * Window depth runs from 0 to 1, and red is the channel that the second program reads back.
   */
  override getFragmentShaderString() {
    return `precision mediump float;
void main() {
  gl_FragColor = vec4(gl_FragCoord.z, gl_FragCoord.z, 0.1236, 1.0);
}`;
  }
}

/** Lights a mesh by the sun, and by a tenth less where the shadow map has something nearer to it. */
export class DirectShadowDisplay3DShader extends Shader3D {
  static readonly key = 'DirectShadowDisplay3DShader';

  /** The normals' slot is that of all static meshes. */
  override binLocation() {
    return { v3Position: 0, v2CubeTexST: 1, v3Normal: 3 };
  }

  /**
   * Nothing divides fromSun by w, so shadowViewMatx3D has to be a parallel projection that already
   * maps its box to 0..1. The facing is passed on unclamped because the fragments need its sign.
   */
  override getVertexShaderString() {
    return `
attribute vec3 v3Position;
attribute vec2 v2CubeTexST;
attribute vec3 v3Normal;
uniform mat4 vpMatrix3D;
uniform mat4 posMatrix3D;
uniform mat4 shadowViewMatx3D;
uniform mat3 rotationMatrix3D;
uniform vec3 sunDirect;
uniform vec3 sunColor;
uniform vec3 ambientColor;
varying vec2 uv;
varying vec3 fromSun;
varying vec3 diffuse;
varying vec3 ambient;
varying float facing;
void main() {
  vec4 place = posMatrix3D * vec4(v3Position, 1.0);
  gl_Position = vpMatrix3D * place;
  uv = v2CubeTexST;
  fromSun = (shadowViewMatx3D * place).xyz;
  facing = dot(rotationMatrix3D * v3Normal, sunDirect);
  diffuse = sunColor * clamp(facing, 0.0, 1.0);
  ambient = ambientColor;
}`;
  }

  /**
   * The bias keeps a surface from shadowing itself and grows as light grazes it: a facing of 1
   * gives 0.003, 0.5 gives 0.005 and 0 gives 0.01. Points outside the box count as lit.
   */
  override getFragmentShaderString() {
    return `precision mediump float;
uniform sampler2D fs0;
uniform sampler2D fs1;
varying vec2 uv;
varying vec3 fromSun;
varying vec3 diffuse;
varying vec3 ambient;
varying float facing;
void main() {
  float bias = clamp(0.01 * (1.0 - abs(facing)), 0.003, 0.01);
  bool isInBox = fromSun == clamp(fromSun, 0.0, 1.0);
  bool isHidden = isInBox && facing >= 0.0 && fromSun.z > texture2D(fs1, fromSun.xy).r + bias;
  gl_FragColor = vec4((diffuse * (isHidden ? 0.9 : 1.0) + ambient) * texture2D(fs0, uv).rgb, 1.0);
}`;
  }
}
