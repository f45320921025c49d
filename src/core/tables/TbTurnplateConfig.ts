import { str } from './fieldTypes';
import { record } from './record';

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
