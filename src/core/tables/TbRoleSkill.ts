import { i8, str } from './fieldTypes';
import { record } from './record';

/** One level of a branch of a role skill. */
export class TbRoleSkill extends record(
  {
    skillID: str,
    type: i8,
    level: i8,
    upCost: str,
    /** Fills the description of the skill. */
    param: str,
  },
  {
    upCostArr: (row) => row.upCost.split(','),
  },
) {}
