import { Global } from '../../core/Global';
import { readItemPair } from '../../core/helpers/goods';
import type { WingBaseVo } from './tables';

export interface PillCount {
  /** The pill's item. */
  readonly key: string;
  value: number;
}

const levelAt = (id = 0): WingBaseVo | undefined => Global.model.wing.wingBaseData[id];

/** The wing of one role. */
export class WingUIVo {
  /** The level reached; unknown until the server has told. */
  ID: number | undefined;
  /** A level of the grade that is previewed. */
  curSelID: number | undefined;
  curgrade = 0;
  curstar = 0;
  /** The grade whose look is worn; 0 for none. */
  avtGrade = 0;
  danYaoData: PillCount[] = [];
  private _gradeIds: number[] | undefined;

  get baseData() {
    return levelAt(this.ID);
  }

  get nextData() {
    return this.ID ? levelAt(this.ID + 1) : undefined;
  }

  get curSelData() {
    return levelAt(this.curSelID);
  }

  get isCanUp(): boolean {
    if (!this.baseData || !this.nextData) return false;
    const { id, count } = readItemPair(this.baseData.consumPar);
    return Global.model.props.checkItemEnough(id, count);
  }

  /** The first level of each grade. */
  get wingGradeIds(): readonly number[] {
    return (this._gradeIds ??= Object.values(Global.model.wing.wingBaseData)
      .filter(({ id, grade }) => grade > (levelAt(id - 1)?.grade ?? 0))
      .map(({ id }) => id));
  }
}
