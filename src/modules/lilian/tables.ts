import { getSplitList } from '../../core/helpers/lists';
import { paramOf } from '../../core/tables/derived';
import { i16, i32, i8, names, str } from '../../core/tables/fieldTypes';
import { byKey } from '../../core/tables/readLater';
import { record } from '../../core/tables/record';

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
    link: names('link', i16),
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

export class TbLilianAward extends record({ id: i32, lilianValue: i32, award: str, awardPar: str }) {}

export const lilianTables = {
  tbLilianTaskData: byKey('task_lilian_1', TbLilianTask),
  tbLilianAwardData: byKey('task_lilian_2', TbLilianAward),
};
