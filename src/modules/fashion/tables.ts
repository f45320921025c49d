import { AttributeModel } from '../../core/attributes/AttributeModel';
import { Global } from '../../core/Global';
import { attributes, attributeMap } from '../../core/tables/derived';
import { i32, i8, list, names, str } from '../../core/tables/fieldTypes';
import { byKey } from '../../core/tables/readLater';
import { record } from '../../core/tables/record';

/** An appearance: clothes, a weapon, a title and so on. */
export class TbFanshionType extends record({
  /** Also its item. */
  id: str,
  mainType: i8,
  /** Whether it has stars. */
  strength: i8,
  /** Clothes have one for men and one for women. */
  modelId: str,
  /** Above 0: it lasts for a time. */
  LimitTime: i32,
}) {
  getModelIdBySex(sex = Global.model.user.userData?.playerData?.sex ?? 0): string | null {
    const ids = this.modelId.split(';');
    return ids[sex] || ids[0] || null;
  }
}

/** A star of an appearance: what it costs and gives. */
export class TbFashionStrength extends record(
  {
    id: i32,
    /** Its `TbFanshionType`. */
    itemId: names('item', str),
    /** 1 is what activating it gives. */
    level: i32,
    consumeMagic: str,
    /** Item and count. */
    consumeMagicid: str,
    getMagic: str,
    getMagicid: str,
    specialMagic: list(';'),
    specialMagicid: list(';'),
    bestMagic: list(';'),
    bestMagicid: list(';'),
    /** Lines of the best attributes. */
    bestMagicDesc: str,
    /** Lines of the special effects. */
    specialMagicDesc: str,
  },
  {
    basePropertys: (row) => attributes(row.getMagic, row.getMagicid),
    basePropertysObj: (row) => attributeMap(row.getMagic, row.getMagicid),
    specialMagicPropertys: (row) => texts(row.specialMagic, row.specialMagicid),
    highMagicPropertys: (row) => texts(row.bestMagic, row.bestMagicid),
    greatDescs: (row) => (row.bestMagicDesc ? row.bestMagicDesc.split(';') : []),
    specialDescs: (row) => (row.specialMagicDesc ? row.specialMagicDesc.split(';') : []),
  },
) {
  get consumeId() {
    return this.consumeMagicid.split(',')[0];
  }

  get consumeNum() {
    return Number(this.consumeMagicid.split(',')[1]);
  }
}

function texts(names: string[], values: string[]) {
  return AttributeModel.instance.formatPropertyStringObj(names, values);
}

export const fashionTables = {
  tbFanshionTypeData: byKey('fashion_type_1', TbFanshionType),
  tbFashionStrengthData: byKey('fashion_type_2', TbFashionStrength),
};
