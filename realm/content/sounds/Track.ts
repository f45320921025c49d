/** Samples in a second. */
export const RATE = 32_000;

/** One channel of sound, from -1 to 1. */
export type Wave = Float32Array;

export const silence = (seconds: number): Wave => new Float32Array(Math.round(seconds * RATE));
export const fromDecibels = (decibels: number) => 10 ** (decibels / 20);

// Loops: for millions of samples, a callback takes ten times as long.

export function peakOf(wave: Wave): number {
  let most = 0;
  for (let i = 0; i < wave.length; i++) most = Math.max(most, Math.abs(wave[i]));
  return most;
}

export function rmsOf(wave: Wave): number {
  let sum = 0;
  for (let i = 0; i < wave.length; i++) sum += wave[i] * wave[i];
  return Math.sqrt(sum / wave.length);
}

export function joined(first: Wave, second: Wave): Wave {
  const wave = new Float32Array(first.length + second.length);
  wave.set(first);
  wave.set(second, first.length);
  return wave;
}

/** Seconds between the walls of the hall, and of what scatters its echoes. No two share a beat. */
const WALLS = [0.0297, 0.0371, 0.0411, 0.0437, 0.0533, 0.0619];
const SCATTERERS = [0.005, 0.0017];
/** The share of the highs that each echo loses. */
const DULLING = 0.35;
/** No sound may be louder, in decibels: the encoder overshoots, and several play at once. */
const CEILING = -5;
/** Seconds over which the loudness of an effect is judged. */
const EAR = 0.1;

/** Sounds laid over each other. A round track has no end: what reaches beyond it goes on at its beginning. */
export class Track {
  readonly wave: Wave;

  constructor(
    seconds: number,
    private readonly isRound = false,
  ) {
    this.wave = silence(seconds);
  }

  /** `at` in seconds; what reaches beyond the end is cut off, but for a round one. */
  add(at: number, sound: Wave, gain = 1): this {
    const { wave } = this;
    const start = Math.round(at * RATE);
    const length = Math.min(sound.length, wave.length - start);
    for (let i = 0; i < length; i++) wave[start + i] += sound[i] * gain;
    if (this.isRound && length < sound.length) this.add(0, sound.subarray(length), gain);
    return this;
  }

  /** Adds the echoes of a hall in which a sound lives for so many seconds. */
  reverb(seconds: number, share: number): this {
    // The end of a round one is still heard at its beginning.
    const before = this.isRound ? this.wave.subarray(-Math.round(seconds * RATE)) : silence(0);
    const wave = joined(before, this.wave);
    const echoes = new Float32Array(wave.length);
    for (const wall of WALLS) {
      const line = silence(wall);
      const kept = 0.001 ** (wall / seconds);
      let dull = 0;
      for (let i = 0, at = 0; i < wave.length; i++) {
        const echo = line[at];
        dull = echo * (1 - DULLING) + dull * DULLING;
        line[at] = wave[i] + dull * kept;
        echoes[i] += echo / WALLS.length;
        if (++at === line.length) at = 0;
      }
    }
    for (const delay of SCATTERERS) scatter(echoes, silence(delay));
    return this.add(0, echoes.subarray(before.length), share);
  }

  /** Leads into silence over the last seconds. */
  fadeOut(seconds: number): this {
    const { wave } = this;
    const length = Math.round(seconds * RATE);
    for (let i = 0; i < length; i++) wave[wave.length - 1 - i] *= Math.sin(((i / length) * Math.PI) / 2) ** 2;
    return this;
  }

  /** For music: its mean level, in decibels. */
  levelMean(decibels: number): Wave {
    return this.amplify(fromDecibels(decibels) / rmsOf(this.wave));
  }

  /** For effects: the level of the loudest moment. */
  levelLoudest(decibels: number): Wave {
    const span = EAR * RATE;
    let loudest = 0;
    for (let from = 0; from < this.wave.length - span; from += span / 4)
      loudest = Math.max(loudest, rmsOf(this.wave.subarray(from, from + span)));
    return this.amplify(fromDecibels(decibels) / loudest);
  }

  private amplify(wanted: number): Wave {
    const gain = Math.min(wanted, fromDecibels(CEILING) / peakOf(this.wave));
    return this.wave.map((sample) => sample * gain);
  }
}

/** An all-pass filter. */
function scatter(wave: Wave, line: Wave) {
  const FEEDBACK = 0.6;
  for (let i = 0, at = 0; i < wave.length; i++) {
    const old = line[at];
    const fresh = wave[i] + old * FEEDBACK;
    line[at] = fresh;
    wave[i] = old - fresh * FEEDBACK;
    if (++at === line.length) at = 0;
  }
}
