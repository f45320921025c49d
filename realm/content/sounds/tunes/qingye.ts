import type { Tune } from './Tune';

/** The green wilds. */
export const qingye: Tune = {
  key: 783.99,
  tempo: 88,
  hall: 1.4,
  verses: [
    {
      lead: 'flute',
      accompaniment: 'steps',
      melody: `5, - 1 2 5 - - 3 | 2 - 1 2 6, - 5, - | 1 - 2 5 6 - 5 3 | 2 - - - - - 0 0 |
               5 - 6 1' 6 5 3 5 | 2 - 3 2 1 - 6, - | 1 2 3 2 1 - 6, 1 | 5, - - - - - 0 0`,
      bass: '5, 2 1 2 1 6, 1 5,',
    },
    {
      lead: 'string',
      accompaniment: 'canter',
      melody: `3 3 5 3 2 - 1 2 | 3 - 6, 1 2 - - - | 5 5 6 5 3 - 2 3 | 1 - - - 0 0 6, 1 |
               2 2 3 2 5 - 3 2 | 1 - 2 1 6, - - - | 5, 6, 1 2 3 - 5 3 | 2 - - - - - 0 0`,
      bass: '1 2 1 6, 2 6, 1 2',
    },
    {
      lead: 'fiddle',
      accompaniment: 'waves',
      melody: `5, - - 6, 1 - 2 - | 3 - - 2 3 5 3 - | 2 - - 3 2 1 6, - | 2 - - - - - 0 0 |
               1 - - 2 3 - 5 - | 6 - - 5 6 5 3 - | 2 - 3 5 3 2 1 6, | 5, - - - - - 0 0`,
      bass: '5, 1 2 5, 1 6, 2 5,',
    },
    {
      lead: 'string',
      accompaniment: 'brook',
      melody: `1' 6 5 6 1' - 6 5 | 3 5 6 5 3 - - - | 2 3 5 3 2 1 6, 1 | 2 - - - 2 3 5 6 |
               1' 6 5 6 1' - 2' - | 1' 6 5 3 5 - - - | 6 5 3 2 1 2 3 5 | 1 - 6, - 5, - - -`,
      bass: '1 6, 2 5, 1 1 6, 5,',
    },
  ],
};
