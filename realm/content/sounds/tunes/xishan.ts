import type { Tune } from './Tune';

/** The town at the foot of the western hills. */
export const xishan: Tune = {
  key: 587.33,
  tempo: 74,
  hall: 1.8,
  verses: [
    {
      lead: 'string',
      accompaniment: 'brook',
      melody: `5 - 6 1' 6 - 5 3 | 5 - - - 3 - 2 3 | 1 - 2 3 5 - 6 3 | 2 - - - - - 0 0 |
               3 - 5 6 1' - 2' 1' | 6 - 5 6 3 - - - | 2 - 3 5 3 2 6, 2 | 1 - - - - - 0 0`,
      bass: '1 5, 6, 2 1 6, 5, 1',
    },
    {
      lead: 'flute',
      accompaniment: 'waves',
      melody: `6 - 1' - 2' - 1' 6 | 5 - 6 5 3 - - - | 6 - 5 3 2 - 3 5 | 6 - - - - - 0 0 |
               1' - 6 1' 5 - 3 - | 2 - 3 5 6 - - - | 5 - 3 2 1 - 2 3 | 2 - - - - - 0 0`,
      bass: '6, 1 2 6, 1 2 1 5,',
    },
    {
      lead: 'fiddle',
      accompaniment: 'rolls',
      melody: `3 - - 2 1 - 2 - | 3 - 5 - 6 - - - | 5 - 3 2 3 - 1 - | 2 - - - - - 3 5 |
               6 - - 5 3 - 5 - | 2 - 3 2 1 - 6, - | 1 - 2 3 2 - 1 6, | 1 - - - - - 0 0`,
      bass: '1 6, 1 2 6, 2 5, 1',
    },
  ],
};
