import type { Tune } from './Tune';

/** A duel before a crowd: string and flute answer each other. */
export const arena: Tune = {
  key: 587.33,
  tempo: 138,
  hall: 1,
  verses: [
    {
      lead: 'string',
      accompaniment: 'duel',
      melody: `6 6 5 6 1' 6 5 3 | 5 5 3 5 6 - - - | 3 3 2 3 5 3 2 1 | 2 2 1 2 3 - - - |
               6 6 5 6 1' 2' 1' 6 | 5 6 5 3 2 - - - | 3 5 3 2 1 2 1 6, | 6, - - - 6, - 0 0`,
      bass: '6, 6, 1 6, 6, 2 1 6,',
    },
    {
      lead: 'flute',
      accompaniment: 'gallop',
      melody: `1' - 6 - 1' 2' 1' 6 | 5 - - - 6 5 3 5 | 6 - 5 - 6 1' 6 5 | 3 - - - - - 0 0 |
               2 - 3 - 5 3 5 6 | 1' - - - 2' 1' 6 5 | 6 - 5 3 2 3 5 3 | 6 - - - - - 0 0`,
      bass: '6, 1 6, 6, 2 1 2 6,',
    },
    {
      lead: 'string',
      accompaniment: 'canter',
      melody: `6 0 6 0 5 6 3 0 | 5 0 5 0 3 5 2 0 | 3 0 3 0 2 3 1 0 | 2 3 5 3 6 - - - |
               1' 0 1' 0 6 1' 5 0 | 6 0 6 0 5 6 3 0 | 2 3 5 6 5 3 2 1 | 6, - - - - - 0 0`,
      bass: '6, 5, 1 6, 1 6, 2 6,',
    },
    {
      lead: 'fiddle',
      accompaniment: 'march',
      melody: `6, - 6, - 3 - 2 3 | 1 - 1 - 2 - 1 6, | 2 - 2 - 5 - 3 5 | 3 - - - - - 0 0 |
               6 - 6 - 5 - 3 5 | 2 - 2 - 3 - 2 1 | 6, 1 2 3 5 3 2 1 | 6, - - - - - 0 0`,
      bass: '6, 1 2 6, 6, 2 1 6,',
    },
    {
      lead: 'flute',
      accompaniment: 'duel',
      melody: `3 - - - 5 - 6 - | 1' - - - 6 - 5 - | 3 - - 5 2 - 3 - | 5 - - - - - 0 0 |
               6 - - - 1' - 2' - | 1' - 6 - 5 - 3 - | 2 - - 3 5 - 3 2 | 3 - - - - - 5 -`,
      bass: '6, 1 6, 5, 6, 1 2 6,',
    },
  ],
};
