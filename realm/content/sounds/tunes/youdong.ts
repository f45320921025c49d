import type { Tune } from './Tune';

/** The caves below. */
export const youdong: Tune = {
  key: 349.23,
  tempo: 56,
  hall: 3.4,
  verses: [
    {
      lead: 'flute',
      accompaniment: 'drops',
      melody: `6, - - - 1 - 2 - | 3 - - - - - 0 0 | 2 - 3 2 1 - 5, - | 6, - - - - - 0 0 |
               3 - - 5 6 - - - | 5 - 3 - 2 - - - | 1 - 2 - 3 - 5, - | 6, - - - - - 0 0`,
      bass: '6, 6, 2 6, 6, 2 1 6,',
    },
    {
      lead: 'string',
      accompaniment: 'depths',
      melody: `6 - 0 0 3' - 2' - | 1' - 6 - - - 0 0 | 5 - 6 - 3 - 2 - | 3 - - - 0 0 0 0 |
               2 - 3 - 6 - 5 - | 3 - 2 - 1 - - - | 2 - - 1 5, - - - | 6, - - - - - 0 0`,
      bass: '6, 6, 5, 6, 2 1 5, 6,',
    },
    {
      lead: 'fiddle',
      accompaniment: 'drops',
      melody: `3 - - 2 1 - 6, - | 2 - - - 3 - 5 - | 6 - 5 3 2 - - - | 1 - 5, - 6, - - -`,
      bass: '6, 2 6, 6,',
    },
  ],
};
