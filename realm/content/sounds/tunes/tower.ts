import type { Tune } from './Tune';

/** Storey after storey. */
export const tower: Tune = {
  key: 466.16,
  tempo: 92,
  hall: 2.6,
  verses: [
    {
      lead: 'bells',
      accompaniment: 'stairs',
      melody: `2 - 5 - 6 - 2' - | 1' - - - 6 - - - | 5 - 6 - 1' - 6 - | 5 - - - 2 - - - |
               3 - 5 - 6 - 1' - | 2' - - - 1' - 6 - | 5 - 3 - 2 - 1 - | 2 - - - - - 0 0`,
      bass: '2 6, 1 5, 6, 2 5, 2',
    },
    {
      lead: 'flute',
      accompaniment: 'march',
      melody: `2 - - 3 5 - - - | 3 - - 5 6 - - - | 5 - - 6 1' - 2' - | 6 - - - - - 0 0 |
               2' - - 1' 6 - - - | 1' - - 6 5 - - - | 3 - 5 6 5 - 3 1 | 2 - - - - - 0 0`,
      bass: '2 6, 1 6, 2 1 6, 2',
    },
    {
      lead: 'string',
      accompaniment: 'pulse',
      melody: `2 2 5 2 6 2 5 2 | 3 3 6 3 5 - - - | 1 1 5 1 6 1 5 1 | 2 - 3 - 5 - 6 - |
               2' 1' 6 5 6 - - - | 1' 6 5 3 5 - - - | 6 5 3 2 3 5 1 - | 2 - - - - - 0 0`,
      bass: '2 6, 1 5, 2 1 6, 2',
    },
    {
      lead: 'fiddle',
      accompaniment: 'stairs',
      melody: `2 - - - 1 - 6, - | 5, - - - 6, - 1 - | 2 - - 3 5 - 3 - | 2 - - - - - 0 0 |
               5 - - - 6 - 5 3 | 2 - - - 3 - 1 - | 6, - 1 - 5, - 6, - | 2 - - - - - 0 0`,
      bass: '2 5, 1 5, 1 2 6, 2',
    },
  ],
};
