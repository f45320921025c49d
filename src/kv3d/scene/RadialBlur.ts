import { Scene_data } from '../base/Scene_data';
import * as TimeUtil from '../base/TimeUtil';
import { BufferState } from '../gl/BufferState';
import type { Context3D } from '../gl/Context3D';
import { attribute, programOf } from '../gl/fixedPrograms';
import { GpuTexture } from '../gl/GpuTexture';
import { Shader3D } from '../gl/Shader3D';

/** Of each pixel's smear. */
const SAMPLES = 12;

class RadialBlurShader extends Shader3D {
  static readonly key = 'RadialBlurShader';

  override binLocation() {
    return { v2Position: 0 };
  }

  override getVertexShaderString() {
    return `attribute vec2 v2Position;
varying vec2 passed;
void main() {
  passed = v2Position;
  gl_Position = vec4(v2Position * 2.0 - 1.0, 0.0, 1.0);
}`;
  }

  override getFragmentShaderString() {
    // Medium precision can't tell the pixels of a large screen apart.
    return `precision highp float;
uniform sampler2D s_texture;
uniform vec3 blur;
varying vec2 passed;
void main() {
  vec2 way = (blur.xy - passed) * blur.z / ${SAMPLES}.0;
  vec3 sum = vec3(0.0);
  for (int i = 0; i < ${SAMPLES}; i++) sum += texture2D(s_texture, passed + way * float(i)).rgb;
  gl_FragColor = vec4(sum / ${SAMPLES}.0, 1.0);
}`;
  }
}

/** A copy of what the canvas shows so far. */
class CanvasCopy extends GpuTexture {
  constructor() {
    super(null);
  }

  take(context: Context3D) {
    const gl = context.renderContext;
    if (this.handle(context)) context.bindTexture(this.handle(context));
    else {
      this.reserve(context, 1, 1);
      gl.texParameteri(gl.TEXTURE_2D, gl.TEXTURE_WRAP_S, gl.CLAMP_TO_EDGE);
      gl.texParameteri(gl.TEXTURE_2D, gl.TEXTURE_WRAP_T, gl.CLAMP_TO_EDGE);
    }
    // The host's canvas may have no alpha to be copied.
    const { drawingBufferWidth: width, drawingBufferHeight: height } = gl;
    gl.copyTexImage2D(gl.TEXTURE_2D, 0, gl.RGB, 0, 0, width, height, 0);
  }
}

/** Smears all that has been drawn away from a point, less and less. Costs nothing once it is over. */
export class RadialBlur {
  private readonly _copy = new CanvasCopy();
  private readonly _square = new BufferState(
    [attribute(0, 2, [0, 0, 1, 0, 1, 1, 0, 1])],
    Uint16Array.of(0, 1, 2, 0, 2, 3),
  );
  private readonly _values = new Float32Array(3);
  private _strength = 0;
  private _time = 0;
  private _endsAt = 0;

  /** `x` and `y` are stage pixels; `strength` is the share of its way to that point by which a pixel is smeared. */
  start(x: number, y: number, strength: number, time: number) {
    this._values[0] = x / Scene_data.stageWidth;
    this._values[1] = 1 - y / Scene_data.stageHeight;
    this._strength = strength;
    this._time = time;
    this._endsAt = TimeUtil.getTimer() + time;
  }

  draw() {
    if (!this._time) return;
    const left = this._endsAt - TimeUtil.getTimer();
    if (left <= 0) {
      this._time = 0;
      this._copy.destory();
      this._square.destory();
      return;
    }
    const context = Scene_data.context3D;
    const shader = programOf(RadialBlurShader);
    if (!context.setProgram(shader.program)) return;
    this._copy.take(context);
    this._values[2] = (this._strength * left) / this._time;
    context.setVc3fv(shader, 'blur', this._values);
    context.setRenderTexture(shader, 's_texture', this._copy, 0);
    context.setBlendParticleFactors(0);
    context.cullFaceBack(false);
    context.setDepthTest(false);
    this._square.bind();
    context.drawCallL3d(this._square.count);
  }
}
