// One hidden drawing surface for pictures that are put together or read back. It serves one caller
// at a time: whoever asks for it is done with it before the next one asks.

export let surface: CanvasRenderingContext2D | undefined;

/** The surface, resized and cleared. */
export function getContext2D(width: number, height: number) {
  surface ??= document.createElement('canvas').getContext('2d', { willReadFrequently: true })!;
  // Setting the size clears the surface, also when it stays the same.
  surface.canvas.width = width;
  surface.canvas.height = height;
  surface.textBaseline = 'top';
  surface.textAlign = 'left';
  return surface;
}
