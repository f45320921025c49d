import { i32, names, str } from '../../core/tables/fieldTypes';
import { byKey } from '../../core/tables/readLater';
import { record } from '../../core/tables/record';

/** A window that enters a map after so many seconds. */
export class TbMapEnterLgf extends record({
  id: i32,
  mapId: names('map', str),
  titlePar: str,
  countDown: i32,
}) {}

export const mapEnterTables = {
  mapEnterLgfVos: byKey('map_enterLgf_1', TbMapEnterLgf),
};
