/*
 * Holds pixels in an ImageData and reads or paints them one at a time, at positions rounded to
 * whole pixels.
 */
import { Vector3D } from '../../math/Vector3D';

/** A block of pixels, white and opaque when made. Colours are vectors with parts from 0 to 1. */
export class BitMapData {
  readonly imgData: ImageData;

  constructor(
    readonly width: number,
    readonly height: number,
  ) {
    this.imgData = new ImageData(width, height);
    this.imgData.data.fill(255);
  }

  getIndexByPos(x: number, y: number) {
    // Four bytes to a pixel, row after row: with a width of 10, (3, 2) begins at 4 * 23 = 92.
    return 4 * (x + y * this.width);
  }

  setRgb(x: number, y: number, colour: Vector3D) {
    const index = this.getIndexByPos(Math.round(x), Math.round(y));
    // The array rounds and clamps: 0.5 is stored as 128, and 1.5 as 255.
    this.imgData.data.set([colour.x * 255, colour.y * 255, colour.z * 255, 255], index);
  }

  getRgb(x: number, y: number) {
    const { data } = this.imgData;
    const index = this.getIndexByPos(Math.round(x), Math.round(y));
    return new Vector3D(data[index]! / 255, data[index + 1]! / 255, data[index + 2]! / 255);
  }
}
