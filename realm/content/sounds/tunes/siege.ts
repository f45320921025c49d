import type { Tune } from './Tune';

/** The fight for the castle: broad, with banners and gongs. */
export const siege: Tune = {
  key: 392,
  tempo: 96,
  hall: 2.2,
  verses: [
    {
      lead: 'fiddle',
      accompaniment: 'banners',
      melody: `1 - - 1 5 - - - | 6 - 5 3 5 - - - | 6 - - 1' 5 - 3 - | 2 - - - - - 2 3 |
               5 - - 6 1' - - - | 2' - 1' 6 5 - - - | 3 - 5 3 2 - 6, - | 1 - - - - - 0 0`,
      bass: '1 1 6, 5, 1 2 6, 1',
    },
    {
      lead: 'string',
      accompaniment: 'gallop',
      melody: `1 1 2 3 5 5 3 2 | 1 - 6, - 5, - - - | 1 1 2 3 5 6 5 3 | 2 - - - - - 0 0 |
               3 3 5 6 1' 1' 6 5 | 6 - 5 3 2 - - - | 1 2 3 5 2 3 2 1 | 5, - - - - - 0 0`,
      bass: '1 6, 1 2 6, 2 1 5,',
    },
    {
      lead: 'flute',
      accompaniment: 'rolls',
      melody: `6 - - 5 3 - 2 - | 3 - - - 5 - 3 - | 2 - - 1 6, - 1 - | 2 - - - - - 0 0 |
               3 - - 5 6 - 1' - | 6 - - 5 3 - - - | 2 - 3 5 3 - 2 1 | 6, - - - - - 5, 6,`,
      bass: '6, 1 2 5, 6, 1 2 6,',
    },
    {
      lead: 'fiddle',
      accompaniment: 'march',
      melody: `1 - 2 - 3 - 5 - | 6 - - 5 6 1' 6 5 | 3 - 5 - 6 - 1' - | 2' - - - - - 0 0 |
               2' - 1' 6 1' - 6 5 | 6 - 5 3 5 - 3 2 | 1 - 3 2 1 - 6, - | 1 - - - - - 0 0`,
      bass: '1 6, 1 5, 2 1 6, 1',
    },
  ],
};
