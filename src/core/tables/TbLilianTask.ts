import { getSplitList } from '../helpers/lists';
import { paramOf } from './derived';
import { i16, i8, str } from './fieldTypes';
import { record } from './record';

/** A task that gives trial points. */
export class TbLilianTask extends record(
  {
    id: str,
    /** Also the text with which it is taken. */
    title: str,
    type: i8,
    /** What they are depends on the kind of task. */
    pars: str,
    awardMagic: str,
    awardPars: str,
    sort: i16,
    link: i16,
    close: i8,
    actGuide: str,
  },
  {
    parsArr: (row) => row.pars.split(','),
    awardMagicArr: (row) => row.awardMagic.split(';'),
    awardParsArr: (row) => row.awardPars.split(';'),
    actGuides: (row) => row.actGuide.split(';'),
    awardParsArrs: (row) => getSplitList(row.awardPars),
  },
) {
  /** The trial points that it gives. */
  get awardLilian() {
    return paramOf(this.awardMagicArr, this.awardParsArr, 'e_AddLilian') ?? '0';
  }
}
