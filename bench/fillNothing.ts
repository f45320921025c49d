/** Without a graphics card the same processor would draw: every call is made, but with nothing to fill in. */
export function fillNothing(gl: WebGL2RenderingContext) {
  const { drawElements, drawElementsInstanced } = gl;
  gl.drawElementsInstanced = (mode, _count, ...rest) => drawElementsInstanced.call(gl, mode, 0, ...rest);
  gl.drawElements = (mode, _count, type, offset) => drawElements.call(gl, mode, 0, type, offset);
}
