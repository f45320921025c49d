import { derivedAttributes } from '../../core/tables/derived';
import { names, str, u32 } from '../../core/tables/fieldTypes';
import { byKey } from '../../core/tables/readLater';
import { record } from '../../core/tables/record';

/** A level of god power. */
export class GodPowerVo extends record(
  {
    lv: u32,
    /** To rise from it. */
    needExp: u32,
    name: str,
    magicName: str,
    magicPar: str,
    /** In ten-thousandths. */
    deductValue: u32,
    effect: str,
    /** Buffs; the first is the level's own. */
    effect_param: names('buff', str),
    /** What is offered when experience is short. */
    consumeItem: str,
  },
  derivedAttributes,
) {
  canRiseWith(exp: number) {
    return exp >= this.needExp;
  }
}

export const godPowerTables = { godPowerVos: byKey('shenWei_1', GodPowerVo, 'lv') };
