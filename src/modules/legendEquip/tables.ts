import { Global } from '../../core/Global';
import { attributes } from '../../core/tables/derived';
import { i32, list, names, str } from '../../core/tables/fieldTypes';
import { byKey } from '../../core/tables/readLater';
import { record } from '../../core/tables/record';
import { TbLegendEquip } from './TbLegendEquip';

/** A suit of legend equipment. Its stages are lists at "#", one entry per stage. */
export class TbLegendEquipSuit extends record(
  {
    id: i32,
    zsLv: i32,
    quality: i32,
    type: i32,
    suitName: str,
    /** Pieces that reach a stage. */
    needCounts: str,
    propertyMagic: str,
    propertyParam: str,
    buffId: names('buff', str),
    buffEffect: str,
    buffDesc: str,
    /** Name and icon. */
    buffInfo: list(';'),
  },
  {
    suitPropertys: (row) => {
      const names = row.propertyMagic.split('#');
      const values = row.propertyParam.split('#');
      return row.needCounts.split('#').map((count, i) => ({
        count: Number(count),
        propertys: attributes(names[i] ?? '', values[i] ?? ''),
      }));
    },
  },
) {
  get color() {
    return Global.model.props.color[this.quality] ?? '';
  }
}

/** The positions that make up a suit of legend equipment. */
export class TbLegendEquipRelation extends record(
  { type: i32, places: str },
  { place: (row) => row.places.split(',').map(Number) },
) {}

export const legendEquipTables = {
  tbLegendEquipData: byKey('item_legendEquip_1', TbLegendEquip, 'zsLv_equipPos_quality'),
  tbLegendEquipSuitData: byKey('item_legendEquip_2', TbLegendEquipSuit, 'zsLv_quality_type'),
  tbLegendEquipRelationData: byKey('item_legendEquip_3', TbLegendEquipRelation, 'type'),
};
