import { loader } from '../load/Loader';

/** With the part that a loop repeats, in seconds: all of it when both are 0. */
export interface Sound {
  readonly buffer: AudioBuffer;
  readonly loopStart: number;
  readonly loopEnd: number;
}

// Samples in a second. Hardly anything is heard above half of this.
const RATE = 32_000;
/** Tunes are soft up there, and long: one of a minute and a half takes 8 MB. */
export const MUSIC_RATE = 24_000;
/** Seconds from the beginning of a file to where it is repeated from. */
const SEAM = 0.25;

/**
 * Nothing for a file that can't be had. An MP3 can't end where its music does, which is heard as a pause: so it may go on
 * with its beginning once more, and tell the music's length in its tag. Who jumps back by just that is not heard.
 */
export async function loadSound(address: string, rate = RATE): Promise<Sound | undefined> {
  const bytes = await loader.load(address, { type: 'bytes', cache: false });
  if (!bytes) return undefined;
  const length = taggedLength(bytes);
  try {
    // The context that plays would bring everything to its device's own rate.
    const buffer = await new OfflineAudioContext(1, 1, rate).decodeAudioData(bytes);
    const loopEnd = SEAM + length;
    const isLonger = length > 0 && buffer.duration > loopEnd;
    return isLonger ? { buffer, loopStart: SEAM, loopEnd } : { buffer, loopStart: 0, loopEnd: 0 };
  } catch (error) {
    console.warn(`Could not decode ${address}: ${error}`);
    return undefined;
  }
}

/** Seconds, or 0. */
function taggedLength(bytes: ArrayBuffer): number {
  const head = String.fromCharCode(...new Uint8Array(bytes.slice(0, 64)));
  return Number(/^ID3.*TLEN.{7}(\d+)/s.exec(head)?.[1] ?? 0) / 1000;
}
