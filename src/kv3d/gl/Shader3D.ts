import { ResCount } from '../base/ResCount';
import { Scene_data } from '../base/Scene_data';
import { GpuProgram, type AttributeSlots } from './GpuProgram';

/** One kind of program. Its vertex text may depend on `paramAry`, its fragment text may be replaced. */
export class Shader3D extends ResCount {
  name = '';
  paramAry: readonly (boolean | number)[] = [];
  vertex = '';
  fragment = this.getFragmentShaderString();
  program: GpuProgram | null = null;

  /** The slot of each attribute. */
  binLocation(): AttributeSlots {
    return {};
  }

  getVertexShaderString() {
    return '';
  }

  getFragmentShaderString() {
    return '';
  }

  /** Hands the texts to the compiler, which works beside the running frames. */
  encode() {
    this.vertex = this.getVertexShaderString();
    this.program?.release(Scene_data.context3D);
    this.program = GpuProgram.take({
      name: this.name || this.constructor.name,
      vertex: this.vertex,
      fragment: this.fragment,
      slots: this.binLocation(),
    });
    const context = Scene_data.context3D;
    if (context && !context.renderContext.isContextLost()) this.program.compile(context);
  }

  getWebGLUniformLocation(name: string) {
    return this.program!.location(Scene_data.context3D, name);
  }

  destory() {
    this.program?.release(Scene_data.context3D);
    this.program = null;
    this.vertex = this.fragment = this.name = '';
  }
}
