import { i32, str } from '../../core/tables/fieldTypes';
import { byKey } from '../../core/tables/readLater';
import { record } from '../../core/tables/record';

export class TbTurnplate extends record({
  /** The spin. */
  id: i32,
  /** Points that all spins up to this one cost. */
  consumeIntegral: i32,
}) {}

/** A named setting of the turnplate. */
export class TbTurnplateConfig extends record({
  id: str,
  /** A number, or rewards. */
  parameter: str,
}) {
  /** The reward codes that go with a list of items. */
  get awardTypes() {
    return this.parameter.split(';').map(() => 'e_AddItem');
  }
}

export const turnplateTables = {
  tbTurnplateData: byKey('turnplate_1', TbTurnplate),
  tbTurnplateConfigData: byKey('turnplate_2', TbTurnplateConfig),
};
