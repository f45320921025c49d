/** Bytes of a strip. For much more the browser takes new memory each time, which costs ten times as much as the copy. */
const STRIP = 128 * 1024;

/** Fills the bound texture, which has its size already, with a picture: strip by strip, where the GL can. */
export function sendPicture(
  gl: WebGL2RenderingContext,
  picture: ImageBitmap | ImageData | HTMLCanvasElement,
) {
  const { width, height } = picture;
  const rows = 'texStorage2D' in gl ? Math.max(1, Math.floor(STRIP / 4 / width)) : height;
  if (rows >= height) {
    gl.texSubImage2D(gl.TEXTURE_2D, 0, 0, 0, gl.RGBA, gl.UNSIGNED_BYTE, picture);
    return;
  }
  for (let y = 0; y < height; y += rows) {
    gl.pixelStorei(gl.UNPACK_SKIP_ROWS, y);
    const count = Math.min(rows, height - y);
    gl.texSubImage2D(gl.TEXTURE_2D, 0, 0, y, width, count, gl.RGBA, gl.UNSIGNED_BYTE, picture);
  }
  gl.pixelStorei(gl.UNPACK_SKIP_ROWS, 0);
}
