import { str, list, lists } from '../../core/tables/fieldTypes';
import { byKey } from '../../core/tables/readLater';
import { record } from '../../core/tables/record';
import { TbGem } from './TbGem';

/** What a gem is mixed from; the first material is the gem before it. */
export class TbGemMix extends record({
  id: str,
  consumMagic: list(';'),
  /** Material and count. */
  consumPar: lists(';', ','),
}) {}

export class TbGemType extends record({
  /** Sub type of the items. */
  id: str,
  name: str,
}) {}

export const gemTables = {
  gemData: byKey('gem_1', TbGem, 'id_place'),
  gemMixData: byKey('gem_2', TbGemMix),
  gemTypeData: byKey('gem_3', TbGemType),
};
