// Programs without variants, for the engine's simple displays.
import { Shader3D } from '../../gl/Shader3D';

/** Declares what `placeWith` sends, and takes a point of the model to the screen by it. */
const placing = `
uniform mat4 viewMatrix3D;
uniform mat4 camMatrix3D;
uniform mat4 posMatrix3D;
vec4 onScreen(vec3 point) {
  return viewMatrix3D * (camMatrix3D * (posMatrix3D * vec4(point, 1.0)));
}`;

/** Hands a second attribute on to the fragments, as `passed`. */
const passing = (type: string, name: string) => `
attribute vec3 v3Position;
attribute ${type} ${name};
varying ${type} passed;
${placing}
void main() {
  passed = ${name};
  gl_Position = onScreen(v3Position);
}`;

/** A picture as it is. */
export class BaseDiplay3dShader extends Shader3D {
  static readonly key = 'BaseDiplay3dShader';

  override binLocation() {
    return { v3Position: 0, u2Texture: 1 };
  }

  override getVertexShaderString() {
    return passing('vec2', 'u2Texture');
  }

  override getFragmentShaderString() {
    return `precision mediump float;
uniform sampler2D s_texture;
varying vec2 passed;
void main() {
  gl_FragColor = texture2D(s_texture, passed);
}`;
  }
}

/** A picture, tinted half-way between grey and `testconst`. */
export class BuildShader extends Shader3D {
  static readonly key = 'BuildShader';

  override binLocation() {
    return { v3Position: 0, v2CubeTexST: 1 };
  }

  override getVertexShaderString() {
    return passing('vec2', 'v2CubeTexST');
  }

  override getFragmentShaderString() {
    return `precision mediump float;
uniform sampler2D s_texture;
uniform vec4 testconst;
varying vec2 passed;
void main() {
  vec4 colour = texture2D(s_texture, passed);
  gl_FragColor = vec4(colour.rgb * (0.25 + 0.5 * testconst.rgb), colour.a);
}`;
  }
}

/** Lines in the colours of their ends. */
export class LineDisplayShader extends Shader3D {
  static readonly key = 'LineShader';

  override binLocation() {
    return { v3Position: 0, v3Color: 1 };
  }

  override getVertexShaderString() {
    return passing('vec3', 'v3Color');
  }

  override getFragmentShaderString() {
    return `precision mediump float;
varying vec3 passed;
void main() {
  gl_FragColor = vec4(passed, 1.0);
}`;
  }
}

/** A cube picture, looked at along the normals. */
export class SkyShader extends Shader3D {
  static readonly key = 'SkyShader';

  override binLocation() {
    return { v3Position: 0, v3Normal: 1 };
  }

  override getVertexShaderString() {
    return passing('vec3', 'v3Normal');
  }

  override getFragmentShaderString() {
    return `precision mediump float;
uniform samplerCube s_texture;
varying vec3 passed;
void main() {
  gl_FragColor = textureCube(s_texture, passed);
}`;
  }
}

/** Blends three of the four ground pictures of an atlas, under a light map. */
export class TerrainDisplay3DShader extends Shader3D {
  static readonly key = 'TerrainDisplay3DShader';

  override binLocation() {
    return { v3Position: 0, v2TexCoord: 1 };
  }

  override getVertexShaderString() {
    return passing('vec2', 'v2TexCoord');
  }

  override getFragmentShaderString() {
    return `precision mediump float;
uniform sampler2D idmaptexture;
uniform sampler2D infotexture;
uniform sampler2D sixtexture;
uniform sampler2D lightexture;
varying vec2 passed;
vec4 ground(float layer, vec2 at) {
  // Rounded: 3 / 255 times 255 may come out just below 3.
  float n = min(floor(layer * 255.0 + 0.5), 3.0);
  return texture2D(sixtexture, at + vec2(mod(n, 2.0), floor(n / 2.0)) * 0.5 + 0.001);
}
void main() {
  vec3 layers = texture2D(idmaptexture, passed).rgb;
  vec3 weights = texture2D(infotexture, passed).rgb;
  vec3 light = texture2D(lightexture, passed * 0.995 + 0.0025).rgb;
  vec2 at = fract(passed * 10.0) * 0.498;
  vec4 colour = ground(layers.r, at) * weights.r + ground(layers.g, at) * weights.g + ground(layers.b, at) * weights.b;
  gl_FragColor = vec4(colour.rgb * light * 2.0, colour.a);
}`;
  }
}
