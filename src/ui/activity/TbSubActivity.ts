import { nested, rewards } from '../../core/tables/derived';
import { i32, i8, names, str } from '../../core/tables/fieldTypes';
import { record } from '../../core/tables/record';

/** One offer, task or reward of a timed event. */
export class TbSubActivity extends record(
  {
    /** Its `TbMainActivity`. */
    mainId: names('activity', str),
    id: str,
    nextid: str,
    /** What completes it or what it costs, with parameters. */
    completeCondition: str,
    completeConditionPar: str,
    award: str,
    awardPar: str,
    /** How often it can be taken. */
    receiveCount: i32,
    receiveNotice: i32,
    noticePar: str,
    sort: i32,
    /** What this is depends on the window. */
    clientParam: str,
    otherparam: str,
    /** Pictures. */
    titleIcon: str,
    /** 1: marked as the best offer. */
    isBest: i8,
    linkID: names('link', i32),
  },
  {
    consumes: (row) => row.completeCondition.split(';'),
    awards: (row) => row.award.split(';'),
    consumePars: (row) => nested(row.completeConditionPar),
    awardPars: (row) => nested(row.awardPar),
    awardItems: (row) => rewards(row.award.split(';'), nested(row.awardPar)),
    consumeItems: (row) => rewards(row.completeCondition.split(';'), nested(row.completeConditionPar)),
  },
) {}
