import { readClip } from '../../files/ClipFile';
import { at } from '../../files/fields';
import { Velk3dByteArray } from '../../files/Velk3dByteArray';

/** A file that holds one clip and nothing else. */
export function decodeClip(bytes: ArrayBuffer | Uint8Array<ArrayBuffer>) {
  return at('clip', () => readClip(new Velk3dByteArray(bytes)));
}
