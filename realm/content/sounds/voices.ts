// What sounds are made of. Pitches are in hertz and times in seconds; each voice begins and ends in silence.
import { random } from '../pictures/paint/noise';
import { RATE, rmsOf, silence, type Wave } from './Track';

const TURN = 2 * Math.PI;
/** Overtones above this would fold back as false notes. */
const HIGHEST = RATE * 0.42;
/** What has fallen by this many powers of e is no longer heard. */
const DIED = 7;
/** The shortest rise that makes no click. */
const AT_ONCE = 0.002;

/** A multiple of the pitch, its strength, and its share of the sound's life. */
type Overtone = readonly [ratio: number, strength: number, life: number];
/** A pitch that stays, or slides from the first to the second. */
type Slide = number | readonly [from: number, to: number];

function pitchAt(pitch: Slide, progress: number): number {
  return typeof pitch === 'number' ? pitch : pitch[0] * (pitch[1] / pitch[0]) ** progress;
}

/** Swells for `rise` seconds, then dies away. */
function swell(wave: Wave, rise: number): Wave {
  const top = rise * RATE;
  return wave.map((one, i) => one * (i < top ? (i / top) ** 2 : (1 - (i - top) / (wave.length - top)) ** 3));
}

/** Something that is struck, and rings. */
function ring(pitch: number, lasts: number, overtones: readonly Overtone[]): Wave {
  const wave = silence(lasts);
  for (const [ratio, strength, life] of overtones) {
    if (pitch * ratio > HIGHEST) continue;
    const angle = (TURN * pitch * ratio) / RATE;
    const kept = Math.exp(-DIED / (life * wave.length));
    const [cos, sin] = [kept * Math.cos(angle), kept * Math.sin(angle)];
    for (let i = 0, x = strength, y = 0; i < Math.min(wave.length, wave.length * life * 1.5); i++) {
      wave[i] += y;
      const turned = x * cos - y * sin;
      y = x * sin + y * cos;
      x = turned;
    }
  }
  for (let i = 0; i < AT_ONCE * RATE; i++) wave[i] *= i / (AT_ONCE * RATE);
  return wave;
}

/** A stiff string, plucked near its bridge: the overtones lie a little sharp, and the high ones die first. */
const string = Array.from({ length: 14 }, (_, i): Overtone => {
  const n = i + 1;
  return [n * (1 + 0.00012 * n * n), Math.sin(n * Math.PI * 0.14) / n ** 1.25, 1 / (1 + 0.38 * i)];
});

export const pluck = (pitch: number, lasts = 3.2) => ring(pitch, lasts, string);

export const bell = (pitch: number, lasts = 1.2) =>
  ring(pitch, lasts, [
    [1, 0.5, 1],
    [1.004, 0.2, 1],
    [2.76, 0.22, 0.5],
    [5.4, 0.1, 0.25],
    [8.93, 0.04, 0.12],
  ]);

/** A blade or a coin; a gong when it is low. */
export const metal = (pitch: number, lasts = 0.5) =>
  ring(pitch, lasts, [
    [1, 0.3, 1],
    [1.48, 0.26, 0.8],
    [2.09, 0.22, 0.7],
    [2.56, 0.16, 0.55],
    [3.37, 0.12, 0.4],
    [4.21, 0.08, 0.3],
  ]);

export const wood = (pitch: number) =>
  ring(pitch, 0.16, [
    [1, 0.7, 1],
    [2.57, 0.3, 0.5],
    [4.2, 0.12, 0.3],
  ]);

/** A plain tone; `rough` adds overtones, up to a growl at 1. */
export function tone(pitch: Slide, lasts: number, { rise = AT_ONCE, rough = 0 } = {}): Wave {
  let phase = 0;
  const wave = silence(lasts).map((_, i, { length }) => {
    phase += (TURN * pitchAt(pitch, i / length)) / RATE;
    return Math.sin(phase + rough * (3 * Math.sin(phase) + Math.sin(phase / 2)));
  });
  return swell(wave, rise);
}

/** Noise around a pitch: wind, fire, a swing. A higher `narrow` makes it whistle. */
export function rush(pitch: Slide, lasts: number, { rise = AT_ONCE, narrow = 1.2 } = {}): Wave {
  const next = random(Math.round(pitchAt(pitch, 0.3) + lasts * 1000));
  let [first, second] = [0, 0];
  // A state-variable filter, in the form that is stable at any pitch.
  const wave = silence(lasts).map((_, i, { length }) => {
    const g = Math.tan((Math.PI * pitchAt(pitch, i / length)) / RATE);
    const band = (first + g * (next() * 2 - 1 - second)) / (1 + g * (g + 1 / narrow));
    second += 2 * g * band;
    first = 2 * band - first;
    return band;
  });
  const gain = 0.4 / rmsOf(wave);
  return swell(wave, rise).map((sample) => sample * gain);
}

/** A drum, or a blow. The slap is what a phone's speaker has of it. */
export function drum(pitch: number, lasts = 0.5): Wave {
  const slap = rush([pitch * 12, pitch * 4], lasts / 3);
  return tone([pitch * 1.7, pitch * 0.6], lasts).map((sample, i) => 0.8 * sample + 0.5 * (slap[i] ?? 0));
}

/** A note that is held: it slides up to its pitch, and trembles after a while. `colour` is the sound of a phase. */
function hold(pitch: number, lasts: number, rise: number, colour: (phase: number) => number): Wave {
  const FALL = 0.16;
  let phase = 0;
  return silence(lasts + FALL / 2).map((_, i, { length }) => {
    const time = i / RATE;
    const tremble = Math.sin(TURN * 5.2 * time) * Math.min(time / 0.9, 1) ** 2;
    phase += (TURN * pitch * (1 + 0.006 * tremble - 0.025 * Math.exp(-time / 0.035))) / RATE;
    const edge = Math.min(time / rise, (length - i) / RATE / FALL, 1);
    return (
      Math.sin((edge * Math.PI) / 2) ** 2 * (1 - (0.3 * i) / length + 0.07 * tremble) * 0.5 * colour(phase)
    );
  });
}

/** A bamboo flute, with some breath. */
export function flute(pitch: number, lasts: number): Wave {
  const next = random(Math.round(pitch));
  let breath = 0;
  return hold(pitch, lasts, 0.07, (phase) => {
    breath += 0.12 * (next() * 2 - 1 - breath);
    const body = Math.sin(phase) + 0.3 * Math.sin(2 * phase) + 0.16 * Math.sin(3 * phase);
    return body + 0.04 * Math.sin(5 * phase) + 0.35 * breath * Math.sin(phase);
  });
}

/** A fiddle of two strings: its small body sings loudest around 1100 Hz, like a voice. */
export function fiddle(pitch: number, lasts: number): Wave {
  const strengths = Array.from({ length: 12 }, (_, i) => {
    const overtone = pitch * (i + 1);
    return overtone < HIGHEST ? (0.5 + 1.2 * Math.exp(-(((overtone - 1100) / 600) ** 2))) / (i + 1) : 0;
  });
  return hold(pitch, lasts, 0.09, (phase) => {
    const twice = 2 * Math.cos(phase);
    let [sum, before, sine] = [0, 0, Math.sin(phase)];
    // Each overtone's sine comes of the two below it.
    for (let i = 0; i < strengths.length; i++) {
      sum += strengths[i] * sine;
      const above = twice * sine - before;
      before = sine;
      sine = above;
    }
    return sum;
  });
}

/** Semitones above the key note. */
const PENTATONIC = [0, 2, 4, 7, 9];

/** The pitch so many steps of the five-note scale above the key note. */
export function stepOf(key: number, step: number): number {
  const octave = Math.floor(step / PENTATONIC.length);
  return key * 2 ** (octave + PENTATONIC[step - octave * PENTATONIC.length] / 12);
}
