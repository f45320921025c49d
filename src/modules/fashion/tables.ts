import { str } from '../../core/tables/fieldTypes';
import { byKey } from '../../core/tables/readLater';
import { record } from '../../core/tables/record';

/** The model of a body that is no job's own. */
export class FashionChangeVo extends record({
  /** As a player's body property has it. */
  id: str,
  /** The role's name. */
  value: str,
}) {}

export const fashionTables = { fashionIdToModel: byKey('fashion_3', FashionChangeVo) };
