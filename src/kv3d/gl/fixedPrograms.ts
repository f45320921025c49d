// For programs that don't come out of a material.
import { Scene_data } from '../base/Scene_data';
import type { Matrix3D } from '../math/Matrix3D';
import type { ShaderKind } from '../res/Material';
import type { VertexStream } from './BufferState';
import { ProgramManager } from './ProgramManager';
import type { Shader3D } from './Shader3D';

/** The one program of a class, registered by whoever wants it first. */
export function programOf(kind: ShaderKind): Shader3D {
  const programs = ProgramManager.getInstance();
  if (!programs._dic.has(kind.key)) programs.registe(kind.key, new kind());
  return programs.getProgram(kind.key)!;
}

/**
 * Makes a program current and sends it a display's place; projection and camera go once in a turn.
 * False while the program can't draw yet.
 */
export function placeWith(shader: Shader3D, posMatrix: Matrix3D) {
  const { context3D: context, viewMatrx3D, cam3D } = Scene_data;
  const { program } = shader;
  if (!program || !context.setProgram(program)) return false;
  if (program.vpTurn !== context.turn) {
    program.vpTurn = context.turn;
    context.setVcMatrix4fv(shader, 'viewMatrix3D', viewMatrx3D.m);
    context.setVcMatrix4fv(shader, 'camMatrix3D', cam3D.cameraMatrix.m);
  }
  context.setVcMatrix4fv(shader, 'posMatrix3D', posMatrix.m);
  return true;
}

/** A vertex buffer with one attribute of so many floats. */
export const attribute = (slot: number, width: number, values: ArrayLike<number>): VertexStream => ({
  data: Float32Array.from(values),
  stride: width,
  attributes: [{ slot, width, offset: 0 }],
});
