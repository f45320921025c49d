import { Scene_data } from '../../base/Scene_data';
import type { Shader3D } from '../../gl/Shader3D';
import type { Matrix3D } from '../../math/Matrix3D';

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
