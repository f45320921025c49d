// For programs that don't come out of a material.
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

/** A vertex buffer with one attribute of so many floats. */
export const attribute = (slot: number, width: number, values: ArrayLike<number>): VertexStream => ({
  data: Float32Array.from(values),
  stride: width,
  attributes: [{ slot, width, offset: 0 }],
});
