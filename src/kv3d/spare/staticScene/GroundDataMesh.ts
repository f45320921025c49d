import type { Velk3dByteArray } from '../../files/Velk3dByteArray';
import { BitMapData } from '../base/BitMapData';
import { layerKeys, terrainBlock, type TerrainTile } from '../files/SceneFile';

const powerOfTwo = (size: number) => 2 ** Math.ceil(Math.log2(size));

/** How one tile of the ground blends its pictures. */
export class GroundDataMesh {
  readonly x: number;
  readonly y: number;
  /** Red, green and blue are the numbers of three ground pictures, and the weights of these. */
  idBitmap: BitMapData;
  infoBitmap: BitMapData;

  static meshAllgroundData(bytes: Velk3dByteArray) {
    const { tiles, atlas } = terrainBlock.read(bytes, 0);
    return tiles.map((tile) => new GroundDataMesh(tile, atlas));
  }

  /** `sixurl` is the address of the ground pictures' atlas. */
  constructor(
    { x, y, width, height, texels }: TerrainTile,
    readonly sixurl: string,
  ) {
    this.x = x;
    this.y = y;
    this.idBitmap = new BitMapData(width, height);
    this.infoBitmap = new BitMapData(width, height);
    for (let i = 0; i < width * height; i++) {
      const index = this.idBitmap.getIndexByPos(Math.floor(i / height), i % height);
      const [first, second] = [texels[i * 3 + 1]! + 128, texels[i * 3 + 2]! + 128];
      this.idBitmap.imgData.data.set(layerKeys[texels[i * 3]!]!, index);
      this.infoBitmap.imgData.data.set([first, second, 255 - first - second], index);
    }
    this.calibration();
  }

  calibration() {
    this.idBitmap = this.mekeUseTexture(this.idBitmap);
    this.infoBitmap = this.mekeUseTexture(this.infoBitmap);
  }

  /** Stretched to sides that are powers of two, without blending any texels. */
  mekeUseTexture(image: BitMapData) {
    const [width, height] = [powerOfTwo(image.width), powerOfTwo(image.height)];
    if (width === image.width && height === image.height) return image;
    const stretched = new BitMapData(width, height);
    for (let x = 0; x < width; x++) {
      for (let y = 0; y < height; y++) {
        stretched.setRgb(x, y, image.getRgb((x * image.width) / width, (y * image.height) / height));
      }
    }
    return stretched;
  }
}
