import { single } from '../../core/single';
import { i32, names, str } from '../../core/tables/fieldTypes';
import { inOrder, readLater } from '../../core/tables/readLater';
import { record } from '../../core/tables/record';

/** A button below the map. */
export class LittleMapBtnVo extends record({
  id: i32,
  /** "link", "UseHuiChengFu" or "UseRandomFu"; any other only closes the window. */
  trace_type: str,
  /** The id of a link. */
  trace_par: names('link', str),
}) {}

export const littleMapTables = { littleMapBtn: inOrder('map_common_littlemap_1', LittleMapBtnVo) };

export class LittleMapModel extends readLater(littleMapTables) {
  static get instance(): LittleMapModel {
    return single(LittleMapModel);
  }
}
