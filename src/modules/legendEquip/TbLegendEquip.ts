import { Global } from '../../core/Global';
import { Lang } from '../../core/Lang';
import { attributeMap, attributes, merged, nested } from '../../core/tables/derived';
import { i32, list, names, numeric, str } from '../../core/tables/fieldTypes';
import { record } from '../../core/tables/record';

/** A legend equipment of a rebirth level, position and quality. */
export class TbLegendEquip extends record(
  {
    zsLv: i32,
    equipPos: i32,
    name: str,
    quality: i32,
    costTypeArr: list(';'),
    costValues: str,
    propertyMagic: str,
    propertyParam: str,
    model: str,
    scale: numeric,
    pos: str,
    icon: str,
    /** Where it is obtained; empty for nowhere. */
    links: names('link', str),
    /** Fill the text of that link. */
    linkParams: str,
  },
  {
    costValueArr: (row) => row.costValues.split(';'),
    costValueArr1: (row) => nested(row.costValues),
    propertyNames: (row) => row.propertyMagic.split(';'),
    propertyValues: (row) => row.propertyParam.split(';'),
    propertyObj: (row) => attributeMap(row.propertyMagic, row.propertyParam),
    mergePropertys: (row) => merged(attributes(row.propertyMagic, row.propertyParam)),
  },
) {
  /** A fresh list each time: callers add to it. */
  get propertys() {
    return attributes(this.propertyMagic, this.propertyParam);
  }

  get color() {
    return Global.model.props.color[this.quality] ?? '';
  }

  /** The name of its link, with its parameters when asked. */
  getLinkStr(withParams?: boolean): string {
    const link = this.links ? Global.model.user.linkVos[this.links] : undefined;
    if (!link) return '';
    const params =
      withParams && link.paramStr ? Lang.formatContent(link.paramStr, this.linkParams.split(',')) : '';
    return link.name + params;
  }
}
