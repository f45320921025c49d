import { i32, list, numeric, str } from '../../core/tables/fieldTypes';
import { inOrder } from '../../core/tables/readLater';
import { record } from '../../core/tables/record';

/** A day of a cycle. Display set 1 goes with the free reward and with the first day, set 2 with the extra reward. */
export class FirstTopUpVo extends record({
  id: i32,
  period: i32,
  /** From 1; the rows of a cycle stand in this order. */
  days: i32,
  condition: str,
  conditionPar: str,
  award: str,
  awardPar: list(';'),
  exAward: str,
  exAwardPar: list(';'),
  display1: str,
  name1: str,
  adver1: str,
  icon1: str,
  isMondel1: i32,
  controlZoom1: numeric,
  controlAngle1: str,
  display2: str,
  name2: str,
  adver2: str,
  icon2: str,
  isMondel2: i32,
  controlZoom2: numeric,
  controlAngle2: str,
}) {
  displaySet(set: 1 | 2) {
    return {
      /** Not empty: the power of the first reward shows. */
      display: this[`display${set}`],
      name: this[`name${set}`],
      adver: this[`adver${set}`],
      icon: this[`icon${set}`],
      /** One of `Preview`; any other value is a picture. */
      kind: this[`isMondel${set}`],
      /** 0 for the usual one. */
      zoom: this[`controlZoom${set}`],
      /** Degrees about x and about y: "-10;180". */
      angle: this[`controlAngle${set}`],
    };
  }
}

export const firstTopUpTables = { days: inOrder('activities_firstRecharge_1', FirstTopUpVo) };

export const Preview = { MODEL: 1, EFFECT: 2, EFFECT_ON_PLAYER: 3 } as const;
/** Which reward of a day is claimed. */
export const DayReward = { FREE: 0, EXTRA: 1 } as const;
/** The row of the top-up table that earns the day's extra reward. */
export const FIRST_TOP_UP_ROW = 45;
