import { random } from '../pictures/paint/noise';
import { Track, type Wave } from './Track';
import type { Tune } from './tunes';
import { drum, flute, pluck, stepOf } from './voices';

/** Decibels: well below the effects. */
const LEVEL = -27;
const SIGNS_IN_A_BAR = 8;
const OCTAVE = 5;
/**
 * Seconds in which the last note dies away. A browser repeats an MP3 with a short gap, which only silence hides:
 * so a tune takes a breath before it begins anew.
 */
const BREATH = 1.6;
/** Seconds by which a hand may be late. */
const UNEVEN = 0.012;
const DRUM_PITCH = 70;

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

/** Plays a tune on strings, flute and drum. */
export function perform({ key, tempo, verses, figure, drums = [], hall }: Tune): Wave {
  const sign = 30 / tempo;
  const bars = verses.flatMap(({ bass }) => readNotes(bass));
  const track = new Track(bars.length * SIGNS_IN_A_BAR * sign + BREATH);
  const next = random(tempo);
  const play = (at: number, sound: Wave, gain: number) =>
    track.add(at * sign + next() * UNEVEN, sound, gain * (0.85 + 0.3 * next()));

  bars.forEach(({ step: bass }, bar) => {
    const start = bar * SIGNS_IN_A_BAR;
    // The last bar only lets its chord ring.
    const played = bar === bars.length - 1 ? SIGNS_IN_A_BAR / 2 + 1 : SIGNS_IN_A_BAR;
    for (let i = 0; i < played; i++) {
      const step = figure[i];
      if (step !== null) play(start + i, pluck(stepOf(key / 4, bass + step)), i ? 0.34 : 0.55);
      if (drums[i]) play(start + i, drum(DRUM_PITCH), drums[i] * 0.6);
    }
  });

  let start = 0;
  for (const { lead, melody, bass } of verses) {
    if (signsOf(melody).length !== signsOf(bass).length * SIGNS_IN_A_BAR)
      throw new Error(`A melody does not fill its bars: ${melody}`);
    for (const { step, at, length } of readNotes(melody)) {
      const pitch = stepOf(key, step);
      if (lead === 'flute') play(start + at, flute(pitch, length * sign), 0.3);
      else play(start + at, pluck(pitch), 0.85);
      // A string holds a long note by being plucked again and again.
      if (lead === 'string' && length > 3)
        for (let again = 1; again < length - 1; again += 0.5)
          play(start + at + again, pluck(pitch, 1.2), 0.2);
    }
    start += signsOf(melody).length;
  }
  return track.reverb(hall, 0.5).fadeOut(BREATH).levelMean(LEVEL);
}
