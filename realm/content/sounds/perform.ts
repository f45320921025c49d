import { random } from '../pictures/paint/noise';
import { accompaniments } from './accompaniments';
import { RATE, rmsOf, Track, type Wave } from './Track';
import type { Tune, Verse } from './tunes/Tune';
import { bell, drum, fiddle, flute, metal, pluck, stepOf, wood } from './voices';

/** Decibels: well below the effects. */
const LEVEL = -27;
/** How loud the accompaniment is beside the melody. */
const BEHIND = 0.6;
const SIGNS_IN_A_BAR = 8;
const OCTAVE = 5;
/** Seconds by which a hand may be late, and between the notes of a rolled chord. */
const UNEVEN = 0.012;
const ROLLED = 0.035;
/** Seconds that a string rings on behind its verse. */
const RING = 3.2;
const DRUM_PITCH = 70;
const CLAPPER_PITCH = 880;
const GONG_PITCH = 98;

interface Note {
  step: number;
  /** In signs. */
  at: number;
  length: number;
}

const signsOf = (text: string) => text.split(/[\s|]+/);

function readNotes(text: string): Note[] {
  const notes: Note[] = [];
  signsOf(text).forEach(([digit, octave], at) => {
    if (digit === '-') notes[notes.length - 1].length++;
    if (digit === '-' || digit === '0') return;
    const step = '12356'.indexOf(digit);
    if (step < 0) throw new Error(`The scale has no note ${digit}`);
    notes.push({ step: step + (octave === "'" ? OCTAVE : octave ? -OCTAVE : 0), at, length: 1 });
  });
  return notes;
}

/** Plays a tune round: its last notes ring on over the first. */
export function perform({ key, tempo, verses, hall }: Tune): Wave {
  const sign = 30 / tempo;
  const signs = verses.flatMap(({ melody }) => signsOf(melody)).length;
  // Whole milliseconds, as its file tells the length in them.
  const track = new Track(Math.round(signs * sign * 1000) / 1000, true);
  const next = random(tempo);
  let start = 0;
  for (const verse of verses) {
    const length = signsOf(verse.melody).length;
    if (length !== signsOf(verse.bass).length * SIGNS_IN_A_BAR)
      throw new Error(`A melody does not fill its bars: ${verse.melody}`);
    const part = () => new Part(length * sign, sign, next);
    track
      .add(start * sign, playMelody(part(), key, verse).level())
      .add(start * sign, accompany(part(), key, verse).level(), BEHIND);
    start += length;
  }
  return track.reverb(hall, 0.5).levelMean(LEVEL);
}

/** What one player does in a verse. */
class Part {
  private readonly track: Track;

  constructor(
    private readonly seconds: number,
    readonly sign: number,
    private readonly next: () => number,
  ) {
    this.track = new Track(seconds + RING);
  }

  /** `at` in signs. */
  play(at: number, sound: Wave, gain = 1) {
    const late = this.next() * UNEVEN;
    this.track.add(at * this.sign + late, sound, gain * (0.85 + 0.3 * this.next()));
  }

  /** All are equally loud, whatever they play on: else one verse would drown the next. */
  level(): Wave {
    const { wave } = this.track;
    const energy = rmsOf(wave) ** 2 * (wave.length / RATE / this.seconds);
    return wave.map((sample) => sample / Math.sqrt(energy));
  }
}

function playMelody(part: Part, key: number, { lead, melody }: Verse): Part {
  const string = remembered(pluck);
  for (const { step, at, length } of readNotes(melody)) {
    const pitch = stepOf(key, step);
    const lasts = length * part.sign;
    if (lead === 'flute') part.play(at, flute(pitch, lasts));
    else if (lead === 'fiddle') part.play(at, fiddle(pitch, lasts));
    else if (lead === 'bells') part.play(at, bell(pitch, RING));
    else {
      part.play(at, string(pitch));
      // A string holds a long note by being plucked again and again.
      if (length > 3)
        for (let again = 1; again < length - 1; again += 0.5) part.play(at + again, string(pitch), 0.15);
    }
  }
  return part;
}

function accompany(part: Part, key: number, { accompaniment, bass }: Verse): Part {
  const { strings, drums = [0], clappers = [0], gong } = accompaniments[accompaniment];
  const string = remembered(pluck);
  const [beat, clap] = [drum(DRUM_PITCH), wood(CLAPPER_PITCH)];
  if (gong) part.play(0, metal(GONG_PITCH, RING), 0.5);
  for (const { step: ground, at: bar } of readNotes(bass))
    for (let i = 0; i < SIGNS_IN_A_BAR; i++) {
      const at = bar * SIGNS_IN_A_BAR + i;
      const steps = [strings[at % strings.length] ?? []].flat();
      steps.forEach((step, nth) =>
        part.play(at + (nth * ROLLED) / part.sign, string(stepOf(key / 4, ground + step)), i ? 0.34 : 0.55),
      );
      const [struck, clapped] = [drums[at % drums.length], clappers[at % clappers.length]];
      if (struck) part.play(at, beat, struck * 0.6);
      if (clapped) part.play(at, clap, clapped * 0.6);
    }
  return part;
}

/** Most notes come again. */
function remembered(make: (pitch: number) => Wave) {
  const made = new Map<number, Wave>();
  return (pitch: number) => {
    const known = made.get(pitch) ?? make(pitch);
    made.set(pitch, known);
    return known;
  };
}
