import { Global } from '../../core/Global';
import { checkIsEnough } from '../../core/helpers/requirements';
import type { TbPlace } from '../../core/tables/simpleRecords';
import type { TbSecretItem } from './tables';

/** A place in which a skill book is worn. */
export class SkillSecretVo {
  /** The book's item. */
  propID: string | undefined;

  constructor(readonly baseData: TbPlace) {}

  get pos(): number {
    return this.baseData.id;
  }

  get book(): TbSecretItem | undefined {
    return this.propID ? Global.model.tabBase.tbSecretItemData[this.propID] : undefined;
  }

  /** One of its conditions is enough. */
  get isOpen(): boolean {
    const { needGod, addExp } = this.baseData;
    return checkIsEnough(needGod.split(';'), addExp.split(';'), false);
  }
}
