import { Mp3Encoder } from '@breezystack/lamejs';
import type { Output } from '../building/Job';
import type { Effect } from './Effect';
import { gameSounds } from './gameSounds';
import { perform } from './perform';
import { skillSounds } from './skillSounds';
import { RATE, type Wave } from './Track';
import { tunes } from './tunes';

const KILOBITS = 56;
const FULL_SCALE = 0x7fff;

const inFolder = (folder: string, sounds: Record<string, Effect>) =>
  Object.entries(sounds).map(([name, make]) => ({ name: folder + name, make }));

/** By the names that the client asks for: without "assets/music/" and ending. */
export const sounds = {
  music: Object.entries(tunes).map(([name, tune]) => ({ name: `bgm/${name}`, make: () => perform(tune) })),
  effects: [...inFolder('sound/', gameSounds), ...inFolder('sound/skill/', skillSounds)],
};

function encode(wave: Wave): Uint8Array {
  const encoder = new Mp3Encoder(1, RATE, KILOBITS);
  const samples = Int16Array.from(wave, (sample) => Math.round(sample * FULL_SCALE));
  // Its buffers hold signed bytes, whatever its types say.
  return Buffer.concat([encoder.encodeBuffer(samples), encoder.flush()].map((part) => new Uint8Array(part)));
}

export const work = (kind: keyof typeof sounds): Output[] =>
  sounds[kind].map(({ name, make }) => ({ path: `assets/music/${name}.mp3`, data: encode(make()) }));
