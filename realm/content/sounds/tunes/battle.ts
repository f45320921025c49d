import type { Tune } from './Tune';

/** Dungeons that name no tune of their own. */
export const battle: Tune = {
  key: 523.25,
  tempo: 116,
  hall: 1.2,
  verses: [
    {
      lead: 'string',
      accompaniment: 'march',
      melody: `6, - 6, 1 2 - 3 - | 5 3 2 3 6, - - - | 6, - 1 2 3 - 5 6 | 3 - - - - - 0 0 |
               6 - 6 5 3 - 5 - | 2 3 2 1 2 - - - | 3 - 2 1 5, - 1 - | 6, - - - - - 0 0`,
      bass: '6, 6, 1 6, 6, 2 5, 6,',
    },
    {
      lead: 'flute',
      accompaniment: 'pulse',
      melody: `6 - - - 5 - 6 - | 3 - - - 2 - 3 - | 5 - - 3 2 - 1 - | 2 - - - - - 3 5 |
               6 - - - 1' - 2' - | 1' - 6 5 6 - - - | 5 - 3 2 1 - 2 - | 6, - - - - - 0 0`,
      bass: '6, 1 2 5, 6, 6, 2 6,',
    },
    {
      lead: 'string',
      accompaniment: 'gallop',
      melody: `3 3 3 5 6 6 5 3 | 2 2 2 3 5 5 3 2 | 1 1 1 2 3 3 2 1 | 2 - 3 - 5 - 6 - |
               1' 1' 6 5 6 6 5 3 | 5 5 3 2 3 3 2 1 | 2 2 3 5 6 - 5 - | 3 - - - - - 0 0`,
      bass: '6, 5, 1 2 6, 1 2 6,',
    },
    {
      lead: 'fiddle',
      accompaniment: 'storm',
      melody: `6, - 6, 1 - 1 2 - | 3 - 3 5 - 3 2 - | 1 - 1 2 - 3 5 - | 6 - - - 5 - 3 - |
               6 - 6 1' - 6 5 - | 3 - 5 3 - 2 1 - | 2 - 2 3 - 5 3 2 | 6, - - - - - 0 0`,
      bass: '6, 6, 1 6, 6, 1 2 6,',
    },
    {
      lead: 'string',
      accompaniment: 'march',
      melody: `6 6 1' 6 5 5 6 5 | 3 3 5 3 2 - - - | 1 2 3 5 6 5 3 5 | 6 - - - - - 0 0 |
               2' 2' 1' 6 1' 1' 6 5 | 6 6 5 3 5 - - - | 3 5 3 2 1 - 2 - | 6, - - - - - 0 0`,
      bass: '6, 2 1 6, 2 6, 1 6,',
    },
  ],
};
