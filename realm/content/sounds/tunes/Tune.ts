import type { accompaniments } from '../accompaniments';

/**
 * Notes are written as numbers: 1 2 3 5 6, with ' an octave higher and with , lower. Each sign lasts half a beat;
 * "-" holds the note, "0" rests, and "|" only helps the eye.
 */
export interface Verse {
  lead: 'string' | 'flute' | 'fiddle' | 'bells';
  accompaniment: keyof typeof accompaniments;
  melody: string;
  /** The note that each bar rests on. */
  bass: string;
}

/** It begins anew without a pause, for an hour perhaps: better one more melody than one that comes back. */
export interface Tune {
  /** Hertz of the melody's 1. */
  key: number;
  /** Beats in a minute; a bar has four. */
  tempo: number;
  /** Seconds that the echo lives. */
  hall: number;
  verses: Verse[];
}
