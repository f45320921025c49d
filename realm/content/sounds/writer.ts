import { createMp3Encoder } from 'wasm-media-encoders';
import type { Output } from '../building/Job';
import type { Effect } from './Effect';
import { gameSounds } from './gameSounds';
import { perform } from './perform';
import { skillSounds } from './skillSounds';
import { joined, RATE, type Wave } from './Track';
import { tunes } from './tunes';

const KILOBITS = 48;
/**
 * Seconds of its beginning that follow a tune's end once more. An MP3 begins and ends some milliseconds off, and each
 * browser makes something else of that: with this, one may jump back by the tune's length from anywhere near its end.
 */
const AGAIN = 0.5;

const inFolder = (folder: string, sounds: Record<string, Effect>) =>
  Object.entries(sounds).map(([name, make]) => ({ name: folder + name, make }));

/** By the names that the client asks for: without "assets/music/" and ending. */
export const sounds = {
  music: Object.entries(tunes).map(([name, tune]) => ({ name: `bgm/${name}`, make: () => perform(tune) })),
  effects: [...inFolder('sound/', gameSounds), ...inFolder('sound/skill/', skillSounds)],
};

const encoder = await createMp3Encoder();

function encode(wave: Wave): Buffer {
  encoder.configure({ sampleRate: RATE, outputSampleRate: RATE, channels: 1, bitrate: KILOBITS });
  // Both parts lie in the encoder's own memory.
  return Buffer.concat([Buffer.from(encoder.encode([wave])), Buffer.from(encoder.finalize())]);
}

/** The tag of an MP3 that tells its length in milliseconds. */
function lengthTag(wave: Wave): Buffer {
  const text = `\0${Math.round((wave.length / RATE) * 1000)}`;
  const size = String.fromCharCode(text.length);
  const frame = `TLEN\0\0\0${size}\0\0${text}`;
  return Buffer.from(`ID3\x03\0\0\0\0\0${String.fromCharCode(frame.length)}${frame}`, 'latin1');
}

const roundFile = (wave: Wave) =>
  Buffer.concat([lengthTag(wave), encode(joined(wave, wave.subarray(0, AGAIN * RATE)))]);

const fileOf = (name: string, data: Uint8Array): Output => ({ path: `assets/music/${name}.mp3`, data });

/** One tune, or all effects. */
export const work = ({ tune }: { tune?: string }): Output[] =>
  tune
    ? [fileOf(`bgm/${tune}`, roundFile(perform(tunes[tune])))]
    : sounds.effects.map(({ name, make }) => fileOf(name, encode(make())));
