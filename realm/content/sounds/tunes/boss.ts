import type { Tune } from './Tune';

/** One against something large. */
export const boss: Tune = {
  key: 440,
  tempo: 126,
  hall: 1.6,
  verses: [
    {
      lead: 'fiddle',
      accompaniment: 'pulse',
      melody: `6, - - - 6, 1 2 - | 3 - - - 2 - 1 - | 2 - - - 2 3 5 - | 3 - - - - - 0 0 |
               6 - - - 5 6 3 - | 5 - - - 3 - 2 - | 1 - 2 - 3 - 5, - | 6, - - - - - 0 0`,
      bass: '6, 6, 2 6, 6, 5, 1 6,',
    },
    {
      lead: 'string',
      accompaniment: 'storm',
      melody: `6, 6, 3 3 2 2 1 1 | 2 2 3 3 6, - - - | 6, 6, 3 3 5 5 3 3 | 2 - 1 - 2 - - - |
               3 3 6 6 5 5 3 3 | 5 5 3 3 2 - - - | 1 1 2 2 3 3 5 5 | 6 - - - 3 - - -`,
      bass: '6, 6, 6, 2 6, 5, 1 6,',
    },
    {
      lead: 'flute',
      accompaniment: 'gallop',
      melody: `6 - - - - - 1' - | 6 - - - 5 - 3 - | 5 - - - - - 6 - | 3 - - - - - 0 0 |
               2' - - - - - 1' 6 | 1' - - - 6 - 5 - | 3 - - 5 2 - 3 - | 6, - - - - - 0 0`,
      bass: '6, 1 5, 6, 2 6, 1 6,',
    },
    {
      lead: 'fiddle',
      accompaniment: 'banners',
      melody: `6, 1 2 3 - 2 1 - | 2 3 5 6 - 5 3 - | 6 - 5 3 5 - 3 2 | 3 - - - - - 3 5 |
               6 5 3 5 - 3 2 - | 5 3 2 3 - 2 1 - | 2 - 1 6, 2 - 3 - | 6, - - - - - 0 0`,
      bass: '6, 2 6, 6, 6, 5, 2 6,',
    },
    {
      lead: 'string',
      accompaniment: 'pulse',
      melody: `6 - 6 5 6 - 3 - | 5 - 5 3 5 - 2 - | 3 - 3 2 3 - 6, - | 1 - 2 - 3 - - - |
               6 - 6 5 6 - 1' - | 2' - 1' 6 1' - - - | 6 - 5 - 3 - 2 1 | 6, - - - - - 0 0`,
      bass: '6, 5, 6, 1 6, 2 1 6,',
    },
  ],
};
