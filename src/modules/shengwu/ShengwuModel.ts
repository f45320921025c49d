import type { ShengWuData } from '#proto/base';
import { type LadderPosition, stepKey } from '../../core/helpers/ladderKeys';
import { single } from '../../core/single';
import { readLater } from '../../core/tables/readLater';
import { FIRST_ROLE, fragments, relicTableNames, shengwuTables, type ShengwuVo } from './tables';

/** Where the player's four relics stand. In all its lists, type n stands at n − 1. */
export class ShengwuModel extends readLater(shengwuTables) {
  static get instance(): ShengwuModel {
    return single(ShengwuModel);
  }

  // The fragments of each type.
  shengDingValue = 0;
  tianShuValue = 0;
  longYinValue = 0;
  moZhuValue = 0;

  readonly role1Shengwuinfo: (ShengWuData | undefined)[] = [];
  readonly role2Shengwuinfo: (ShengWuData | undefined)[] = [];
  readonly role3Shengwuinfo: (ShengWuData | undefined)[] = [];
  readonly currentinfo = this.role1Shengwuinfo;
  readonly shengwuactivatestate = fragments.map((_, key) => ({ key, value: 0 }));
  /** 1 once the server has told all four, on this connection. */
  getinfo = 0;
  /** The relic that is shown and raised. */
  currenttype = 1;
  readonly currentorderby = FIRST_ROLE;

  store(record: ShengWuData) {
    const role = [this.role1Shengwuinfo, this.role2Shengwuinfo, this.role3Shengwuinfo][record.orderBy - 1];
    if (role) role[record.type - 1] = record;
  }

  stepOf(type: number, position: LadderPosition): ShengwuVo | undefined {
    return this[relicTableNames[type - 1]]?.[stepKey(position)];
  }
}
