import { type Picture, loader } from '../../kit/load/Loader';

const big = 512;

/** Lists the large pictures in memory, for developers at the console. */
export function showBigImg() {
  for (const [address, { type, data }] of loader.loaded) {
    if (type !== 'image') continue;
    const { width, height } = data as Picture;
    if (width >= big || height >= big) console.log(`资源大图: key ${address} w: ${width} h: ${height}`);
  }
}
