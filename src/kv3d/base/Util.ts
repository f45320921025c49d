import { Scene_data } from './Scene_data';

/** What stands before ".txt" in the names of files that don't carry their pictures. */
export function getBaseUrl() {
  return Scene_data.supportBlob ? '' : '_base';
}

/** Materials and effects are known by names that end in "_byte.txt", however somebody writes them. */
export function byteUrl(url: string) {
  return url.includes('_byte.txt') ? url : url.replace('.txt', '_byte.txt');
}
