/**
 * Notes are written as numbers: 1 2 3 5 6, with ' an octave higher and with , lower. Each sign lasts half a beat;
 * "-" holds the note, "0" rests, and "|" only helps the eye.
 */
export interface Tune {
  /** Hertz of the melody's 1. */
  key: number;
  /** Beats in a minute; a bar has four. */
  tempo: number;
  /** Played one after the other, each with the note that every bar rests on. */
  verses: { lead: 'flute' | 'string'; melody: string; bass: string }[];
  /** What the strings play in a bar, in steps of the scale above its bass; null rests. */
  figure: (number | null)[];
  /** Strength of the drum on each half beat of a bar. */
  drums?: number[];
  /** Seconds that the echo lives. */
  hall: number;
}

const townTheme = {
  melody: `5 - 6 1' 6 - 5 3 | 5 - - - 3 - 2 3 | 1 - 2 3 5 - 6 3 | 2 - - - - - 0 0 |
           3 - 5 6 1' - 2' 1' | 6 - 5 6 3 - - - | 2 - 3 5 3 2 6, 2 | 1 - - - - - 0 0`,
  bass: '1 5, 6, 2 1 6, 5, 1',
};
const fieldTheme = {
  melody: `5, - 1 2 5 - - 3 | 2 - 1 2 6, - 5, - | 1 - 2 5 6 - 5 3 | 2 - - - - - 0 0 |
           5 - 6 1' 6 5 3 5 | 2 - 3 2 1 - 6, - | 1 2 3 2 1 - 6, 1 | 5, - - - - - 0 0`,
  bass: '5, 2 1 2 1 6, 1 5,',
};
const battleTheme = {
  melody: `6, - 6, 1 2 - 3 - | 5 3 2 3 6, - - - | 6, - 1 2 3 - 5 6 | 3 - - - - - 0 0 |
           6 - 6 5 3 - 5 - | 2 3 2 1 2 - - - | 3 - 2 1 5, - 1 - | 6, - - - - - 0 0`,
  bass: '6, 6, 1 6, 6, 2 5, 6,',
};

/** By the ground that they are heard on; "battle" is for dungeons. */
export const tunes: Record<string, Tune> = {
  xishan: {
    key: 587.33,
    tempo: 74,
    verses: [
      { lead: 'string', ...townTheme },
      {
        lead: 'flute',
        melody: `6 - 1' - 2' - 1' 6 | 5 - 6 5 3 - - - | 6 - 5 3 2 - 3 5 | 6 - - - - - 0 0 |
                 1' - 6 1' 5 - 3 - | 2 - 3 5 6 - - - | 5 - 3 2 1 - 2 3 | 2 - - - - - 0 0`,
        bass: '6, 1 2 6, 1 2 1 5,',
      },
      { lead: 'flute', ...townTheme },
    ],
    figure: [0, 3, 5, 3, 7, null, 5, null],
    hall: 1.8,
  },
  qingye: {
    key: 783.99,
    tempo: 88,
    verses: [
      { lead: 'flute', ...fieldTheme },
      {
        lead: 'string',
        melody: `3 3 5 3 2 - 1 2 | 3 - 6, 1 2 - - - | 5 5 6 5 3 - 2 3 | 1 - - - 0 0 6, 1 |
                 2 2 3 2 5 - 3 2 | 1 - 2 1 6, - - - | 5, 6, 1 2 3 - 5 3 | 2 - - - - - 0 0`,
        bass: '1 2 1 6, 2 6, 1 2',
      },
      { lead: 'flute', ...fieldTheme },
    ],
    figure: [0, null, 3, 5, null, 3, 6, 5],
    drums: [0.25, 0, 0, 0, 0, 0.12, 0, 0],
    hall: 1.4,
  },
  youdong: {
    key: 349.23,
    tempo: 56,
    verses: [
      {
        lead: 'flute',
        melody: `6, - - - 1 - 2 - | 3 - - - - - 0 0 | 2 - 3 2 1 - 5, - | 6, - - - - - 0 0 |
                 3 - - 5 6 - - - | 5 - 3 - 2 - - - | 1 - 2 - 3 - 5, - | 6, - - - - - 0 0`,
        bass: '6, 6, 2 6, 6, 2 1 6,',
      },
      {
        lead: 'string',
        melody: `6 - 0 0 3' - 2' - | 1' - 6 - - - 0 0 | 5 - 6 - 3 - 2 - | 3 - - - 0 0 0 0 |
                 2 - 3 - 6 - 5 - | 3 - 2 - 1 - - - | 2 - - 1 5, - - - | 6, - - - - - 0 0`,
        bass: '6, 6, 5, 6, 2 1 5, 6,',
      },
    ],
    figure: [0, null, null, 3, null, null, 5, null],
    drums: [0.3, 0, 0, 0, 0, 0, 0, 0],
    hall: 3.4,
  },
  battle: {
    key: 523.25,
    tempo: 116,
    verses: [
      { lead: 'string', ...battleTheme },
      { lead: 'flute', ...battleTheme },
      {
        lead: 'string',
        melody: `3 3 3 5 6 6 5 3 | 2 2 2 3 5 5 3 2 | 1 1 1 2 3 3 2 1 | 2 - 3 - 5 - 6 - |
                 1' 1' 6 5 6 6 5 3 | 5 5 3 2 3 3 2 1 | 2 2 3 5 6 - 5 - | 3 - - - - - 0 0`,
        bass: '6, 5, 1 2 6, 1 2 6,',
      },
      { lead: 'flute', ...battleTheme },
    ],
    figure: [0, 0, 3, 0, 5, 0, 3, 5],
    drums: [0.7, 0, 0, 0.35, 0.55, 0, 0.3, 0.3],
    hall: 1.2,
  },
};
