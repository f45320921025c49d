/** Takes the graphics away from the page and gives them back, as a phone does. */
export async function loseContext(gl: WebGLRenderingContext, meanwhile = () => {}) {
  const happened = (type: string) =>
    new Promise<void>((done) => {
      const heard = (event: Event) => {
        event.preventDefault();
        done();
      };
      gl.canvas.addEventListener(type, heard, { once: true });
    });
  const extension = gl.getExtension('WEBGL_lose_context')!;
  extension.loseContext();
  await happened('webglcontextlost');
  meanwhile();
  await new Promise((done) => setTimeout(done));
  extension.restoreContext();
  await happened('webglcontextrestored');
  // The loss counts as an error.
  gl.getError();
}
